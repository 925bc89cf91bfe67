namespace Game.Screens;

/// <summary>A device in the bag.</summary>
public sealed class PackageItemZB : PackageItem
{
    public Device? device { get; private set; }

    public void Init(int itemId)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) is { } row) Show(itemId, row.icon, row.stars);
    }

    public void Init(Device device) => this.device = device;

    public void OnClickToShowDetailInfo() => Choose();

    public override void ShowDetail()
    {
        Bag.HideAllZBSelectObj();
        selectObj.Show();
        Bag.RefreshZBInfo(itemId, device);
    }
}
