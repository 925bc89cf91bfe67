namespace Game.Screens;

/// <summary>An item with its number or, for a price, how many the player has and how many are needed.</summary>
public sealed partial class ShowItemIconAndNum : Component
{
    private const string Missing = "<color=#FF3131FF>";
    private const string There = "<color=#41E500FF>";

    public Image icon;
    public Text? txt_name;
    public Text txt_num;

    public int itemID { get; private set; }
    public bool IsEnough { get; private set; }

    public void Init(int itemId)
    {
        var row = Take(itemId);
        ImageUtil.SetSprite(icon, row?.smallIcon ?? "");
    }

    public void Init(int itemId, int num, bool showHaveItemNum)
    {
        var row = Take(itemId);
        var isCard = ItemRange.IsCard(itemId);
        ImageUtil.SetSprite(icon, (isCard ? row?.smallIcon : row?.icon) ?? "");
        txt_num.Object.SetActive(num > 1 || num == 1 && showHaveItemNum);
        if (num <= 0) return;
        if (!showHaveItemNum)
        {
            txt_num.text = "x" + Texts.Of(num);
            return;
        }
        var have = isCard ? DataManager.Instance.GetCardNum(itemId) : UDataSupport.Instance.GetItemCount(itemId);
        IsEnough = have >= num;
        txt_num.text = $"{(IsEnough ? There : Missing)}{Texts.Of(have)}</color>/{Texts.Of(num)}";
    }

    public void OnClickShowDetail()
        => ItemDetailPanel.Show(itemID, UDataManager.GetValueById<UDataItem>(itemID)?.stars ?? 1, false);

    private UDataItem? Take(int itemId)
    {
        itemID = itemId;
        var row = UDataManager.GetValueById<UDataItem>(itemId);
        if (txt_name != null) txt_name.text = row?.name ?? "";
        return row;
    }
}
