using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Shows fireworks in the background, one after the other, with a sound now and then.</summary>
public sealed class Fireworks : Component
{
    private const float GrowSeconds = 0.5f;
    private const float FadeSeconds = 1.6f;
    private const float SmallScale = 0.2f;

    public Image[] rockets = [];

    protected override void OnEnabled()
    {
        foreach (var rocket in rockets) rocket.Object.Hide();
        StartRoutine(Launch());
        StartRoutine(Sound());
    }

    private IEnumerator Launch()
    {
        for (var next = 0; ; next = (next + 1) % rockets.Length)
        {
            var rocket = rockets[next];
            Tween.KillAll(rocket.Transform);
            Tween.KillAll(rocket);
            rocket.Object.Show();
            rocket.Transform.LocalScale = new Vector3(SmallScale);
            Fading.SetAlpha(rocket, 1);
            Tween.Scale(rocket.Transform, 1, GrowSeconds).Eased(Ease.OutCubic).Unscaled();
            Tween.Fade(rocket, 0, FadeSeconds).Delayed(GrowSeconds).Unscaled();
            yield return Wait.RealSeconds(Dice.Float(0.4f, 1.1f));
        }
    }

    private static IEnumerator Sound()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Dice.Float(4, 9));
            SoundManager.Play("fair.firework");
        }
    }
}
