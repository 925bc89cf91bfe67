using System.Collections;

namespace Game.Screens;

/// <summary>A fight between players: both line-ups with their fallen heroes, the time of the round, and the pauses between the rounds.</summary>
public sealed partial class GamePanel
{
    private const float ReadyDelaySeconds = 1;
    private const float FightDelaySeconds = 4.3f;
    private const float BannerSeconds = 2;
    private const float NextDelaySeconds = 1;
    private const float NextBannerSeconds = 3.3f;

    public Text txt_pvpTime;
    /// <summary>The length of a round in seconds.</summary>
    public float pvpTime = 60;
    public SceneObject pvpRole;
    public Image[] playerImg = [];
    public Image[] pvpPlayerImg = [];
    public SceneObject[] playerDeadImg = [];
    public SceneObject[] pvpPlayerDeadImg = [];
    public SceneObject pvpHPObject;
    public SceneObject gasGroup;
    public PlayerHpControl pvpPlayerHP;
    public SceneObject pvp_Ready;
    public SceneObject pvp_NextReady;
    public SceneObject pvp_sucee;
    public SceneObject pvp_fail;

    private float curPvpTime;

    private static bool HasRounds => DataManager.Instance.pvpType != PVPType.角斗场;

    public void ShowFallen(bool isPlayer, int index) => (isPlayer ? playerDeadImg : pvpPlayerDeadImg).ElementAtOrDefault(index)?.Show();

    private void ShowDuel(bool isDuel)
    {
        txt_pvpTime.Object.SetActive(isDuel);
        pvpRole.SetActive(isDuel && HasRounds);
        pvpHPObject.SetActive(isDuel);
        gasGroup.SetActive(isDuel);
        foreach (var banner in (SceneObject[])[pvp_Ready, pvp_NextReady, pvp_sucee, pvp_fail]) banner.Hide();
        if (!isDuel) return;
        var profile = DataManager.Instance;
        foreach (var mark in (SceneObject[])[.. playerDeadImg, .. pvpPlayerDeadImg]) mark.Hide();
        ShowHeads(playerImg, profile.GetPVPTeamIds(), hero => profile.GetSkinIndex(hero.roleId));
        ShowHeads(pvpPlayerImg, profile.pvpHelper.brainTeamIds, hero => hero.skinIndex);
        txt_pvpTime.text = RemainingTimeText(pvpTime);
        pvpPlayerHP.Init();
        Tool.RunDelayed(this, pvp_Ready.Show, ReadyDelaySeconds, isIgnoreTimeScale: false);
        Tool.RunDelayed(this, () =>
        {
            OnResetPVPTime();
            pvp_Ready.Hide();
            Send(new GameStartEvent(GameStartStep.StartFight));
        }, FightDelaySeconds, isIgnoreTimeScale: false);
    }

    private static void ShowHeads(Image[] heads, List<PVPRoleId> team, Func<PVPRoleId, int> getSkin)
    {
        for (var i = 0; i < heads.Length; i++)
        {
            var hero = i < team.Count ? UDataManager.GetValueById<UDataItem>(team[i].roleId) : null;
            heads[i].Transform.Parent!.Object.SetActive(hero != null);
            if (hero != null) ImageUtil.SetSprite(heads[i], PictureNames.InSkin(hero.icon, getSkin(team[i])));
        }
    }

    public void OnResetPVPTime()
    {
        RestartRoutine(nameof(PVPLeftTimeDaoJiShi));
        SoundManager.Play("interface/countdown_go");
    }

    private IEnumerator PVPLeftTimeDaoJiShi()
    {
        for (curPvpTime = pvpTime; curPvpTime >= 0; curPvpTime--)
        {
            txt_pvpTime.text = RemainingTimeText(curPvpTime);
            yield return Wait.Seconds(1);
        }
        Send(new UGameEvent(EventTags.PVPEndTime));
    }

    private void PVPDaojishi() => OnResetPVPTime();

    /// <summary>
    /// Ends the round after a hero has fallen. The winner may still fall too, for example to poison, even while the next hero is called.
    /// </summary>
    private void PVPDisplay(PVPChangeRoleEvent evt)
    {
        var banner = evt.isPlayer ? pvp_fail : pvp_sucee;
        // A hero that loses by time is reported a second time when it falls.
        if (banner.ActiveSelf) return;
        StopRoutine(nameof(PVPLeftTimeDaoJiShi));
        StopRoutine(nameof(CallNextRound));
        pvp_NextReady.Hide();
        txt_pvpTime.text = RemainingTimeText(pvpTime);
        banner.Show();
        SoundManager.Play(evt.isPlayer ? "world/power_down" : "interface/star_1");
        Tool.RunDelayed(this, CheckPVP, BannerSeconds, isIgnoreTimeScale: false);
    }

    /// <summary>The side that lost the round sends its next hero.</summary>
    public void CheckPVP()
    {
        if (!HasRounds) return;
        if (pvp_sucee.ActiveSelf) CallNextHero(pvp_sucee, isPlayer: false);
        if (pvp_fail.ActiveSelf) CallNextHero(pvp_fail, isPlayer: true);
    }

    public void CheckPvpNext()
    {
        if (!pvp_NextReady.ActiveSelf) return;
        pvp_NextReady.Hide();
        Send(new PVPTimeResetEvent(_isPlayer: true, _isStart: true));
    }

    private void CallNextHero(SceneObject banner, bool isPlayer)
    {
        banner.Hide();
        Send(new PvpWaitChangeRoleEvent(isPlayer));
        RestartRoutine(nameof(CallNextRound));
    }

    private IEnumerator CallNextRound()
    {
        yield return Wait.Seconds(NextDelaySeconds);
        pvp_NextReady.Show();
        yield return Wait.Seconds(NextBannerSeconds);
        CheckPvpNext();
    }

    private void GameResultEventCall(GameResultEvent evt)
    {
        StopRoutine(nameof(PVPLeftTimeDaoJiShi));
        UIInit.RemoveAllCameraEffect();
        HidePanelSelf();
        switch (DataManager.Instance.pvpType)
        {
            case PVPType.擂台赛: LeitaiResultPanel.Show(evt.isSuccess); break;
            case PVPType.角斗场: PVPJueDouResultPanel.Show(evt.isSuccess); break;
            default: PVPResultPanel.Show(evt.isSuccess); break;
        }
    }

    /// <summary>For testing: shows the result of a won fight at once.</summary>
    public void TestLeiResult()
    {
        if (!IsPvp) return;
        StopRoutine(nameof(PVPLeftTimeDaoJiShi));
        if (DataManager.Instance.pvpType == PVPType.擂台赛) LeitaiResultPanel.Show(isSuccess: true);
        else PVPResultPanel.Show(isSuccess: true);
    }
}
