namespace Game.Data;

/// <summary>Small values that the screens save.</summary>
public sealed partial class DataManager
{
    /// <summary>The chosen difficulty. The element trial has its own, so that it doesn't change that of the story.</summary>
    public GameDiffculty gameDiffculty
    {
        get => gameMode == GameMode.元素试炼 ? trialDiffculty : (GameDiffculty)Kept();
        set
        {
            if (gameMode == GameMode.元素试炼) trialDiffculty = value;
            else Keep((int)value);
        }
    }

    private GameDiffculty trialDiffculty;

    /// <summary>The last card that the player got, for the lobby to show; 0 once it was shown.</summary>
    public int TipCard { get => Kept(1); set => Keep(value); }
    public int TipCount { get => Kept(6); set => Keep(value); }
    public DateTime lastTipTime { get => Saved.Date("TipTime"); set => Saved.SetDate("TipTime", value); }

    // The endless tower.
    public bool Sweeping
    {
        get => bool.TryParse(UPlayerUtils.GetString("Sweeping", ""), out var sweeps) && sweeps;
        set => UPlayerUtils.Save("Sweeping", value.ToString());
    }

    /// <summary>The floor that the sweep reaches.</summary>
    public int SweepLevel { get => Kept(95); set => Keep(value); }
    public int EndlessAutoFight { get => Kept(); set => Keep(value); }
    public int EndlessBoxIdle { get => Kept(); set => Keep(value); }
    public int EndlessBoxNeedLevel { get => Kept(); set => Keep(value); }

    /// <summary>Videos that revived a hero in this battle.</summary>
    public int curWatchVideo_revivePanel_perLevel { get => Kept(); set => Keep(value); }
    public DateTime lastCloseLoginVideoPanelTime
    {
        get => Saved.Date("lastCloseLoginVideoPanelTime");
        set => Saved.SetDate("lastCloseLoginVideoPanelTime", value);
    }

    public int IsContinuePlay { get => Kept(key: "iscan"); set => Keep(value, "iscan"); }
    public int IsNewVersion { get => Kept(key: "newVersion"); set => Keep(value, "newVersion"); }
    public int clickIndex { get => Kept(); set => Keep(value); }
    public int TwlsIndex { get => Kept(); set => Keep(value); }
    public DateTime lastChangeRoleTime { get => Saved.Date("lastChangeRoleTime"); set => Saved.SetDate("lastChangeRoleTime", value); }
    public DateTime lastRankTime { get => Saved.Date("RankTime"); set => Saved.SetDate("RankTime", value); }

    public bool IsCode => USDKUtils.UServerData.GetServerParamI("isCode", 0) == 1;
    /// <summary>Whether the game was sold through a partner shop.</summary>
    public bool IsChannel => USDKUtils.curChannel != UGameChannel.默认;
}
