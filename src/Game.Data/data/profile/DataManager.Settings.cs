namespace Game.Data;

/// <summary>Small things that the screens remember from run to run.</summary>
public sealed partial class DataManager
{
    /// <summary>The element trial has a switch of its own, which leaves the story's where it was.</summary>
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

    /// <summary>The card that was won last, so that the lobby can show it; 0 once it has.</summary>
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
    /// <summary>Sold through one of the partner shops.</summary>
    public bool IsChannel => USDKUtils.curChannel != UGameChannel.默认;
}
