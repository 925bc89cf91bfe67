using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>Flights to a point and back, the close view of a victory, and effects over the picture.</summary>
public sealed partial class CameraManager
{
    private const float FurtherFromBoss = 1.4f;

    /// <summary>Flies somewhere, stays and comes back; with a negative stay it waits to be called.</summary>
    public void MoveToTarget(Vector3 pos, Vector3 rot, float stayTm, float goTm, float backTm, Action? endAction)
    {
        StopFollow = true;
        if (GameControl.Instance?.curPlayer is { } hero) hero.CtlPlayer = false;
        Tween.KillAll(Transform);
        Tween.Position(Transform, rot == default ? WithHero(pos) : pos, goTm);
        if (rot != default) Tween.Rotation(Transform, rot, goTm);
        if (stayTm < 0) return;
        Tool.RunDelayed(this, () =>
        {
            if (rot != default) Tween.Rotation(Transform, default, backTm);
            var back = Above(GameControl.Instance?.curPlayer?.Transform.Position ?? pos);
            Tween.Position(Transform, Limited(back), backTm).OnDone(() =>
            {
                StopFollow = false;
                if (GameControl.Instance?.curPlayer is { } user) user.CtlPlayer = true;
                endAction?.Invoke();
            });
        }, stayTm + goTm, false);
    }

    public void SetCameraNear() => StartRoutine(LookClosely());

    /// <summary>The boss, else the nearest before the hero, else he himself. Whoever is chosen outlives the others.</summary>
    public Transform? GetCameraLookTarget()
    {
        if (GameControl.Instance is not { curPlayer: { } hero } battle) return ObserveGoal;
        Enemy? chosen = null;
        var nearest = float.MaxValue;
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy is Crystal) continue;
            if (enemy.category == EnemyCategory.Boss)
            {
                chosen = enemy;
                break;
            }
            var to = enemy.Transform.Position - hero.Transform.Position;
            if (to.Length() >= nearest || Vector3.Dot(to, hero.Transform.Forward) <= 0) continue;
            (chosen, nearest) = (enemy, to.Length());
        }
        if (chosen == null) return hero.Transform;
        chosen.isLastEnemy = true;
        return chosen.Transform;
    }

    public void SetCameraEffect(CameraEffectConfig config, float speed, float duration)
    {
        // Over the screens too where they have a camera of their own.
        if (config.effectType != CameraEffectType.自定义效果 || (UISystem.Camera ?? mainCamera) is not { } eye) return;
        var effect = eye.Object.Add<ImageEffect>();
        effect.effect = config.effectSc;
        foreach (var value in config.effectValueSc) value.Apply(effect);
        Tool.RunDelayed(this, () => SceneObject.Destroy(effect), duration, false);
    }

    /// <summary>Whoever strikes the last blow from afar is seen too, while both fit into the picture.</summary>
    private Vector3 WithHero(Transform look) => look.Position + new Vector3(0, 0, TowardsHero(look.Position.Z, HalfView(look)) ?? 0);

    /// <summary>The place that the rig flies to, moved so that the hero is seen there too.</summary>
    private Vector3 WithHero(Vector3 place)
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return place;
        var distance = MathF.Abs(place.X - hero.Transform.Position.X);
        return TowardsHero(place.Z, HalfView(distance)) is not { } shift ? place : KeepHeight(place with { Z = place.Z + shift }, distance);
    }

    /// <summary>How far to move so that he is seen too; null where he is too far away.</summary>
    private static float? TowardsHero(float along, float half)
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return null;
        var (away, most) = (hero.Transform.Position.Z - along, half - LeastBesideHero);
        var shift = Math.Max(0, MathF.Abs(away) - most);
        return shift > most ? null : MathF.CopySign(shift, away);
    }

    private IEnumerator LookClosely()
    {
        (tempDistance, tempHeigh, tempWidth, tempSpeed) = (cameraProperty.distance, cameraProperty.height, cameraProperty.width, cameraProperty.speed);
        using var slow = GameSpeed.Hold(this, SpeedReason.SlowMotion, cameraProperty.timeScale);
        var look = GetCameraLookTarget();
        // He is large, and thrown up he would leave the picture.
        if (look?.Object.Get<Boss>() != null) tempDistance *= FurtherFromBoss;
        var nearest = tempDistance;
        // The last blow may throw him far.
        for (var end = Time.Now + cameraProperty.keepTm; Time.Now < end;)
        {
            if (look != null) LookAtBoth(look, nearest);
            yield return null;
        }
        followType = CameraFollowType.NormalFollw;
        UseOwn();
        AdjustCameraPos();
        ObserveGoal = GameControl.Instance?.curPlayer?.Transform;
    }

    /// <summary>The last foe and whoever beat him, who may be in the air or stand on a board above him.</summary>
    private void LookAtBoth(Transform look, float nearest)
    {
        if (mainCamera is not { } camera || GameControl.Instance?.curPlayer?.head is not { } head) return;
        var needed = (head.Position.Y + OverHeads - look.Position.Y + UnderFeet) / (SeenAbove(camera) + SeenBelow(camera));
        tempDistance = needed > originDistance * roomiestToBoss ? nearest : Math.Max(nearest, needed);
        SetFixedFollow(WithHero(look));
        // What is found as the ground below him may be that board.
        fixedFollowPos.Y = Math.Min(fixedFollowPos.Y, look.Position.Y - UnderFeet + SeenBelow(camera) * tempDistance);
    }
}
