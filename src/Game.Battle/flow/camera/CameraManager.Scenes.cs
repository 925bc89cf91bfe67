using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>Camera flights to a point and back, the close-up of a victory, and full-screen effects.</summary>
public sealed partial class CameraManager
{
    private const float FurtherFromBoss = 1.4f;

    /// <summary>Flies to a point, stays there and comes back. With a negative stayTm it doesn't come back by itself.</summary>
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
            Tween.Position(Transform, ClampToStage(back), backTm).OnDone(() =>
            {
                StopFollow = false;
                if (GameControl.Instance?.curPlayer is { } user) user.CtlPlayer = true;
                endAction?.Invoke();
            });
        }, stayTm + goTm, false);
    }

    public void SetCameraNear() => StartRoutine(LookClosely());

    /// <summary>Returns the boss, else the nearest monster ahead, else the hero. A chosen monster outlives the others after the victory.</summary>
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
            chosen = enemy;
            nearest = to.Length();
        }
        if (chosen == null) return hero.Transform;
        chosen.isLastEnemy = true;
        return chosen.Transform;
    }

    public void SetCameraEffect(CameraEffectConfig config, float speed, float duration)
    {
        // The UI camera, if there is one, so that the effect also covers the screens.
        if (config.effectType != CameraEffectType.自定义效果 || (UISystem.Camera ?? mainCamera) is not { } eye) return;
        var effect = eye.Object.Add<ImageEffect>();
        effect.effect = config.effectSc;
        foreach (var value in config.effectValueSc) value.Apply(effect);
        Tool.RunDelayed(this, () => SceneObject.Destroy(effect), duration, false);
    }

    /// <summary>The point to look at, shifted so that a hero who struck from afar is also in view, if both fit.</summary>
    private Vector3 WithHero(Transform look) => look.Position + new Vector3(0, 0, TowardsHero(look.Position.Z, HalfView(look)) ?? 0);

    /// <summary>The target point of a flight, shifted so that the hero is in view there, if possible.</summary>
    private Vector3 WithHero(Vector3 place)
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return place;
        var distance = MathF.Abs(place.X - hero.Transform.Position.X);
        return TowardsHero(place.Z, HalfView(distance)) is not { } shift ? place : KeepHeroInHeight(place with { Z = place.Z + shift }, distance);
    }

    /// <summary>How far to shift the view so that it includes the hero; null if he is too far away.</summary>
    private static float? TowardsHero(float along, float half)
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return null;
        var (away, most) = (hero.Transform.Position.Z - along, half - MinHeroMargin);
        var shift = Math.Max(0, MathF.Abs(away) - most);
        return shift > most ? null : MathF.CopySign(shift, away);
    }

    private IEnumerator LookClosely()
    {
        tempDistance = cameraProperty.distance;
        tempHeigh = cameraProperty.height;
        tempWidth = cameraProperty.width;
        tempSpeed = cameraProperty.speed;
        using var slow = GameSpeed.Hold(this, SpeedReason.SlowMotion, cameraProperty.timeScale);
        var look = GetCameraLookTarget();
        // A boss is large and would leave the picture when thrown into the air.
        if (look?.Object.Get<Boss>() != null) tempDistance *= FurtherFromBoss;
        var nearest = tempDistance;
        // Follow the target each frame: the last hit may throw it far.
        for (var end = Time.Now + cameraProperty.keepTm; Time.Now < end;)
        {
            if (look != null) LookAtBoth(look, nearest);
            yield return null;
        }
        followType = CameraFollowType.NormalFollw;
        UseOriginalSettings();
        AdjustCameraPos();
        ObserveGoal = GameControl.Instance?.curPlayer?.Transform;
    }

    /// <summary>Frames the last enemy together with the hero, who may be in the air or on a platform above.</summary>
    private void LookAtBoth(Transform look, float nearest)
    {
        if (mainCamera is not { } camera || GameControl.Instance?.curPlayer?.head is not { } head) return;
        var needed = (head.Position.Y + OverHeads - look.Position.Y + UnderFeet) / (SeenAbove(camera) + SeenBelow(camera));
        tempDistance = needed > originDistance * maxZoomOutToBoss ? nearest : Math.Max(nearest, needed);
        SetFixedFollow(WithHero(look));
        // The ground found below the enemy may be that platform.
        fixedFollowPos.Y = Math.Min(fixedFollowPos.Y, look.Position.Y - UnderFeet + SeenBelow(camera) * tempDistance);
    }
}
