using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>Camera flights to a point and back, the close-up of a victory, and full-screen effects.</summary>
public sealed partial class CameraManager
{
    private const float BossDistanceFactor = 1.4f;

    /// <summary>Flies to a point, stays there and comes back. With a negative stayTm it doesn't come back by itself.</summary>
    public void MoveToTarget(Vector3 position, Vector3 rotation, float stayTm, float goTm, float backTm, Action? endAction)
    {
        StopFollow = true;
        if (GameControl.Instance?.curPlayer is { } hero) hero.CtlPlayer = false;
        Tween.KillAll(Transform);
        Tween.Position(Transform, rotation == default ? IncludeHero(position) : position, goTm);
        if (rotation != default) Tween.Rotation(Transform, rotation, goTm);
        if (stayTm < 0) return;
        Tool.RunDelayed(this, () =>
        {
            if (rotation != default) Tween.Rotation(Transform, default, backTm);
            var returnPosition = RigPositionFor(GameControl.Instance?.curPlayer?.Transform.Position ?? position);
            Tween.Position(Transform, ClampToStage(returnPosition), backTm).OnDone(() =>
            {
                StopFollow = false;
                if (GameControl.Instance?.curPlayer is { } user) user.CtlPlayer = true;
                endAction?.Invoke();
            });
        }, stayTm + goTm, isIgnoreTimeScale: false);
    }

    public void SetCameraNear() => StartRoutine(ShowCloseUp());

    /// <summary>Returns the boss, else the nearest monster ahead, else the hero. A chosen monster outlives the others after the victory.</summary>
    public Transform? GetCameraLookTarget()
    {
        if (GameControl.Instance is not { curPlayer: { } hero } battle) return ObserveGoal;
        Enemy? target = null;
        var minDistance = float.MaxValue;
        foreach (var enemy in battle.LevelEnemys)
        {
            if (enemy is Crystal) continue;
            if (enemy.category == EnemyCategory.Boss)
            {
                target = enemy;
                break;
            }
            var offset = enemy.Transform.Position - hero.Transform.Position;
            if (offset.Length() >= minDistance || Vector3.Dot(offset, hero.Transform.Forward) <= 0) continue;
            target = enemy;
            minDistance = offset.Length();
        }
        if (target == null) return hero.Transform;
        target.isLastEnemy = true;
        return target.Transform;
    }

    public void SetCameraEffect(CameraEffectConfig config, float speed, float duration)
    {
        // The UI camera, if there is one, so that the effect also covers the screens.
        if (config.effectType != CameraEffectType.自定义效果 || (UISystem.Camera ?? mainCamera) is not { } camera) return;
        var effect = camera.Object.Add<ImageEffect>();
        effect.effect = config.effectSc;
        foreach (var value in config.effectValueSc) value.Apply(effect);
        Tool.RunDelayed(this, () => SceneObject.Destroy(effect), duration, isIgnoreTimeScale: false);
    }

    /// <summary>The point to look at, shifted so that a hero who struck from afar is also in view, if both fit.</summary>
    private Vector3 IncludeHero(Transform target) => target.Position + new Vector3(0, 0, OffsetToHero(target.Position.Z, HalfView(target)) ?? 0);

    /// <summary>The target point of a flight, shifted so that the hero is in view there, if possible.</summary>
    private Vector3 IncludeHero(Vector3 position)
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return position;
        var distance = MathF.Abs(position.X - hero.Transform.Position.X);
        if (OffsetToHero(position.Z, HalfView(distance)) is not { } offset) return position;
        return KeepHeroInHeight(position with { Z = position.Z + offset }, distance);
    }

    /// <summary>How far to shift the view so that it includes the hero; null if he is too far away.</summary>
    private static float? OffsetToHero(float z, float halfView)
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return null;
        var distance = hero.Transform.Position.Z - z;
        var maxDistance = halfView - MinHeroMargin;
        var offset = Math.Max(0, MathF.Abs(distance) - maxDistance);
        return offset > maxDistance ? null : MathF.CopySign(offset, distance);
    }

    private IEnumerator ShowCloseUp()
    {
        tempDistance = cameraProperty.distance;
        tempHeigh = cameraProperty.height;
        tempWidth = cameraProperty.width;
        tempSpeed = cameraProperty.speed;
        using var slowMotion = GameSpeed.Hold(this, SpeedReason.SlowMotion, cameraProperty.timeScale);
        var target = GetCameraLookTarget();
        // A boss is large and would leave the picture when thrown into the air.
        if (target?.Object.Get<Boss>() != null) tempDistance *= BossDistanceFactor;
        var minDistance = tempDistance;
        // Follow the target each frame: the last hit may throw it far.
        var endTime = Time.Now + cameraProperty.keepTm;
        while (Time.Now < endTime)
        {
            if (target != null) FrameWithHero(target, minDistance);
            yield return null;
        }
        followType = CameraFollowType.NormalFollw;
        UseOriginalSettings();
        AdjustCameraPos();
        ObserveGoal = GameControl.Instance?.curPlayer?.Transform;
    }

    /// <summary>Frames the last enemy together with the hero, who may be in the air or on a platform above.</summary>
    private void FrameWithHero(Transform target, float minDistance)
    {
        if (mainCamera is not { } camera || GameControl.Instance?.curPlayer?.head is not { } head) return;
        var neededDistance = (head.Position.Y + HeadMargin - target.Position.Y + FeetMargin) / (VisibleAbove(camera) + VisibleBelow(camera));
        tempDistance = neededDistance > originDistance * maxZoomOutToBoss ? minDistance : Math.Max(minDistance, neededDistance);
        SetFixedFollow(IncludeHero(target));
        // The ground found below the enemy may be that platform.
        fixedFollowPos.Y = Math.Min(fixedFollowPos.Y, target.Position.Y - FeetMargin + VisibleBelow(camera) * tempDistance);
    }
}
