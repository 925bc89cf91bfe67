using System.Numerics;

namespace Game.Screens;

/// <summary>Shows steps as a row or a ring of lights. Newly lit ones appear one after the other.</summary>
public sealed class LightPoints : Component
{
    private const float SecondsApart = 0.05f;
    private const float GrowSeconds = 0.3f;

    public bool isRing;
    public SceneObject[] places = [];
    public Image[] lights = [];

    private (int Hero, int Lit) shown;

    /// <summary>
    /// <paramref name="from"/> is the number of points of all earlier ranks, <paramref name="to"/> that number including this rank.
    /// </summary>
    public void Show(int heroId, int lit, int from, int to)
    {
        // After the last rank there are no further points: the row stays full.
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

    /// <summary>
    /// Places a light. In a row the size depends on their number, so that they always fill it; a ring begins at the top and runs clockwise.
    /// </summary>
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
