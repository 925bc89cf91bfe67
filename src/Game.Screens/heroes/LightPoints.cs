using System.Numerics;

namespace Game.Screens;

/// <summary>Steps as a row of lights, or as a ring. Those that were lit just now come one after the other.</summary>
public sealed class LightPoints : Component
{
    private const float SecondsApart = 0.05f;
    private const float GrowSeconds = 0.3f;

    public bool isRing;
    public SceneObject[] places = [];
    public Image[] lights = [];

    private (int Hero, int Lit) shown;

    /// <summary><paramref name="from"/> are the points of earlier ranks, <paramref name="to"/> those of this one with them.</summary>
    public void Show(int heroId, int lit, int from, int to)
    {
        // Behind the last rank there is nothing to light: the row stays full.
        if (from >= to) from = to - places.Length;
        var isGrowing = shown.Hero == heroId && lit > shown.Lit;
        for (var i = 0; i < places.Length; i++)
        {
            places[i].SetActive(i < to - from);
            if (i < to - from) Place((UIRect)places[i].Transform, i, to - from);
            var isLit = from + i < lit;
            lights[i].Object.SetActive(isLit);
            if (isLit && isGrowing && from + i >= shown.Lit) Flash(lights[i], (from + i - Math.Max(shown.Lit, from)) * SecondsApart);
        }
        shown = (heroId, lit);
    }

    /// <summary>Few are large, many small: together they always fill the row. A ring begins at the top and runs clockwise.</summary>
    private void Place(UIRect place, int at, int count)
    {
        if (isRing)
        {
            var (sin, cos) = MathF.SinCos(at * MathF.Tau / count);
            place.AnchoredPosition = new Vector2(sin, cos) * Rect!.Width / 2;
            return;
        }
        var step = Rect!.Width / count;
        place.Size = new Vector2(MathF.Min(Rect.Height, step));
        place.AnchoredPosition = new Vector2((at + 0.5f) * step - Rect.Width / 2, 0);
    }

    private static void Flash(Image light, float delay)
    {
        Tween.KillAll(light.Transform);
        light.Transform.LocalScale = default;
        Tween.Scale(light.Transform, 1, GrowSeconds).Eased(Ease.OutBack).Delayed(delay).Unscaled();
    }
}
