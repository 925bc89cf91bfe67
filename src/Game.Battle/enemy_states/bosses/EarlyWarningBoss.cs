using System.Numerics;

namespace Game.Battle;

/// <summary>Out of sight, while the screens warn of what is coming.</summary>
public class EarlyWarningBoss : EnemyBehaviour
{
    private const float OutOfSight = 1000;
    private const float WarningStays = 0.5f;
    private const float FromHero = 3;
    private const float InPicture = 6;

    public float duation = 3;

    private float endTm;
    private Vector3 oriPos;

    protected override Enemy.StateType Own => Enemy.StateType.EarlyWarning;

    protected override void Enter(in StateInfo state)
    {
        (endTm, oriPos) = (Time.Now + duation, target.Transform.Position);
        target.Transform.Position += new Vector3(0, OutOfSight, 0);
        target.IsGravity = false;
        target.SetBody(false);
        UGameEventDispatcher.dispatcherEvent(this, new EarlyWarningEvent(duation + WarningStays));
    }

    protected override void Run(in StateInfo state)
    {
        if (Time.Now < endTm) return;
        target.Transform.Position = Landing();
        target.IsGravity = true;
        Go(Enemy.StateType.Come);
    }

    /// <summary>He doesn't come down on the hero, but beside him, where there is more room; nor so far off that the picture would be empty.</summary>
    private Vector3 Landing()
    {
        if (Hero is not { } hero || StageEnds.Now is not { } stage) return oriPos;
        var place = hero.Transform.Position.Z;
        var away = oriPos.Z - place;
        if (MathF.Abs(away) >= FromHero) return oriPos with { Z = place + Math.Clamp(away, -InPicture, InPicture) };
        return oriPos with { Z = place < stage.Middle.Z ? place + FromHero : place - FromHero };
    }
}

/// <summary>In the very first battle her entrance opens the story.</summary>
public sealed class EarlyWarningSorvida : EarlyWarningBoss
{
    protected override void Exit()
    {
        var profile = DataManager.Instance;
        if (profile.savePassChapterI < 0) profile.fightPool.Spawn(FirstCG.cgName, Vector3.Zero, Quaternion.Identity, null, false, false);
    }
}
