using System.Numerics;

namespace Game.Screens;

/// <summary>The lobby's row of buttons: which screens are available, which one comes next, and where something is waiting.</summary>
public sealed partial class MainEntranceGroup : Component
{
    /// <summary>From these levels on, screens that aren't available yet are shown with a lock.</summary>
    private const int DevicesPreviewStage = 6, RelicsPreviewStage = 8;
    /// <summary>The last capsule doesn't count for the red point.</summary>
    private const int CountedCapsules = 19;

    public SceneObject obj_manualBtn;
    public SceneObject obj_cardGroupBtn;
    public SceneObject obj_cardGroupRedPoint;
    public SceneObject obj_cardPolyBtn;
    public SceneObject obj_devicesBtn;
    public SceneObject obj_devicesRedPoint;
    public SceneObject obj_holyBtn;
    public SceneObject obj_holyRedPoint;
    public SceneObject obj_runeBtn;
    public SceneObject obj_runeRedPoint;
    public SceneObject obj_Capsule;
    public SceneObject obj_capsuleRedPoint;
    /// <summary>Shown once the expeditions are available.</summary>
    public SceneObject obj_expeditionBtn;
    public SceneObject obj_skillRedPoint;
    public SceneObject obj_packRedPoint;
    /// <summary>The lock on the screen that becomes available next.</summary>
    public SceneObject nextLock;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static int HeroId => (int)Profile.CurPlayerId;

    public void SetNextLock(SceneObject obj)
    {
        obj.Show();
        nextLock.Show();
        nextLock.Transform.SetParent(obj.Transform, keepWorldTransform: false);
        nextLock.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>Whether a box of the growth pack can be opened.</summary>
    public bool CheckGrowGift() => Store.GetItemCount((int)ItemIdEnum.成长礼包) > 0
        && ItemRange.Ids(ItemIdEnum.成长礼包开始, ItemIdEnum.成长礼包结束).Any(box => Store.GetItemCount(box) > 0 && Profile.CheckOpenGrowBox(box));

    /// <summary>Whether the player has the materials for any capsule.</summary>
    public bool CheckCompose() => Enumerable.Range((int)ItemIdEnum.胶囊起始, CountedCapsules)
        .Select(id => new Capsule(id, index: 0, pos: -1).synthesisMaterial)
        .Any(materials => materials.Count > 0 && materials.TrueForAll(material => Store.GetItemCount(material.itemId) >= material.num));

    public void CheckPackageRedPoint(object? sender, UGameEvent? evt)
    {
        var hasRuneBox = Store.GetItemCount((int)ItemIdEnum.高级符文宝箱) > 0 || Store.GetItemCount((int)ItemIdEnum.初级符文宝箱) > 0;
        obj_packRedPoint.SetActive(hasRuneBox || Profile.PackageRedP() || CheckGrowGift());
    }

    protected override void OnEnabled()
    {
        this.Listen(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, CheckPackageRedPoint);
        Refresh();
    }

    /// <summary>Also called when the player levels up in the lobby, which may make a screen available.</summary>
    public void Refresh()
    {
        RefreshEntrances();
        CheckGuides(Profile.savePassChapterI, PlayerExperience.Level);
    }

    /// <summary>Updates which buttons are shown, and which have a red point.</summary>
    public void RefreshEntrances()
    {
        var passedStage = Profile.savePassChapterI;
        foreach (var button in (SceneObject[])[obj_manualBtn, obj_cardPolyBtn, obj_holyBtn, obj_devicesBtn, obj_runeBtn, nextLock]) button.Hide();
        obj_cardGroupBtn.SetActive(FeatureUnlocks.IsDeckOpen);
        obj_Capsule.SetActive(FeatureUnlocks.AreGenesOpen);
        obj_expeditionBtn.SetActive(ModeRules.Of(GameMode.远征).Gate!.IsOpen());
        obj_manualBtn.SetActive(passedStage >= FeatureUnlocks.CodexStage);
        obj_cardPolyBtn.SetActive(passedStage >= FeatureUnlocks.FusionStage);
        if (passedStage >= FeatureUnlocks.CodexStage) obj_cardGroupRedPoint.SetActive(HasCardActions());
        obj_skillRedPoint.SetActive(Profile.CheckRolePoint());
        RefreshDevices(passedStage);
        RefreshRelics(passedStage);
        CheckPackageRedPoint(sender: null, evt: null);
        obj_capsuleRedPoint.SetActive(Profile.CheckYinZiCollection() || CheckCompose());
    }

    private static bool HasCardActions() => Profile.isGetNewCard || CardSlotManager.Instance!.IsCanEquipCard(HeroId)
        || (Profile.GetCardLstForUpgrade(CardAndSlotAttr.全, LimitStart: 5).Count > 0 && Profile.HasExpCard());

    private void RefreshDevices(int passedStage)
    {
        if (FeatureUnlocks.AreDevicesOpen)
        {
            obj_devicesBtn.Show();
            obj_devicesRedPoint.SetActive(Store.IsDevicesCanReplace(HeroId) || Store.IsDevicesCanPowerUp(HeroId) || Store.IsRuneCanRepalce());
        }
        else if (passedStage >= DevicesPreviewStage)
        {
            obj_devicesRedPoint.Hide();
            SetNextLock(obj_devicesBtn);
        }
    }

    private void RefreshRelics(int passedStage)
    {
        if (FeatureUnlocks.AreRelicsOpen)
        {
            obj_holyBtn.Show();
            obj_holyRedPoint.SetActive(Store.IsHolyCanUp());
            obj_runeBtn.SetActive(FeatureUnlocks.AreRunesOpen);
            obj_runeRedPoint.SetActive(Store.IsRuneCanRepalce());
        }
        else if (passedStage >= RelicsPreviewStage)
        {
            obj_holyRedPoint.Hide();
            SetNextLock(obj_holyBtn);
        }
    }
}
