using System.Collections;

namespace Game.Screens;

/// <summary>The result of an arena fight. After a win over a higher-ranked rival, the hero climbs up the steps.</summary>
public sealed class LeitaiResultPanel : UPanelBase<LeitaiResultPanel>
{
    private const int MaxRecords = 5;
    private const int LevelInLog = -3;
    /// <summary>The missions of the arena, by index.</summary>
    private const int WinMission = 0, FightMission = 1, RankGainMission = 2;
    private const float ClimbDelaySeconds = 0.5f;
    private const float StepSeconds = 0.15f;

    public Image playerIcon;
    public Image titleImage;
    public Text newRank;
    public Text playerName;
    public Image uibg;
    public SceneObject successObj;
    public SceneObject failObj;
    public Text txt_title;
    public Text txt_gain;
    /// <summary>The first hero of the team, and the steps that the hero climbs.</summary>
    public Image figure;
    public UIRect[] steps = [];
    public LeiTaiRecoreItem record;
    public SoundClip? ac_success;
    public SoundClip? ac_failed;

    public InfoOfUser pvpUser { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;

    public static void Show(bool isSuccess)
    {
        // Settle each fight only once.
        if (!UPanelManager.Instance!.IsOpen(nameof(LeitaiResultPanel))) Open().Init(isSuccess);
    }

    public void Init(bool isSuccess)
    {
        Profile.AddLeitaiProcess(FightMission, amount: 1);
        pvpUser = Pvp.PvpPlayerUser!;
        DravoLog.Log("step1");
        Pvp.leitaiJsonRank ??= new JsonRank();
        Pvp.leitaiJsonRank.myLeitaiInfo ??= new LeitaiRankData();
        var isRankGained = isSuccess && pvpUser.rank < Pvp.ArenaRank;
        if (isSuccess) Profile.AddLeitaiProcess(WinMission, amount: 1);
        if (isRankGained) Profile.AddLeitaiProcess(RankGainMission, amount: 1);
        DravoLog.Log("step2");
        RecordInfo(isSuccess);
        ShowResult(isSuccess, isRankGained);
        if (isSuccess) Pvp.SubmitLeitaiResult();
        Pvp.GetLeitaiData(callback: null);
        PlayLog.Send(isSuccess, kind: -1, LevelInLog, pvpUser.rank);
    }

    /// <summary>Saves the fight in the records. Must run before the ranks change, because it records how many were gained.</summary>
    public void RecordInfo(bool isSuccess)
    {
        var records = Profile.LeitaiResultData;
        if (records.Count >= MaxRecords) records.RemoveRange(0, records.Count - MaxRecords + 1);
        records.Add(new PVPResultData(isSuccess, Time.Clock.Now, pvpUser.icon ?? "", pvpUser.nickname ?? "", Pvp.GetLocalTotalPower(), pvpUser.power,
            Pvp.RanksGainedAgainst(pvpUser), GetStringByRoleInfo(Profile.GetPVPTeamIds()), GetStringByRoleInfo(pvpUser.roleInfo ?? [])));
        Profile.LeitaiResultData = records;
    }

    public string GetStringByRoleInfo(List<PVPRoleId> roleList)
        => SaveText.OfList(roleList, static hero =>
        {
            var quality = UDataSupport.Instance.GetItemLevel(Profile.GetPlayerQualityId(hero.roleId));
            return $"{hero.roleId}_{quality}";
        }, ';');

    public string GetStringByRoleInfo(List<RoleInfo> roleList) => SaveText.OfList(roleList, static hero => $"{hero.roleId}_{hero.quality}", ';');

    public override void OnClose() => BattleExit.Leave(this, LeitaiPanel.Show);

    private void ShowResult(bool isSuccess, bool isRankGained)
    {
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        successObj.SetActive(isRankGained);
        failObj.SetActive(!isRankGained);
        txt_title.text = isSuccess ? "胜 利" : "失 败";
        ImageUtil.SetSprite(titleImage, isSuccess ? "PVP_1" : "PVP_2");
        ImageUtil.SetSprite(uibg, isSuccess ? "leitaisai_result_3" : "leitaisai_result_4");
        ImageUtil.SetSprite(playerIcon, Profile.pvpPlayerIcon);
        playerName.text = Nickname.OfPlayer;
        newRank.text = Texts.Of(pvpUser.rank);
        var rankGain = Pvp.RanksGainedAgainst(pvpUser);
        txt_gain.text = rankGain > 0 ? Language.Of("排名上升了{0}名", rankGain) : "上榜了";
        record.Init(Profile.LeitaiResultData[^1]);
        if (Profile.GetPVPTeamIds() is [var firstHero, ..]) ImageUtil.SetSprite(figure, PictureNames.Figure(firstHero.roleId));
        figure.color = isSuccess ? Color.White : Palette.Faded;
        if (isRankGained) StartRoutine(Climb(rankGain));
    }

    /// <summary>Waits in real time, because the fight below the screen may still run in slow motion.</summary>
    private static Wait WaitUnscaled(float seconds) => Wait.Until(() =>
    {
        seconds -= Time.UnscaledStep;
        return seconds <= 0;
    });

    private IEnumerator Climb(int rankGain)
    {
        var figureRect = (UIRect)figure.Transform;
        if (rankGain > 0) newRank.text = Texts.Of(pvpUser.rank + rankGain);
        yield return WaitUnscaled(ClimbDelaySeconds);
        SoundManager.Play("arena.jump");
        for (var i = 0; i < steps.Length; i++)
        {
            Tween.AnchoredPosition(figureRect, Axis.X, steps[i].AnchoredPosition.X, StepSeconds).Unscaled();
            Tween.AnchoredPosition(figureRect, Axis.Y, steps[i].AnchoredPosition.Y, StepSeconds).Eased(Ease.OutBack).Unscaled();
            yield return WaitUnscaled(StepSeconds);
            SoundManager.Play($"arena.step{i + 1}");
        }
        newRank.Get<NumRoll>()!.Show(pvpUser.rank, fromZero: false);
        SoundManager.Play("arena.place");
    }
}
