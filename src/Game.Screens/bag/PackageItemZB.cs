namespace Game.Screens;

/// <summary>A device in the bag.</summary>
public sealed class PackageItemZB : PackageItem, ILazyRow
{
    public Device? device { get; private set; }

    public void Init(int itemId)
    {
        if (UDataManager.GetValueById<UDataItem>(itemId) is { } row) Show(itemId, row.icon, row.stars);
    }

    public void Init(Device device) => this.device = device;

    /// <summary>Assigns the device, or null for an empty cell. <see cref="Draw"/> shows it once the cell comes into sight.</summary>
    public void SetDevice(Device? device)
    {
        this.device = device;
        itemId = device?.deviceId ?? 0;
    }

    public void Draw()
    {
        if (device == null) Init();
        else Init(device.deviceId);
    }

    public void OnClickToShowDetailInfo() => SelectItem();

    public override void ShowDetail()
    {
        Bag.HideAllZBSelectObj();
        selectObj.Show();
        Bag.RefreshZBInfo(itemId, device);
    }
}
