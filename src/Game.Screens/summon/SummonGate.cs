using System.Numerics;

namespace Game;

/// <summary>The ring in which everybody arrives. Closed, six leaves and a seal cover its light.</summary>
public sealed class SummonGate : Component
{
    private const float SealSeconds = 0.4f;
    private const float LeafSeconds = 0.35f;
    private const float LeavesApart = 0.05f;
    private const float GlowSeconds = 0.4f;

    /// <summary>Around the ring, while it is still closed.</summary>
    public Image halo;
    /// <summary>Shines through the gaps, and later over everything that lies behind the ring.</summary>
    public Image hint;
    /// <summary>A white blow of light.</summary>
    public Image flash;
    public Transform[] leaves = [];
    public Transform seal;

    private Color usualHalo;

    public bool IsOpen { get; private set; }

    protected override void OnCreated() => usualHalo = halo.color;

    /// <summary>At once.</summary>
    public void Close()
    {
        IsOpen = false;
        foreach (var part in (Transform[])[.. leaves, seal])
        {
            Tween.KillAll(part);
            (part.LocalScale, part.LocalAngles) = (Vector3.One, Vector3.Zero);
        }
        Tween.KillAll(hint);
        Tween.KillAll(halo);
        (hint.color, halo.color) = (Color.White.WithAlpha(0), usualHalo);
    }

    /// <summary>The seal swells: something is coming.</summary>
    public void Swell(float seconds) => Tween.Scale(seal, 1.2f, seconds).Eased(Ease.InQuad).Unscaled();

    /// <summary>The seal turns and shrinks away, then the leaves draw back into the ring one after the other.</summary>
    public void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        Tween.LocalRotation(seal, new Vector3(0, 0, -180), SealSeconds, TurnWay.Added).Eased(Ease.InCubic).Unscaled();
        Tween.Scale(seal, 0, SealSeconds).Eased(Ease.InBack).Unscaled();
        for (var i = 0; i < leaves.Length; i++)
        {
            Tween.Scale(leaves[i], 0, LeafSeconds).Eased(Ease.InCubic).Delayed(SealSeconds / 2 + i * LeavesApart).Unscaled();
        }
    }

    /// <summary>The light behind the ring takes a colour.</summary>
    public void Shine(Color colour, float strength)
    {
        if (hint.color.A <= 0) hint.color = colour.WithAlpha(0);
        Tween.Tint(hint, colour.WithAlpha(strength), GlowSeconds).Unscaled();
        Tween.Tint(halo, colour.WithAlpha(strength), GlowSeconds).Unscaled();
    }

    public void Flash()
    {
        Tween.KillAll(flash);
        Tween.KillAll(flash.Transform);
        (flash.color, flash.Transform.LocalScale) = (Color.White, new Vector3(0.2f));
        Tween.Scale(flash.Transform, 3.2f, 0.45f).Eased(Ease.OutCubic).Unscaled();
        Tween.Fade(flash, 0, 0.45f).Eased(Ease.InQuad).Unscaled();
    }
}
