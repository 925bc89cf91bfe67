using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Ten lamps around the large door, one for each draw. The last one stands for the guaranteed card.</summary>
public sealed class PityLamps : Component
{
    private const float SecondsBetweenLamps = 0.13f;
    private const float AllLitSeconds = 0.6f;

    public Image[] lamps = [];

    private int litCount;

    /// <summary>
    /// Shows how many lamps are lit. Those of the last draws light up one after the other; after the last lamp they start again with the
    /// first.
    /// </summary>
    public void Show(int count, int draws)
    {
        draws = Math.Min(draws, lamps.Length);
        StopRoutine(nameof(LightUp));
        SetLitCount((count - draws + lamps.Length) % lamps.Length);
        if (draws > 0) StartRoutine(nameof(LightUp), draws);
    }

    private IEnumerator LightUp(int draws)
    {
        for (; draws > 0; draws--)
        {
            yield return Wait.Seconds(SecondsBetweenLamps);
            var lamp = lamps[litCount].Transform;
            SetLitCount(litCount + 1);
            Tween.KillAll(lamp);
            lamp.LocalScale = new Vector3(1.7f);
            Tween.Scale(lamp, 1, 0.4f).Eased(Ease.OutCubic).Unscaled();
            SoundManager.Play("summon.lamp" + Texts.Of(litCount));
            if (litCount < lamps.Length) continue;
            yield return Wait.Seconds(AllLitSeconds);
            SetLitCount(0);
        }
    }

    private void SetLitCount(int count)
    {
        litCount = count;
        // The last lamp always shows the guaranteed card, lit or not.
        for (var i = 0; i < lamps.Length - 1; i++) ImageUtil.SetSprite(lamps[i], i < litCount ? "gate_lamp" : "gate_lamp_off");
    }
}
