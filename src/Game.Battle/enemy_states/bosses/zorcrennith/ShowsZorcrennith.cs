using System.Numerics;

namespace Game.Battle;

// The scripted scenes that lead from one stage of the crab boss to the next.

/// <summary>The boss rises in front of the camera, as large as the street.</summary>
public sealed class DownUpZorcrennith : CrabBehaviour
{
    public float posXWithPlayer = 3;
    public float showPercent = 0.5f;
    public float hideCamera1Percent = 0.9f;

    private bool isShow;
    private bool isHideCamera1;
    private bool interruptPlayer;

    protected override Enemy.StateType OwnState => Enemy.StateType.DownUp;

    protected override void Enter(in StateInfo state)
    {
        isShow = false;
        isHideCamera1 = false;
        interruptPlayer = false;
        if (Hero is not { } hero) return;
        var ground = RoleBase.GetPoint(hero.Transform.Position);
        target.Transform.Position = new Vector3(ground.X - posXWithPlayer, ground.Y, GetStageCenterZ(target.Transform.Position.Z));
        target.Rotate(Vector3.UnitX);
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.HasJustReached(showPercent, ref isShow)) Crab.downUpEffect?.Show();
        if (state.HasJustReached(hideCamera1Percent, ref isHideCamera1)) SetCameraActive(Crab.downCamera1, false);
        if (state.HasJustReached(AlmostOverProgress, ref interruptPlayer)) StaggerHero();
        if (state.NormalisedTime < 1) return;
        UGameEventDispatcher.dispatcherEvent(target, new UGameEvent(EventTags.ZorcrennithSlash));
        EnterState(Enemy.StateType.Slash);
    }
}

/// <summary>The hero leaps and cuts the boss, which falls and then turns its tail to him.</summary>
public sealed class SlashZorcrennith : CrabBehaviour
{
    /// <summary>Position from which the hero leaps, relative to the boss.</summary>
    public Vector3 posWithZorcrennith;
    /// <summary>How far beside the road the boss ends.</summary>
    public float endPosX;
    public float showPercent = 0.3f;

    private bool isShow;

    protected override Enemy.StateType OwnState => Enemy.StateType.Slash;

    protected override void Enter(in StateInfo state)
    {
        isShow = false;
        CameraManager.Instance?.SetCameraShow(false);
        Crab.slashCamera?.Show();
        if (Hero is not { } hero) return;
        Tool.SetPositionX(target.Transform, hero.Transform.Position.X);
        hero.Transform.Position = target.Transform.Position + posWithZorcrennith;
        hero.CtlPlayer = false;
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.HasJustReached(showPercent, ref isShow)) Crab.slashEffect?.Show();
        if (state.NormalisedTime < 1) return;
        target.Transform.Position += new Vector3(endPosX, 0, 0);
        target.Rotate(-Vector3.UnitX);
        CameraManager.Instance?.SetCameraShow(true);
        Crab.slashCamera?.Hide();
        StartNextStage();
    }
}

/// <summary>The boss comes up under the hero, holds him up, and drops him into a box.</summary>
public sealed class ClampZorcrennith : CrabBehaviour
{
    public float posXWithPlayer = 3;
    public float posZWithZorcrennith;
    public float stayingTm = 2.5f;
    public float showCamera2Percent = 0.1f;
    public float hideCamera2Percent = 0.9f;

    private float endTm;
    private bool isShowCamera2;
    private bool isHideCamera2;

    protected override Enemy.StateType OwnState => Enemy.StateType.Clamp;

    protected override void Enter(in StateInfo state)
    {
        if (state.IsName("Clamp.Up"))
        {
            isShowCamera2 = false;
            isHideCamera2 = false;
            if (Hero is not { } hero) return;
            var heroPosition = hero.Transform.Position;
            var bossPosition = target.Transform.Position;
            target.Transform.Position = new Vector3(heroPosition.X - posXWithPlayer, bossPosition.Y, GetStageCenterZ(bossPosition.Z));
            target.Rotate(Vector3.UnitX);
            hero.Transform.Position = heroPosition with { Z = target.Transform.Position.Z + posZWithZorcrennith };
            hero.CtlPlayer = false;
        }
        else if (state.IsName("Clamp.Catch"))
        {
            endTm = Time.Now + stayingTm;
            UGameEventDispatcher.dispatcherEvent(target, new ZorcrennithClampForShow(true));
        }
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (state.IsName("Clamp.Up"))
        {
            if (state.HasJustReached(showCamera2Percent, ref isShowCamera2)) SetCameraActive(Crab.downCamera2, true);
            if (state.NormalisedTime >= 1) target.animator.Play("Clamp.Catch");
        }
        else if (state.IsName("Clamp.Catch"))
        {
            if (Time.Now < endTm) return;
            endTm = float.PositiveInfinity;
            UGameEventDispatcher.dispatcherEvent(target, new ZorcrennithClampForShow(false));
            target.animator.Play("Clamp.Over");
        }
        else if (state.IsName("Clamp.Over"))
        {
            if (state.HasJustReached(hideCamera2Percent, ref isHideCamera2)) SetCameraActive(Crab.downCamera2, false);
            if (state.NormalisedTime >= 1) StartNextStage();
        }
    }
}
