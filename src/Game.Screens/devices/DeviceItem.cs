namespace Game.Screens;

/// <summary>One of the six pieces of the older equipment: its grade rises with its level.</summary>
public sealed class DeviceItem : Component
{
    public Text level;
    public Image deviceIcon;
    public Text name;
    public SceneObject point;
    public SceneObject obj_kuang;

    public int itemId { get; private set; }

    private static UDataSupport Store => UDataSupport.Instance;
    private DevicesPanel Screen => GetInParents<DevicesPanel>(withHidden: true)!;

    public void Init(int itemId)
    {
        this.itemId = itemId;
        var item = UDataManager.GetValueById<UDataItem>(itemId)!;
        var currentLevel = Store.GetItemLevel(itemId);
        var row = ConfigData.Instance.equipConfigData[itemId][currentLevel];
        level.text = Language.Label(Language.Of("等级:"), Texts.Of(currentLevel));
        name.text = OfGrade(item.describe, row.stars);
        name.color = Screen.ColorOfGrade(row.stars);
        ImageUtil.SetSprite(deviceIcon, OfGrade(item.icon, row.stars));
        point.SetActive(currentLevel < row.levelLimit && currentLevel < PlayerExperience.Level
            && Store.IsCanUp(Store.NextLevelPrice(itemId), isBuyRole: false));
    }

    public void OnClickShowDetailInfo()
    {
        if (Screen.deviceId == itemId) return;
        Screen.HideAllDeviceItemKuang();
        obj_kuang.Show();
        Screen.ShowDetailInfoAnim(itemId);
    }

    /// <summary>Returns the entry for a grade from a comma-separated list of names or pictures.</summary>
    internal static string OfGrade(string entries, int grade) => entries.Split(',').ElementAtOrDefault(grade - 1) ?? entries;
}
