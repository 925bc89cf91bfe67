using System.Numerics;

namespace Game.Screens;

/// <summary>The ring in which drawn heroes and cards appear. While it is closed, six leaves and a seal cover its light.</summary>
public sealed class SummonGate : Component
{
    private const float SealSeconds = 0.4f;
    private const float LeafSeconds = 0.35f;
    private const float SecondsBetweenLeaves = 0.05f;
    private const float GlowSeconds = 0.25f;
    private static readonly Color NightColor = new(0.03f, 0.04f, 0.15f);

    /// <summary>The light around the ring, which is visible even while the ring is closed.</summary>
    public Image halo;
    /// <summary>Colors the light within the ring, or puts it out.</summary>
    public Image tone;
    /// <summary>The bright center of the light, which also shines over the ring.</summary>
    public Image hint;
    /// <summary>A white flash.</summary>
    public Image flash;
    public Transform[] leaves = [];
    public Transform seal;

    private Color defaultHaloColor;

    public bool IsOpen { get; private set; }

    protected override void OnCreated() => defaultHaloColor = halo.color;

    /// <summary>Closes the ring at once.</summary>
    public void Close()
    {
        IsOpen = false;
        foreach (var part in (Transform[])[.. leaves, seal])
        {
            Tween.KillAll(part);
            part.LocalScale = Vector3.One;
            part.LocalAngles = Vector3.Zero;
        }
        foreach (var light in (Image[])[halo, tone, hint]) Tween.KillAll(light);
        halo.color = defaultHaloColor;
        tone.color = Color.White.WithAlpha(0);
        hint.color = Color.White.WithAlpha(0);
    }

    /// <summary>Makes the seal grow before the ring opens.</summary>
    public void SwellSeal(float seconds) => Tween.Scale(seal, 1.2f, seconds).Eased(Ease.InQuad).Unscaled();

    /// <summary>Opens the ring: the seal turns and shrinks, then the leaves draw back one after the other.</summary>
    public void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        Tween.LocalRotation(seal, new Vector3(0, 0, -180), SealSeconds, RotationMode.Added).Eased(Ease.InCubic).Unscaled();
        Tween.Scale(seal, 0, SealSeconds).Eased(Ease.InBack).Unscaled();
        for (var i = 0; i < leaves.Length; i++)
        {
            Tween.Scale(leaves[i], 0, LeafSeconds).Eased(Ease.InCubic).Delayed(SealSeconds / 2 + i * SecondsBetweenLeaves).Unscaled();
        }
    }

    public void OpenAtOnce()
    {
        IsOpen = true;
        foreach (var part in (Transform[])[.. leaves, seal])
        {
            Tween.KillAll(part);
            part.LocalScale = Vector3.Zero;
        }
    }

    /// <summary>Gives the light of the ring a color.</summary>
    public void Shine(Color color)
    {
        FadeTo(tone, color.WithAlpha(0.7f));
        FadeTo(hint, Color.Lerp(color, Color.White, 0.35f).WithAlpha(0.9f));
        FadeTo(halo, color.WithAlpha(0.9f));
    }

    /// <summary>Turns the light inside the ring off.</summary>
    public void Darken()
    {
        FadeTo(tone, NightColor.WithAlpha(0.94f));
        FadeTo(hint, hint.color.WithAlpha(0));
        FadeTo(halo, halo.color.WithAlpha(0.25f));
    }

    public void Flash()
    {
        Tween.KillAll(flash);
        Tween.KillAll(flash.Transform);
        flash.color = Color.White;
        flash.Transform.LocalScale = new Vector3(0.2f);
        Tween.Scale(flash.Transform, 3.2f, 0.45f).Eased(Ease.OutCubic).Unscaled();
        Tween.Fade(flash, 0, 0.45f).Eased(Ease.InQuad).Unscaled();
        // The whole ring pulses with the flash.
        Transform.LocalScale = new Vector3(1.07f);
        Tween.Scale(Transform, 1, 0.4f).Eased(Ease.OutCubic).Unscaled();
    }

    private static void FadeTo(Image light, Color targetColor)
    {
        if (light.color.A <= 0) light.color = targetColor.WithAlpha(0);
        Tween.KillAll(light);
        Tween.Tint(light, targetColor, GlowSeconds).Unscaled();
    }
}
