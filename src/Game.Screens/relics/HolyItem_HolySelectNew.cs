namespace Game.Screens;

/// <summary>A relic in the list, and the condition that unlocks it.</summary>
public sealed class HolyItem_HolySelectNew : Component
{
    public ItemIdEnum holyType;
    public HolyUnLockType type;
    /// <summary>The number that <see cref="type"/> requires, such as a level.</summary>
    public string unLockLevel = "0";
    public SceneObject obj_selectShow;
    public SceneObject obj_redPoint;
    public SceneObject obj_lock;

    private static UDataSupport Store => UDataSupport.Instance;

    public void OnClickToShowHolyItem() => HolySelectPanel.Instance!.SetCurHolyItem(holyType);

    public void CheckPoint()
    {
        obj_lock.SetActive(Store.GetItemCount((int)holyType) <= 0);
        var upgradableNodes = DataManager.Instance.dir_holyId_holyPointId_canLvUp.GetValueOrDefault((int)holyType, []);
        obj_redPoint.SetActive(upgradableNodes.Exists(node => Store.IsCanUp(Store.NextLevelPrice(node), isBuyRole: false)));
    }

    /// <summary>Whether the relic can be unlocked. A relic can require the one before it in the list.</summary>
    public bool CanUnlock(HolyItem_HolySelectNew? previousRelic)
    {
        var requiredNumber = Texts.ToInt(unLockLevel);
        return type switch
        {
            HolyUnLockType.玩家等级解锁 => PlayerExperience.Level >= requiredNumber,
            HolyUnLockType.闯关解锁 => DataManager.Instance.savePassChapterI + 1 >= requiredNumber,
            HolyUnLockType.神器线性解锁 => previousRelic == null || Relic.ActiveNodes(previousRelic.holyType) >= DataManager.Instance.GetHolyPointSize(),
            _ => true,
        };
    }
}
