using System.Numerics;

namespace Game.Battle;

/// <summary>The attack in the sky and the laser duel. Events tell boss, hero and screens about each step.</summary>
public abstract partial class Boss
{
    /// <summary>Height above the road at which the attack takes place.</summary>
    internal const float SkyHeight = 1000;
    /// <summary>Height from which boss and hero drop back to the road.</summary>
    internal const float DropHeight = 5;
    private const float DistanceFromCenter = 1;
    private const int TapPoseCount = 3;

    public QTEType qteType;
    public float qteHpSky = 0.2f;
    public float qteHpLaser = 0.2f;
    public SceneObject? qteCameraMidSky;
    public SceneObject? qteCameraEndSky;
    public SceneObject? qteCameraLaser;
    /// <summary>Shows both beams while the player taps.</summary>
    public SceneObject? qteCameraDuel;
    public LaserFailCamera? laserFailCamera;
    /// <summary>Position of the boss before the taps, relative to the hero.</summary>
    public Vector3 qteStartUpPos;
    /// <summary>Position of the boss during the taps, relative to the hero.</summary>
    public Vector3 qteMidPos;
    public LaserColor laserColor;

    private bool qteOnce;
    private bool oriFog;
    private float? defaultDepth;

    private void ListenToQtes()
    {
        oriFog = DrawWorld.Fog;
        this.Listen<BossQTEEvent>(BossQTEEvent.EVENT_TAG, evt => CheckBossQteEvent(evt.step));
        this.Listen<BossLaserQTEEvent>(BossLaserQTEEvent.EVENT_TAG, evt => CheckBossLaserQteEvent(evt.info.step));
        this.Listen(EventTags.ClickQTEHurtSky, ClickQTEHurtSkyEvent);
        this.Listen<BossQteRemoveRuneEvent>(BossQteRemoveRuneEvent.Event_TAG, evt => CheckBossQteStatus(evt.end));
    }

    /// <summary>Offers the scripted scene to the player, once in the boss's life, when the hero can take part.</summary>
    private void OfferQte()
    {
        if (qteOnce || qteType == QTEType.None || DataManager.Instance.gameMode == GameMode.组队) return;
        if (!IsHealthBelow(qteType == QTEType.Sky ? qteHpSky : qteHpLaser)) return;
        if (GameControl.Instance?.curPlayer?.GetCanBeInterrupt() != true) return;
        qteOnce = true;
        if (qteType == QTEType.Sky) SendQteStep(BossQTEStep.NoticeUI);
        else UGameEventDispatcher.dispatcherEvent(this, new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.NoticeUI }));
    }

    /// <summary>The boss loses its debuffs before the ascent.</summary>
    private void CheckBossQteStatus(bool end)
    {
        if (end) return;
        foreach (var kind in curDebuff.Keys.ToArray()) RemoveBuff(kind);
    }

    private void CheckBossQteEvent(BossQTEStep step)
    {
        if (GameControl.Instance is not { curPlayer: { } hero } battle) return;
        switch (step)
        {
            case BossQTEStep.Start:
                isInvincibleInQTE = true;
                AddForce(Vector3.Zero);
                ChangeStateOut(StateType.QTE);
                break;
            case BossQTEStep.StartUp:
                var startPosition = hero.Transform.Position + qteStartUpPos;
                Transform.Position = new Vector3(startPosition.X, Transform.Position.Y + SkyHeight + qteStartUpPos.Y, startPosition.Z);
                FaceBackward();
                IsGravity = false;
                HideEffectHpChange();
                break;
            case BossQTEStep.MidStart:
                isInvincibleInQTE = false;
                Transform.Position = hero.Transform.TransformPoint(qteMidPos);
                FaceBackward();
                animator.Play("QTE.Mid0");
                qteCameraMidSky?.Show();
                break;
            case BossQTEStep.End:
                isInvincibleInQTE = true;
                animator.Play("QTE.End");
                qteCameraMidSky?.Hide();
                qteCameraEndSky?.Show();
                break;
            case BossQTEStep.BossDown: IsGravity = true; break;
            case BossQTEStep.MoveToGround: Land(battle); break;
        }
    }

    private void Land(GameControl battle)
    {
        isInvincibleInQTE = false;
        IsGravity = true;
        DrawWorld.Fog = oriFog;
        if (StageBounds.Current is { } stage)
        {
            var ground = GetPoint(stage.Center);
            Transform.Position = new Vector3(trackX, ground.Y + DropHeight, ground.Z + DistanceFromCenter);
            CameraManager.Instance?.SetCameraShow(true);
        }
        FaceBackward();
        AddForce(Vector3.Zero);
        if (valueIndex > 0) ShowEffectHpChange();
        qteCameraEndSky?.Hide();
        battle.StopAttackPlayer = false;
    }

    private void ClickQTEHurtSkyEvent()
    {
        if (qteCameraMidSky is not { ActiveInTree: true } camera) return;
        animator.Play(NumberedNames.Get("QTE.Mid", Dice.Int(1, TapPoseCount + 1)));
        camera.GetInParents<Animator>()?.Play("Shake");
    }

    private void CheckBossLaserQteEvent(LaserQTEStep step)
    {
        switch (step)
        {
            case LaserQTEStep.ClickUI:
                // A hit that is already on its way must not interrupt the scene.
                isInvincibleInQTE = true;
                SetDrawnOnLane(true);
                ChangeStateOut(StateType.Laser);
                break;
            // Keeps the boss out of the hero's shot.
            case LaserQTEStep.ShowPlayerCamera: SetDrawnOnLane(false); break;
            case LaserQTEStep.UIStart: qteCameraDuel?.Show(); break;
            case LaserQTEStep.Success:
                isInvincibleInQTE = false;
                qteCameraDuel?.Hide();
                ReceiveAttack(null, new AttackParam { damage = curHp * 2, hurtType = HurtType.Hurt3 });
                // A shield may have absorbed the hit, or something else changed the state first.
                if (curStateType == StateType.Laser) ChangeStateOut(curHp > 0 ? StateType.Provocative : StateType.Dead);
                GameControl.Instance?.ShowLaserFailEffect(Transform.Position, Transform.Rotation);
                SetDrawnOnLane(laserFailCamera != null);
                laserFailCamera?.Object.Show();
                break;
            case LaserQTEStep.Fail:
                isInvincibleInQTE = false;
                qteCameraDuel?.Hide();
                ChangeStateOut(StateType.Provocative);
                break;
        }
    }

    /// <summary>Draws the boss on the lane for the beam and the cameras of the duel, otherwise behind it so that the hero isn't covered.</summary>
    internal void SetDrawnOnLane(bool isOnLane)
    {
        if (animator.Object.GetInChildren<Figure>(true) is not { } figure) return;
        defaultDepth ??= figure.behind;
        figure.behind = isOnLane ? 0 : defaultDepth.Value;
        if (shadowTf?.Object.Get<BlobShadow>() is { } shadow) shadow.behind = figure.behind;
    }

    private void HideCameras()
    {
        qteCameraMidSky?.Hide();
        qteCameraEndSky?.Hide();
        qteCameraLaser?.Hide();
        qteCameraDuel?.Hide();
        laserFailCamera?.Object.Hide();
    }

    private void SendQteStep(BossQTEStep step) => UGameEventDispatcher.dispatcherEvent(this, new BossQTEEvent(step));

    private void FaceBackward() => Rotate(-Vector3.UnitZ);
}
