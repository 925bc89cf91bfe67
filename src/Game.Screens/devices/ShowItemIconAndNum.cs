namespace Game.Screens;

/// <summary>An item with its number or, for a price, how many the player has and how many are needed.</summary>
public sealed partial class ShowItemIconAndNum : Component
{
    private const string MissingTag = "<color=#FF3131FF>";
    private const string EnoughTag = "<color=#41E500FF>";

    public Image icon;
    public Text? txt_name;
    public Text txt_num;

    public int itemID { get; private set; }
    public bool IsEnough { get; private set; }

    public void Init(int itemId)
    {
        var row = SetItem(itemId);
        ImageUtil.SetSprite(icon, row?.smallIcon ?? "");
    }

    public void Init(int itemId, int num, bool showsOwnedCount)
    {
        var row = SetItem(itemId);
        var isCard = ItemRange.IsCard(itemId);
        ImageUtil.SetSprite(icon, (isCard ? row?.smallIcon : row?.icon) ?? "");
        txt_num.Object.SetActive(num > 1 || (num == 1 && showsOwnedCount));
        if (num <= 0) return;
        if (!showsOwnedCount)
        {
            txt_num.text = "x" + Texts.Of(num);
            return;
        }
        var owned = isCard ? DataManager.Instance.GetCardNum(itemId) : UDataSupport.Instance.GetItemCount(itemId);
        IsEnough = owned >= num;
        txt_num.text = $"{(IsEnough ? EnoughTag : MissingTag)}{Texts.Of(owned)}</color>/{Texts.Of(num)}";
    }

    public void OnClickShowDetail()
        => ItemDetailPanel.Show(itemID, UDataManager.GetValueById<UDataItem>(itemID)?.stars ?? 1, isGift: false);

    private UDataItem? SetItem(int itemId)
    {
        itemID = itemId;
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        if (txt_name != null) txt_name.text = row?.name ?? "";
        return row;
    }
}
