using System.Numerics;

namespace Game.Screens;

/// <summary>Shows steps as a row or a ring of lights. Newly lit ones appear one after the other.</summary>
public sealed class LightPoints : Component
{
    private const float AppearIntervalSeconds = 0.05f;
    private const float GrowSeconds = 0.3f;

    public bool isRing;
    /// <summary>The sockets of the lights.</summary>
    public SceneObject[] places = [];
    public Image[] lights = [];

    private (int Hero, int Lit) lastShown;

    /// <summary>
    /// <paramref name="first"/> is the number of points of all earlier ranks, <paramref name="end"/> that number including this rank.
    /// </summary>
    public void Show(int heroId, int litCount, int first, int end)
    {
        // After the last rank there are no further points: the row stays full.
        if (first >= end) first = end - places.Length;
        var isGrowing = lastShown.Hero == heroId && litCount > lastShown.Lit;
        var pointCount = end - first;
        for (var i = 0; i < places.Length; i++)
        {
            places[i].SetActive(i < pointCount);
            if (i < pointCount) PlacePoint((UIRect)places[i].Transform, i, pointCount);
            var point = first + i;
            var isLit = point < litCount;
            lights[i].Object.SetActive(isLit);
            if (!isLit || !isGrowing || point < lastShown.Lit) continue;
            var firstNewPoint = Math.Max(lastShown.Lit, first);
            Flash(lights[i], (point - firstNewPoint) * AppearIntervalSeconds);
        }
        lastShown = (heroId, litCount);
    }

    /// <summary>
    /// Places a light. In a row the size depends on their number, so that they always fill it; a ring begins at the top and runs clockwise.
    /// </summary>
    private void PlacePoint(UIRect point, int index, int count)
    {
        if (isRing)
        {
            var (sin, cos) = MathF.SinCos(index * MathF.Tau / count);
            point.AnchoredPosition = new Vector2(sin, cos) * Rect!.Width / 2;
            return;
        }
        var spacing = Rect!.Width / count;
        point.Size = new Vector2(MathF.Min(Rect.Height, spacing));
        point.AnchoredPosition = new Vector2((index + 0.5f) * spacing - Rect.Width / 2, 0);
    }

    private static void Flash(Image light, float delay)
    {
        Tween.KillAll(light.Transform);
        light.Transform.LocalScale = default;
        Tween.Scale(light.Transform, 1, GrowSeconds).Eased(Ease.OutBack).Delayed(delay).Unscaled();
    }
}
