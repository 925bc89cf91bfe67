using System.Numerics;
using Engine;

namespace Bench;

/// <summary>Computes the quads of 120 effects of all kinds, as in a picture with many simultaneous hits.</summary>
public static class Effects
{
    public static double Quads()
    {
        World.Reset(new WorldServices { ContentFolder = Folders.FindContent() });
        var book = EffectLibrary.Current;
        var recipes = book.Recipes.Values.Where(recipe => !recipe.HasTrail).ToArray();
        var playing = new PlayingEffect[120];
        for (var i = 0; i < playing.Length; i++)
        {
            var recipe = recipes[i * 7 % recipes.Length];
            playing[i] = new PlayingEffect(recipe, book.Palette(recipe.Colour)) { Age = recipe.Time * 0.4f, Seed = i + 1, To = Vector3.UnitX * 4 };
        }
        var quads = new EffectQuads();
        var time = Measure.Time(50, () =>
        {
            quads.Begin(new Vector3(0, 1, 9), -Vector3.UnitZ, Vector3.UnitY);
            foreach (var effect in playing) quads.Add(effect);
        });
        if (quads.Count < playing.Length) throw new InvalidOperationException("hardly anything is seen");
        return time;
    }
}
