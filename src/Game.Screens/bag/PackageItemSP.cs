namespace Game.Screens;

/// <summary>A stack of pieces in the bag.</summary>
public sealed class PackageItemSP : PackageItem
{
    public Text num;
    public SceneObject obj_piece;
    public SceneObject[] stars = [];

    public void Init(int itemId)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) is not { } row) return;
        // The piece of a card shows the picture of that card.
        var hasOwnIcon = DataManager.Instance.PlayerPieceIds.Contains(itemId) || !ItemRange.IsCardPiece(itemId);
        var picture = hasOwnIcon ? row.icon : UDataManager.GetValueById<UDataItem>(ItemRange.CardOfPiece(itemId))?.smallIcon ?? "";
        Show(itemId, picture, row.stars);
        obj_piece.Show();
        num.text = "x" + Texts.Of(UDataSupport.Instance.GetItemCount(itemId));
    }

    public override void Init()
    {
        base.Init();
        obj_piece.Hide();
        foreach (var star in stars) star.Hide();
        num.text = "";
    }

    public void OnClickToShowDetail() => SelectItem();

    public override void ShowDetail()
    {
        Bag.HideAllSPSelectObj();
        selectObj.Show();
        Bag.RefreshSPInfo(itemId);
    }
}
