namespace Game.Data;

/// <summary>Small values that the screens save.</summary>
public sealed partial class DataManager
{
    /// <summary>The chosen difficulty. The element trial has its own, so that it doesn't change that of the story.</summary>
    public GameDiffculty gameDiffculty
    {
        get => gameMode == GameMode.元素试炼 ? trialDiffculty : (GameDiffculty)ReadNumber();
        set
        {
            if (gameMode == GameMode.元素试炼) trialDiffculty = value;
            else SaveNumber((int)value);
        }
    }

    private GameDiffculty trialDiffculty;

    /// <summary>The last card that the player got, for the lobby to show; 0 once it was shown.</summary>
    public int TipCard { get => ReadNumber(1); set => SaveNumber(value); }
    /// <summary>Minutes from <see cref="lastTipTime"/> until the lobby tells the next news.</summary>
    public int TipCount { get => ReadNumber(6); set => SaveNumber(value); }
    public DateTime lastTipTime { get => Saved.Date("TipTime"); set => Saved.SetDate("TipTime", value); }

    // The endless tower.
    public bool Sweeping
    {
        get => bool.TryParse(UPlayerUtils.GetString("Sweeping", ""), out var isSweeping) && isSweeping;
        set => UPlayerUtils.Save("Sweeping", value.ToString());
    }

    /// <summary>The floor that the sweep reaches.</summary>
    public int SweepLevel { get => ReadNumber(95); set => SaveNumber(value); }
    public int EndlessAutoFight { get => ReadNumber(); set => SaveNumber(value); }
    public int EndlessBoxIdle { get => ReadNumber(); set => SaveNumber(value); }
    public int EndlessBoxNeedLevel { get => ReadNumber(); set => SaveNumber(value); }

    /// <summary>Videos that revived a hero in this battle.</summary>
    public int curWatchVideo_revivePanel_perLevel { get => ReadNumber(); set => SaveNumber(value); }
    public DateTime lastCloseLoginVideoPanelTime
    {
        get => Saved.Date("lastCloseLoginVideoPanelTime");
        set => Saved.SetDate("lastCloseLoginVideoPanelTime", value);
    }

    public int IsContinuePlay { get => ReadNumber(key: "iscan"); set => SaveNumber(value, "iscan"); }
    /// <summary>0 until the profile counts skill points for each hero.</summary>
    public int IsNewVersion { get => ReadNumber(key: "newVersion"); set => SaveNumber(value, "newVersion"); }
    /// <summary>How the hero can get stronger: 1 with cards, 2 with devices, 3 with skills.</summary>
    public int clickIndex { get => ReadNumber(); set => SaveNumber(value); }
    public int TwlsIndex { get => ReadNumber(); set => SaveNumber(value); }
    public DateTime lastChangeRoleTime { get => Saved.Date("lastChangeRoleTime"); set => Saved.SetDate("lastChangeRoleTime", value); }
    public DateTime lastRankTime { get => Saved.Date("RankTime"); set => Saved.SetDate("RankTime", value); }

    public bool IsCode => USDKUtils.UServerData.GetServerParamI("isCode", 0) == 1;
    /// <summary>Whether the game was sold through a partner shop.</summary>
    public bool IsChannel => USDKUtils.curChannel != UGameChannel.默认;
}
