namespace Game.Data;

/// <summary>Animations of screens.</summary>
public static partial class DataManagerExternal
{
    /// <summary>Plays the steps one after another, even while the battle is paused, and then calls back.</summary>
    public static void ShowAnim(Transform tf, MyAnim[] myAnims, Action? callBack)
    {
        var sequence = Tween.Sequence(tf);
        foreach (var step in myAnims)
        {
            if (CreateTween(tf, step) is not { } tween) continue;
            tween.Delayed(step.delay);
            if (step is { ease: Ease.Custom, curve: { } curve }) tween.Eased(curve);
            else tween.Eased(step.ease);
            sequence.Then(tween);
        }
        sequence.Unscaled().OnDone(() => callBack?.Invoke());
    }

    private static Tween? CreateTween(Transform tf, MyAnim step)
    {
        switch (step.type)
        {
            case AnimType.LocalMove:
                if (step.isSetStartValue) tf.LocalPosition = step.startValue;
                return Tween.LocalPosition(tf, step.endValue, step.animTime);
            case AnimType.Scale:
                if (step.isSetStartValue) tf.LocalScale = step.startValue;
                return Tween.Scale(tf, step.endValue, step.animTime);
            case AnimType.LocalRotation:
                if (step.isSetStartValue) tf.LocalAngles = step.startValue;
                return Tween.LocalRotation(tf, step.endValue, step.animTime, RotationMode.Added);
            case AnimType.Faded when Fading.PartOf(tf.Object) is { } part:
                if (step.isSetStartValue) Fading.SetAlpha(part, step.startFaded);
                return Tween.Fade(part, step.endFaded, step.animTime);
            default:
                return null;
        }
    }
}
