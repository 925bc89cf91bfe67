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
        StartRoutine(LaunchRockets());
        StartRoutine(PlaySounds());
    }

    private IEnumerator LaunchRockets()
    {
        for (var rocketIndex = 0; ; rocketIndex = (rocketIndex + 1) % rockets.Length)
        {
            var rocket = rockets[rocketIndex];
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

    private static IEnumerator PlaySounds()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Dice.Float(4, 9));
            SoundManager.Play("fair.firework");
        }
    }
}
