using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Computes the quads of 120 effects of all kinds, as in a picture with many simultaneous hits.</summary>
public static class Effects
{
    public static double MeasureQuads()
    {
        World.Reset(new WorldServices { ContentFolder = Folders.FindContent() });
        var library = EffectLibrary.Current;
        var recipes = library.Recipes.Values.Where(recipe => !recipe.HasTrail).ToArray();
        var effects = new PlayingEffect[120];
        for (var i = 0; i < effects.Length; i++)
        {
            var recipe = recipes[i * 7 % recipes.Length];
            effects[i] = new PlayingEffect(recipe, library.Palette(recipe.Color))
            {
                Age = recipe.DurationFrames * 0.4f, Seed = i + 1, TargetPosition = Vector3.UnitX * 4,
            };
        }
        var quads = new EffectQuads();
        var time = Measure.Time(50, () =>
        {
            quads.Begin(new Vector3(0, 1, 9), -Vector3.UnitZ, Vector3.UnitY);
            foreach (var effect in effects) quads.Add(effect);
        });
        if (quads.Count < effects.Length) throw new InvalidOperationException("hardly anything is seen");
        return time;
    }
}
