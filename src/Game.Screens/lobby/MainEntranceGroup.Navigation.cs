namespace Game.Screens;

/// <summary>The buttons of the row. All screens but the bag replace the lobby and lead back to it.</summary>
public sealed partial class MainEntranceGroup
{
    public void OnClickToCardGroupPanel()
    {
        if (!EnsureHeroOwned()) return;
        if (Profile.guideCardGroup == DeckTutorial.Open && Profile.savePassChapterI == FeatureUnlocks.DeckStage)
        {
            Profile.guideCardGroup = DeckTutorial.EquipBest;
        }
        DravoLog.Log("CardGroup_", Profile.guideCardGroup, "通关关卡:", Profile.savePassChapterI);
        Profile.isGetNewCard = false;
        HideLobby();
        CardGroupPanel.Show(SelectRolePanel.Show);
    }

    public void OnClickToRoleInfoPanel()
    {
        if (!EnsureHeroOwned()) return;
        HideLobby();
        LumaronUpgradePanel.Show(SelectRolePanel.Show, isClick: false);
    }

    public void OnClickToManualPanel()
    {
        HideLobby();
        ManualPanel.Show(SelectRolePanel.Show);
    }

    public void OnClickToCardPolymerizationPanel()
    {
        HideLobby();
        CardPolymerizationPanel.Show(SelectRolePanel.Show);
    }

    public void OnClickToDevicesPanel()
    {
        HideLobby();
        DevicesPanelNew.Show(SelectRolePanel.Show);
    }

    public void OnClickToRunePanel()
    {
        HideLobby();
        DevicesPanelNew.RuneShow(SelectRolePanel.Show);
    }

    public void OnClickToHolyPanel()
    {
        HideLobby();
        HolySelectPanel.Show(SelectRolePanel.Show);
    }

    public void OnClickToExpeditionPanel()
    {
        HideLobby();
        ExpeditionPanel.Show(SelectRolePanel.Show);
    }

    public void OnClickToLaboraTory()
    {
        HideLobby();
        LaboratoryPanel.Show(SelectRolePanel.Show);
    }

    public void OnClickToPackagePanel() => PackagePanel.Show();

    public void OnClickNextLock() => Tip.Show("即将解锁");

    private static bool EnsureHeroOwned()
    {
        if (Store.GetItemCount(HeroId) > 0) return true;
        Tip.Show("人物未解锁");
        return false;
    }

    private static void HideLobby() => SelectRolePanel.Instance!.HidePanelSelf();
}
