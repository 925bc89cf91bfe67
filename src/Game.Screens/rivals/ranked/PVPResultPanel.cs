namespace Game.Screens;

/// <summary>Settles a ranked fight and shows the result. All changes are saved before anything is shown.</summary>
public sealed partial class PVPResultPanel : UPanelBase<PVPResultPanel>
{
    private const int Medals = (int)ItemIdEnum.PVP勋章;
    private const int ThirdVideoPage = 7;
    private const int LevelInLog = -2;
    private const int MaxRecords = 5;
    /// <summary>The share of the remembered streak that is left after each further defeat.</summary>
    private const float StreakDecayFactor = 0.8f;

    public ResultStage stage;
    public Image img_headIcon;
    public Text txt_name;
    public Image img_rival;
    public Text txt_rival;
    public SceneObject obj_comBo;
    public Text txt_comBo;
    public Image img_division;
    public Text txt_curScore;
    public Text txt_addScore;
    public Text txt_subScore;
    public NumRoll txt_addXunZhang;
    public Image img_jindu;
    public Text txt_jingyan;
    public Text txt_curDivisonName;
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public bool isSuccess { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Only the first result of a fight counts.</summary>
    public static void Show(bool isSuccess)
    {
        if (UPanelManager.Instance!.IsOpen(nameof(PVPResultPanel))) return;
        var panel = Open();
        panel.isSuccess = isSuccess;
        panel.Init();
    }

    public void Init()
    {
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        Profile.ShowThirdVideo(ThirdVideoPage);
        // If a new season has begun, this fight already belongs to it.
        CheckPVPClear();
        CountFight();
        RefreshPanel();
        PlayLog.Send(isSuccess, Store.GetItemCount(Medals), LevelInLog, RankedScore.Current);
    }

    public void RefreshPanel()
    {
        var previousScore = RankedScore.Current;
        var division = Pvp.CurDivision;
        var change = ChangeScore(previousScore);
        var medals = isSuccess ? Dice.Int(20, 26) : Dice.Int(0, 6);
        Claims.Give(Medals, medals);
        UpdateDivision(previousScore + change);
        SaveRecord(previousScore, change);
        // Request the ranking again once the service knows of this fight.
        Pvp.SetPvpArchive(static () => Pvp.GetPvpData(callback: null));
        var award = GiveDivisionAward();
        ShowFightResult(previousScore, change);
        txt_addXunZhang.Show(medals, fromZero: true);
        AnimateScore(division, previousScore, award);
    }

    /// <summary>Begins a new season if the service has announced one. The player drops by a division.</summary>
    public static void CheckPVPClear()
    {
        if (!Profile.HasNewSeason(Pvp.jsonRank?.rm_rank_date ?? default)) return;
        Profile.isPVPResultClear = true;
        Profile.ClearPvpScore();
    }

    private void CountFight()
    {
        Profile.PVPTotalTimes++;
        var streak = Pvp.ContinuousSuccessTimes;
        if (isSuccess)
        {
            Profile.PVPSuccessTimes++;
            Pvp.ContinuousSuccessTimes = streak + 1;
            return;
        }
        var lastStreak = Pvp.LastContinuousSuccessTimes;
        Pvp.LastContinuousSuccessTimes = lastStreak < streak ? streak : (int)(lastStreak * StreakDecayFactor);
        Pvp.ContinuousSuccessTimes = 0;
    }

    /// <summary>Changes the player's score, which never falls below 0, and returns the change.</summary>
    private int ChangeScore(int previousScore)
    {
        var change = Math.Max(Pvp.CalculateScore(isSuccess), -previousScore);
        // The service gets the whole score with the first fight of a season, and only the change after that.
        Pvp.ScoreChange = Profile.PVPTotalTimes < 2 ? previousScore + change : change;
        RankedScore.Current += change;
        return change;
    }

    private static void UpdateDivision(int score)
    {
        var newDivision = Pvp.CheckDivision(score);
        if (Pvp.CurDivision < newDivision) Profile.isUpDivison = true;
        Pvp.CurDivision = newDivision;
    }

    private void SaveRecord(int previousScore, int change)
    {
        var rival = Pvp.PvpPlayerUser!;
        var division = Pvp.CheckDivision(rival.score);
        var icon = rival.icon ?? "";
        var name = rival.nickname ?? "";
        var fight = new PVPResultData(isSuccess, Time.Clock.Now, Pvp.CurDivision, division, icon, name, previousScore, change);
        Profile.PVPResultData = [.. Profile.PVPResultData.TakeLast(MaxRecords - 1), fight];
    }

    /// <summary>Gives medals for a division that is reached for the first time, and returns how many.</summary>
    private static int GiveDivisionAward()
    {
        if (Pvp.CurAwardDivision >= Pvp.CurDivision) return 0;
        Pvp.CurAwardDivision = Pvp.CurDivision;
        var award = Pvp.CheckDivisionAward();
        Store.AddItemCount(Medals, award);
        return award;
    }

    private void ShowFightResult(int previousScore, int change)
    {
        stage.Show(isSuccess, Profile.GetPVPTeamIds().FirstOrDefault()?.roleId ?? (int)Profile.CurPlayerId);
        ImageUtil.SetSprite(img_headIcon, Profile.pvpPlayerIcon);
        txt_name.text = Nickname.OfPlayer;
        ImageUtil.SetSprite(img_rival, Pvp.PvpPlayerUser!.icon ?? "");
        txt_rival.text = Pvp.PvpPlayerUser.nickname ?? "";
        txt_curScore.text = Texts.Of(previousScore);
        txt_addScore.Object.SetActive(isSuccess);
        txt_addScore.text = "+" + Texts.Of(change);
        txt_subScore.Object.SetActive(!isSuccess && change != 0);
        txt_subScore.text = Texts.Of(change);
        txt_curDivisonName.text = Profile.GetDivisionTxt(Pvp.CurDivision, isLoading: false);
        ImageUtil.SetSprite(img_division, Profile.GetDivisionSprite(Pvp.CurDivision));
        txt_jingyan.text = Pvp.CheckExpTxt(previousScore + change);
    }
}
