using System.Collections;

namespace Game.Screens;

/// <summary>The result of an arena fight. After a win over a higher-ranked rival, the hero climbs up the steps.</summary>
public sealed class LeitaiResultPanel : UPanelBase<LeitaiResultPanel>
{
    private const int RecordsKept = 5;
    private const int LevelInLog = -3;
    private const float SecondsBefore = 0.5f;
    private const float SecondsApart = 0.15f;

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
        Profile.AddLeitaiProcess(1, 1);
        pvpUser = Pvp.PvpPlayerUser!;
        DravoLog.Log("step1");
        (Pvp.leitaiJsonRank ??= new JsonRank()).myLeitaiInfo ??= new LeitaiRankData();
        var isRise = isSuccess && pvpUser.rank < Pvp.ArenaRank;
        if (isSuccess) Profile.AddLeitaiProcess(0, 1);
        if (isRise) Profile.AddLeitaiProcess(2, 1);
        DravoLog.Log("step2");
        RecordInfo(isSuccess);
        ShowResult(isSuccess, isRise);
        if (isSuccess) Pvp.SubmitLeitaiResult();
        Pvp.GetLeitaiData(null);
        PlayLog.Send(isSuccess, -1, LevelInLog, pvpUser.rank);
    }

    /// <summary>Saves the fight in the records. Must run before the ranks change, because it records how many were gained.</summary>
    public void RecordInfo(bool isSuccess)
    {
        var log = Profile.LeitaiResultData;
        if (log.Count >= RecordsKept) log.RemoveRange(0, log.Count - RecordsKept + 1);
        log.Add(new PVPResultData(isSuccess, Time.Clock.Now, pvpUser.icon ?? "", pvpUser.nickname ?? "", Pvp.GetLocalTotalPower(), pvpUser.power,
            Pvp.PlacesAgainst(pvpUser), GetStringByRoleInfo(Profile.GetPVPTeamIds()), GetStringByRoleInfo(pvpUser.roleInfo ?? [])));
        Profile.LeitaiResultData = log;
    }

    public string GetStringByRoleInfo(List<PVPRoleId> roleList)
        => SaveText.OfList(roleList, static hero => $"{hero.roleId}_{UDataSupport.Instance.GetItemLevel(Profile.GetPlayerQualityId(hero.roleId))}", ';');

    public string GetStringByRoleInfo(List<RoleInfo> roleList) => SaveText.OfList(roleList, static hero => $"{hero.roleId}_{hero.quality}", ';');

    public override void OnClose() => BattleExit.Leave(this, LeitaiPanel.Show);

    private void ShowResult(bool isSuccess, bool isRise)
    {
        SoundManager.self.SetEffectAC(isSuccess ? ac_success : ac_failed);
        successObj.SetActive(isRise);
        failObj.SetActive(!isRise);
        txt_title.text = isSuccess ? "胜 利" : "失 败";
        ImageUtil.SetSprite(titleImage, isSuccess ? "PVP_1" : "PVP_2");
        ImageUtil.SetSprite(uibg, isSuccess ? "leitaisai_result_3" : "leitaisai_result_4");
        ImageUtil.SetSprite(playerIcon, Profile.pvpPlayerIcon);
        playerName.text = Nickname.OfPlayer;
        newRank.text = Texts.Of(pvpUser.rank);
        var places = Pvp.PlacesAgainst(pvpUser);
        txt_gain.text = places > 0 ? Language.Of("排名上升了{0}名", places) : "上榜了";
        record.Init(Profile.LeitaiResultData[^1]);
        if (Profile.GetPVPTeamIds() is [var first, ..]) ImageUtil.SetSprite(figure, PictureNames.Figure(first.roleId));
        figure.color = isSuccess ? Color.White : Palette.Faded;
        if (isRise) StartRoutine(Climb(places));
    }

    /// <summary>Waits in real time, because the fight below the screen may still run in slow motion.</summary>
    private static Wait WaitUnscaled(float seconds) => Wait.Until(() => (seconds -= Time.UnscaledStep) <= 0);

    private IEnumerator Climb(int places)
    {
        var place = (UIRect)figure.Transform;
        if (places > 0) newRank.text = Texts.Of(pvpUser.rank + places);
        yield return WaitUnscaled(SecondsBefore);
        SoundManager.Play("arena.jump");
        for (var i = 0; i < steps.Length; i++)
        {
            Tween.Anchored(place, Axis.X, steps[i].AnchoredPosition.X, SecondsApart).Unscaled();
            Tween.Anchored(place, Axis.Y, steps[i].AnchoredPosition.Y, SecondsApart).Eased(Ease.OutBack).Unscaled();
            yield return WaitUnscaled(SecondsApart);
            SoundManager.Play($"arena.step{i + 1}");
        }
        newRank.Get<NumRoll>()!.Show(pvpUser.rank, false);
        SoundManager.Play("arena.place");
    }
}
