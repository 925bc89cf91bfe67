namespace Game.Screens;

/// <summary>A material, a box or a capsule in the bag.</summary>
public sealed class PackageItemCL : PackageItem
{
    public Text num;
    public SceneObject obj_piece;
    /// <summary>Marks pieces that suffice for a rune, and boxes that can be opened.</summary>
    public SceneObject red_point;

    public Capsule? capsule { get; private set; }

    public void Init(int itemId)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) is not { } row) return;
        Show(itemId, row.icon, row.stars);
        capsule = null;
        obj_piece.SetActive(DataManager.Instance.IsPiece(itemId));
        num.text = "x" + Texts.Of(UDataSupport.Instance.GetItemCount(itemId));
        red_point.SetActive(RuneMaking.CanMake(itemId) || BagBoxes.CanOpen(itemId));
    }

    public void Init(Capsule capsule)
    {
        Show(capsule.id, UDataManager.GetValueById<UDataItem>(capsule.id)?.smallIcon ?? "", capsule.star);
        this.capsule = capsule;
        obj_piece.Hide();
        red_point.Hide();
        num.text = "";
    }

    public override void Init()
    {
        base.Init();
        capsule = null;
        red_point.Hide();
        obj_piece.Hide();
        num.text = "";
    }

    public void OnClickToShowDetailInfo() => SelectItem();

    public override void ShowDetail()
    {
        Bag.ChangeBtn(itemId);
        Bag.HideAllCLSelectObj();
        selectObj.Show();
        Bag.RefreshCLInfo(itemId, capsule);
    }
}
