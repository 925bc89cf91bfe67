namespace Game.Screens;

/// <summary>Opens the screen where a mission is done, after a battle if there is one. Going back from there leads to the lobby.</summary>
public static class MissionNavigation
{
    private static DataManager Profile => DataManager.Instance;

    public static void Enter(MissionEveryDay mission)
    {
        if (mission != MissionEveryDay.高级召唤 && !Profile.CheckAllRoleCount(1))
        {
            Tip.Show("尚未拥有角色");
            return;
        }
        BattleExit.OpenOutsideBattle(() => Open(mission));
    }

    /// <summary>Five cards at once are drawn at the card table, not in the summoning hall.</summary>
    public static void EnterFor(RenWuType task)
    {
        if (task == RenWuType.完成五连抽卡) EnterCardTable();
        else Enter(DataManager.RoomOfTask(task));
    }

    public static void EnterFor(ChengJiuType achievement)
    {
        if (achievement == ChengJiuType.累计五连抽卡) EnterCardTable();
        else Enter(DataManager.RoomOfAchievement(achievement));
    }

    /// <summary>Shows the icon of a mission. Tasks that are done on the same screen share it.</summary>
    public static void ShowIcon(Image image, MissionEveryDay mission) => ImageUtil.SetSprite(image, Profile.GetCurMission(mission)?.icon ?? "");

    private static void Open(MissionEveryDay mission)
    {
        UPanelManager.Instance!.HideFullScreens();
        Profile.gameMode = ModeOf(mission);
        switch (mission)
        {
            case MissionEveryDay.关卡挑战: SelectLevelPanel.Show(); break;
            case MissionEveryDay.装备洗练 or MissionEveryDay.装备强化: DevicesPanelNew.Show(SelectRolePanel.Show); break;
            case MissionEveryDay.神器升级: HolySelectPanel.Show(SelectRolePanel.Show); break;
            case MissionEveryDay.金币副本 or MissionEveryDay.经验副本 or MissionEveryDay.水晶副本: ResLevelPreparPanel.Show(); break;
            case MissionEveryDay.高级召唤: PickBoxPanel.Show(callBack: null); break;
            case MissionEveryDay.宇宙试炼: EquipLevelShowPanel.Show(); break;
            case MissionEveryDay.卡牌升级 or MissionEveryDay.卡牌洗练: CardGroupPanel.Show(SelectRolePanel.Show); break;
            case MissionEveryDay.卡牌融合: CardPolymerizationPanel.Show(SelectRolePanel.Show); break;
            case MissionEveryDay.PVP挑战: PVPPreparePanel.Show(isLose: false); break;
            case MissionEveryDay.远征副本: ExpeditionPanel.Show(callBack: null); break;
            case MissionEveryDay.首领挑战: ChallengesPanel.Show(); break;
            case MissionEveryDay.因子收集:
                LaboratoryPanel.Show(SelectRolePanel.Show);
                LaboratoryPanel.Instance!.OnClickGene();
                break;
        }
    }

    private static GameMode ModeOf(MissionEveryDay mission) => mission switch
    {
        MissionEveryDay.关卡挑战 => GameMode.剧情,
        MissionEveryDay.金币副本 => GameMode.金币,
        MissionEveryDay.经验副本 => GameMode.经验,
        MissionEveryDay.水晶副本 => GameMode.水晶,
        MissionEveryDay.PVP挑战 => GameMode.PVP,
        MissionEveryDay.远征副本 => GameMode.远征,
        MissionEveryDay.首领挑战 => GameMode.BOSS,
        _ => Profile.gameMode,
    };

    private static void EnterCardTable() => BattleExit.OpenOutsideBattle(static () =>
    {
        UPanelManager.Instance!.HideFullScreens();
        PickCardPanel.Show();
    });
}
