using System.Collections;

namespace Game.Screens;

/// <summary>
/// The beam duel: the point where the beams meet drifts towards the hero, and every tap pushes it away for a moment. The side that pushes
/// it to the other's end wins.
/// </summary>
public sealed partial class GamePanel
{
    private const float DuelPromptSeconds = 3;
    /// <summary>Where the meeting point ends up once the duel is decided.</summary>
    private const float DuelEndX = 8.5f;
    private const float DuelEndSeconds = 0.2f;
    private const float SecondsToBossBeam = 1.3f;
    private const float SecondsToHeroBeam = 1.8f;
    private const float SecondsBetweenTaps = 0.3f;
    /// <summary>The index of the first boss's beam, after those of the heroes.</summary>
    private const int FirstBossLight = 5;
    /// <summary>The level with the first beam duel.</summary>
    private const int FirstDuelLevel = 2;

    public float lightFightTotalTime = 10;
    public float lightLeftMoveSpeed = 3;
    public float lightRightMoveSpeed = 3;
    public float lightRightMoveTimePerClick = 1;
    public float lightFightTargetValue = 6.5f;
    public SoundClip? ac_bossLight;
    public SoundClip? ac_playerLight;
    public SoundClip? ac_lightLoop;
    public SoundClip? ac_lightClick;
    public SoundClip? ac_lightSuccess;
    public SoundClip? ac_lightFailed;

    private float lightFightTimer;
    private float lastPlayLightClickTime;

    private float MeetingX { get => qte!.tf_lightQTE.LocalPosition.X; set => Tool.SetLocalPositionX(qte!.tf_lightQTE, value); }

    private void BossLaserQTEEventCall(BossLaserQTEEvent evt)
    {
        switch (evt.info.step)
        {
            case LaserQTEStep.NoticeUI:
                StartRoutine(nameof(ShowBossLaserQteStart));
                PauseFloorTimer();
                break;
            case LaserQTEStep.ClickUI:
                StopRoutine(nameof(ShowBossLaserQteStart));
                promptPause?.Dispose();
                qte!.obj_lightFightQteStart.Hide();
                PlayLater(ac_bossLight, SecondsToBossBeam);
                break;
            case LaserQTEStep.ShowPlayerCamera:
                obj_normal.Hide();
                foreach (var light in qte!.obj_lights) light.Hide();
                qte.obj_lights[Math.Max(FirstBossLight, (int)evt.info.bossColor - 1)].Show();
                PlayLater(ac_playerLight, SecondsToHeroBeam);
                break;
            case LaserQTEStep.UIStart:
                qte!.ShowDuel(img_bossHead.sprite);
                MeetingX = 0;
                qte.obj_lights[Math.Max(0, (int)evt.info.playerColor - 1)].Show();
                lightFightTimer = 0;
                StartRoutine(nameof(LightLeftMove));
                SoundManager.self.SetPlayloopAC(ac_lightLoop);
                break;
            case LaserQTEStep.Success or LaserQTEStep.Fail: StartFloorTimer(); break;
        }
    }

    /// <summary>Shows the prompt. In the level with the first duel it waits for the player; later it has a time limit.</summary>
    private IEnumerator ShowBossLaserQteStart()
    {
        PauseForPrompt();
        qte!.obj_lightFightQteStart.Show();
        if (DataManager.Instance is { savePassChapterI: FirstDuelLevel - 1, selectChapterI: FirstDuelLevel })
        {
            ShowHint(qte.guideLightFightQte);
            yield break;
        }
        PromptTimer.Run(qte.obj_lightFightQteStart, DuelPromptSeconds);
        yield return WaitUnpaused(DuelPromptSeconds);
        promptPause?.Dispose();
        qte.obj_lightFightQteStart.Hide();
        // There is no duel whose end would restart the countdown of the floor.
        StartFloorTimer();
    }

    public void OnClickToLightFightBtn() => ReportStep(LaserQTEStep.ClickUI);

    public void OnClickToLightFight()
    {
        if (MathF.Abs(MeetingX) >= lightFightTargetValue || lightFightTimer >= lightFightTotalTime) return;
        StopRoutine(nameof(LightLeftMove));
        RestartRoutine(nameof(LightRightMove));
        if (Time.UnscaledNow - lastPlayLightClickTime < SecondsBetweenTaps) return;
        lastPlayLightClickTime = Time.UnscaledNow;
        SoundManager.self.SetEffectACStop();
        SoundManager.self.SetEffectAC(ac_lightClick);
    }

    private IEnumerator LightLeftMove()
    {
        while (MeetingX > -lightFightTargetValue && lightFightTimer < lightFightTotalTime)
        {
            MeetingX -= Time.Step * lightLeftMoveSpeed;
            lightFightTimer += Time.Step;
            yield return null;
        }
        EndDuel(isSuccess: false);
    }

    private IEnumerator LightRightMove()
    {
        var pushSeconds = 0f;
        while (MeetingX < lightFightTargetValue && pushSeconds < lightRightMoveTimePerClick && lightFightTimer < lightFightTotalTime)
        {
            pushSeconds += Time.Step;
            lightFightTimer += Time.Step;
            MeetingX += Time.Step * lightRightMoveSpeed;
            yield return null;
        }
        if (MeetingX >= lightFightTargetValue) EndDuel(isSuccess: true);
        else if (lightFightTimer < lightFightTotalTime) StartRoutine(nameof(LightLeftMove));
        else EndDuel(isSuccess: false);
    }

    private void EndDuel(bool isSuccess)
    {
        SoundManager.self.SetLoopAudioStop();
        SoundManager.self.SetEffectAC(isSuccess ? ac_lightSuccess : ac_lightFailed);
        Tween.LocalPosition(qte!.tf_lightQTE, Axis.X, isSuccess ? DuelEndX : -DuelEndX, DuelEndSeconds).OnDone(() => SetLightFightResult(isSuccess));
    }

    private void SetLightFightResult(bool isSuccess)
    {
        ReportStep(isSuccess ? LaserQTEStep.Success : LaserQTEStep.Fail);
        obj_normal.Show();
        qte!.obj_lightFightQTE.Hide();
    }

    private static void ReportStep(LaserQTEStep step)
        => UGameEventDispatcher.dispatcherEvent(null, new BossLaserQTEEvent(new LaserStepInfo { step = step }));

    private void PlayLater(SoundClip? sound, float seconds)
        => Tool.RunDelayed(this, () => SoundManager.self.SetEffectAC(sound), seconds, isIgnoreTimeScale: false);
}
