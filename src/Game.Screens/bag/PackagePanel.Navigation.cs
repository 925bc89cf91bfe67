namespace Game.Screens;

/// <summary>Opens the screens where more of the selected item can be got.</summary>
public sealed partial class PackagePanel
{
    private static UPanelManager Screens => UPanelManager.Instance!;

    public void OnClickToGoGetCL() => ActiveTab.OpenSource();

    private void GoToPieceSource(int pieceId)
    {
        if (ItemRange.IsCardPiece(pieceId)) GoToTrial("元素试炼未到开启时间，请稍后");
        else GoToDraws();
    }

    private void GoToMaterialSource(int materialId)
    {
        switch ((ItemIdEnum)materialId)
        {
            case >= ItemIdEnum.力量因子 and <= ItemIdEnum.宓罗斯之星碎片:
                SwitchToScreen(() =>
                {
                    LaboratoryPanel.Show(null);
                    LaboratoryPanel.Instance?.OnClickGene();
                });
                break;
            case ItemIdEnum.能源晶体:
                ShopPanel.OpenMode(GameMode.水晶);
                break;
            case ItemIdEnum.复活石:
                ShopPanel.OpenMode(GameMode.终极试炼);
                break;
            // Missing tickets can be bought there.
            case >= ItemIdEnum.简单入场券 and <= ItemIdEnum.地狱入场券:
                ShopPanel.OpenMode(GameMode.BOSS);
                break;
            case < ItemIdEnum.三星万能碎片 and not ItemIdEnum.小经验书:
                HidePanelSelf();
                ShopPanel.Show((ItemIdEnum)materialId switch
                {
                    ItemIdEnum.扫荡券 => ShopPanel.RotatingStore,
                    ItemIdEnum.改名卡 => ShopPanel.MedalStore,
                    _ => ShopPanel.Packs,
                });
                break;
            case ItemIdEnum.小经验书 or (>= ItemIdEnum.精铁石 and <= ItemIdEnum.金刚石):
                GoToStory();
                break;
            case >= ItemIdEnum.三星万能碎片 and <= ItemIdEnum.五星万能碎片:
                GoToTrial("元素试炼未开启，请稍候");
                break;
            default:
                if (ItemRange.IsCapsule(materialId)) SwitchToScreen(() => LaboratoryPanel.Show(null));
                else GoToDraws();
                break;
        }
    }

    private static void GoToStory() => SwitchToScreen(() =>
    {
        if (Store.GetItemCount((int)Profile.CurPlayerId) < 1) Profile.curPlayerI = 0;
        Profile.gameMode = GameMode.剧情;
        SelectLevelPanel.Show();
    });

    private void GoToTrial(string closedMessage)
    {
        if (!Profile.isUnLockElement())
        {
            GoBack();
            Tip.Show(closedMessage);
            return;
        }
        SwitchToScreen(() =>
        {
            Profile.gameMode = GameMode.元素试炼;
            ElementChallengePanel.Show();
        });
    }

    private static void GoToDraws() => SwitchToScreen(() => PickBoxPanel.Show(null));

    /// <summary>Opens another screen and hides the lobby too; the way back leads to the bag.</summary>
    private static void SwitchToScreen(Action openScreen)
    {
        Screens.HideFullScreens();
        openScreen();
    }
}
