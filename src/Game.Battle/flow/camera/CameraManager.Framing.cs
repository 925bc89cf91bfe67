using System.Numerics;

namespace Game;

/// <summary>What must fit into the picture: the way he runs, and in a fight the foes around him, thrown up ones too.</summary>
public sealed partial class CameraManager
{
    private const float OverHeads = 0.3f;

    /// <summary>Shows more of the way he runs, so many units; and how quickly that comes.</summary>
    public float lead;
    public float leadSpeed = 1;
    /// <summary>How many times its usual distance it may step back, how far from the hero a foe still counts, and what stays free beside the fighters.</summary>
    public float roomiest = 1;
    public float watches = 6;
    public float border = 0.8f;
    public float stepsBackIn = 0.35f;
    public float comesCloserIn = 1.2f;

    private float ahead;
    private float room = 1;
    private float steppedBack;

    /// <summary>Looks ahead the way the hero runs, or between him and his foes.</summary>
    private float Lead(Transform goal)
    {
        if (lead == 0 || GameControl.Instance?.curPlayer is not { } hero) return 0;
        var (low, high, top) = Fighters(goal.Position);
        var isFighting = low < 0 || high > 0;
        var wanted = isFighting ? Math.Clamp((low + high) / 2, -lead, lead) : hero.isRun ? hero.IsLookRight ? lead : -lead : ahead;
        var step = leadSpeed * Time.Step;
        ahead += Math.Clamp(wanted - ahead, -step, step);
        needMoveZ |= hero.isRun || isFighting;
        MakeRoom(Math.Max(high - ahead, ahead - low) + border, top + OverHeads);
        return ahead;
    }

    /// <summary>From the hero to the last foe on each side, and the highest head.</summary>
    private (float Low, float High, float Top) Fighters(Vector3 hero)
    {
        var battle = GameControl.Instance!;
        var (low, high, top) = (0f, 0f, hero.Y);
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy.Exists() && enemy.curHp > 0) Take(enemy, enemy.head);
        }
        if (battle.curPVPPlayer is { curHp: > 0 } rival) Take(rival, rival.head);
        return (low, high, top);

        void Take(Component fighter, Transform? head)
        {
            var away = fighter.Transform.Position.Z - hero.Z;
            if (!fighter.Object.ActiveInTree || MathF.Abs(away) > watches) return;
            (low, high) = (Math.Min(low, away), Math.Max(high, away));
            if (head.Exists()) top = Math.Max(top, head.Position.Y);
        }
    }

    private void MakeRoom(float half, float top)
    {
        if (mainCamera is not { } camera || tempDistance <= 0) return;
        var slope = MathF.Tan(camera.fieldOfView * Tool.angleToRadianConstant / 2);
        var up = MathF.Tan((camera.fieldOfView / 2 - camera.Transform.LocalAngles.X) * Tool.angleToRadianConstant);
        var needed = Math.Max(half / (slope * camera.Aspect), (top - Transform.Position.Y) / up) / tempDistance;
        var wanted = Math.Clamp(needed, 1, roomiest);
        room += (wanted - room) * Math.Min(1, Time.Step / (wanted > room ? stepsBackIn : comesCloserIn));
    }

    /// <summary>The rig moves as if it stood at its usual distance; only then it steps back.</summary>
    private Vector3 StepBack(Vector3 place)
    {
        steppedBack = tempDistance * (room - 1);
        return place with { X = place.X + steppedBack };
    }

    private Vector3 UsualPlace() => Transform.Position with { X = Transform.Position.X - steppedBack };
}
