using System.Collections;

namespace Game.Battle;

/// <summary>How a hero takes part in the start and the end of a battle.</summary>
public sealed partial class Player
{
    private const float HudOpeningDelay = 0.01f;
    private const float CloseUpSeconds = 3;
    private const float BannerSeconds = 1;

    private void ListenToEvents()
    {
        this.Listen(EventTags.ClickToEscapeStampede, EscapeStampede);
        this.Listen<StartOrgan>(StartOrgan.EVENT_TAG, StartOrganAction);
        this.Listen<GameResultEvent>(GameResultEvent.EVENT_TAG, SetGameResult);
        this.Listen<GameWinEvent>(GameWinEvent.EVENT_TAG, SetEndStory);
        this.Listen(EventTags.ClickAutoFight, () => IsAutoFight = !IsAutoFight);
        this.Listen(EventTags.ClickExitGame, ClickExitGameEvent);
        this.Listen<BossQteRemoveRuneEvent>(BossQteRemoveRuneEvent.Event_TAG, evt => BossQteEnd = evt.end);
        if (!IsUser) return;
        // Only the player's hero takes part in scripted scenes. A companion would be moved too, and send each event a second time.
        this.Listen<ZorcrennithClampForShow>(ZorcrennithClampForShow.EVENTTAG, SetClampForShow);
        this.Listen(EventTags.ZorcrennithSlash, SetJumpForSlash);
        this.Listen<BossQTEEvent>(BossQTEEvent.EVENT_TAG, CheckBossQteEvent);
        this.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, CheckBossLaserQteEvent);
        this.Listen(EventTags.ClickQTEHurtSky, ClickQTEHurtSkyEvent);
        this.Listen(EventTags.ClickExplosiveGas, SetExplosiveGas);
        this.Listen<GameStartEvent>(GameStartEvent.EVENT_TAG, GameStart);
    }

    public void GameStart(GameStartEvent evt)
    {
        if (evt.step == GameStartStep.StartFight) CtlPlayer = true;
        // The HUD has just been shown and receives the start values a moment later.
        if (evt.step == GameStartStep.GamePanelEnable) Tool.RunDelayed(this, ResetGas, HudOpeningDelay, isIgnoreTimeScale: false);
    }

    public void SetGameResult(GameResultEvent evt)
    {
        CtlPlayer = false;
        if (GameControl.Instance is not { } battle) return;
        if (DataManager.Instance.gameMode == GameMode.PVP)
        {
            if (battle.curPVPPlayer is { } rival) rival.CtlPlayer = false;
            return;
        }
        if (battle.CurGameState is GameState.Win or GameState.Fail) return;
        if (!evt.isSuccess)
        {
            if (IsUser) battle.CurGameState = GameState.Fail;
            return;
        }
        ClearInputBuffer();
        IsAutoFight = false;
        // Only the player's hero leads to the result: an ally would trigger it a second time.
        if (!IsUser) return;
        // A projectile of a fallen hero may have won the battle: leave him a little life for the next one.
        if (curHp <= 0) ChangeCurHp(1, isAssign: true);
        battle.CurGameState = GameState.Win;
        StartRoutine(SetWin());
    }

    public IEnumerator SetWin()
    {
        while (!isGround) yield return null;
        var camera = CameraManager.Instance;
        if (DataManager.Instance.IsNewPlayer)
        {
            if (camera != null) camera.followType = CameraFollowType.None;
            foreach (var slot in skills) slot.MidSkill?.InterruptSkill();
            DataManager.Instance.fightPool.Spawn(FirstCG.cgName, Transform.Position);
            yield break;
        }
        // If the last monster drops loot, its collection replaces the close-up.
        if (EnemyDropManager.Intance is not { curLevelDrop: true } && GameControl.Instance is { roadEndGoal: null })
        {
            ReportStep(WinStep.StartSlowMotion);
            camera?.SetCameraNear();
            yield return Wait.Seconds(CloseUpSeconds);
        }
        ReportStep(WinStep.NoticeUIShowBand);
        yield return Wait.Seconds(BannerSeconds);
        ReportStep(WinStep.NoticeUIShowStory);

        void ReportStep(WinStep step) => UGameEventDispatcher.dispatcherEvent(this, new GameWinEvent(step));
    }

    /// <summary>Allies and companions who are alive take their victory pose too.</summary>
    public void SetEndStory(GameWinEvent evt)
    {
        if (evt.step != WinStep.UIEndStory || DataManager.Instance.IsNewPlayer) return;
        if (IsUser || !beDead()) SetAnimation(PlayerStateType.Win);
    }

    public void ClickExitGameEvent()
    {
        RestSkillAndBuff();
        curattckParam.runeBuff.Clear();
        Object.Hide();
    }

    public void StartOrganAction(StartOrgan evt)
    {
        if (evt.info.step == OrganStep.NoticeUI) openType = (OpenType)evt.info.openType;
        if (evt.info.step == OrganStep.UIClick && IsUser) SetAnimation(PlayerStateType.OpenDoor);
    }
}
