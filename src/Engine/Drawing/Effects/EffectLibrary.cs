using System.Numerics;

namespace Engine;

/// <summary>All recipes, shapes and colors of effects, read from the texts in "Effects".</summary>
public sealed class EffectLibrary
{
    private static readonly string[] ElementToneNames = ["core", "pale", "main", "deep"];
    private static EffectLibrary? current;

    private readonly Dictionary<string, Vector4[]> palettes = [];
    private readonly List<Vector4> plainTones = [];

    /// <summary>The index of each shape on the picture "Effects/shapes".</summary>
    public Dictionary<string, int> Shapes { get; } = [];
    public Dictionary<string, int> Tones { get; } = [];
    public Dictionary<string, EffectRecipe> Recipes { get; } = [];

    /// <summary>The game's own effects, read at the first use.</summary>
    public static EffectLibrary Current => current ??= Open(Path.Combine(Content.Folder, "Effects"));

    internal static void Reset() => current = null;

    public static EffectLibrary Open(string folder)
    {
        var library = new EffectLibrary();
        if (!Directory.Exists(folder))
        {
            Log.Error($"there is no folder {folder} with effects");
            return library;
        }
        library.ReadShapes(Read(folder, "shapes"));
        library.ReadColors(Read(folder, "colours"));
        foreach (var file in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (name is not ("shapes" or "colours")) library.ReadRecipes(name, File.ReadAllText(file));
        }
        foreach (var recipe in library.Recipes.Values) library.Complete(recipe, []);
        return library;
    }

    /// <summary>The tones of an element, or of any color given as "#ffb52e".</summary>
    public Vector4[] Palette(string name)
    {
        if (!palettes.TryGetValue(name, out var palette))
        {
            if (!Color.TryParse(name, out var baseColor)) Log.Error($"no effect colour is named {name}");
            var mainTone = new Vector4(baseColor.R, baseColor.G, baseColor.B, 1);
            Vector4[] tones = [Vector4.One, Vector4.Lerp(mainTone, Vector4.One, 0.6f), mainTone, mainTone * new Vector4(0.5f, 0.45f, 0.6f, 1)];
            palette = [.. tones, .. plainTones];
            palettes[name] = palette;
        }
        return palette;
    }

    private static string Read(string folder, string name)
    {
        var file = Path.Combine(folder, name + ".txt");
        if (File.Exists(file)) return File.ReadAllText(file);
        Log.Error($"there is no Effects/{name}");
        return "";
    }

    private void ReadShapes(string text)
    {
        foreach (var name in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)) Shapes[name] = Shapes.Count;
    }

    private void ReadColors(string text)
    {
        foreach (var tone in ElementToneNames) Tones[tone] = Tones.Count;
        var elements = new List<(string Name, Vector4[] Tones)>();
        foreach (var (lineNumber, words) in EffectParser.Lines(text))
        {
            try
            {
                var tones = Array.ConvertAll(words[1..], EffectParser.Color);
                if (tones.Length == ElementToneNames.Length)
                {
                    elements.Add((words[0], tones));
                    continue;
                }
                if (tones.Length != 1) throw new FormatException($"it takes one tone or {ElementToneNames.Length}");
                Tones[words[0]] = Tones.Count;
                plainTones.Add(tones[0]);
            }
            catch (Exception error) when (error is FormatException or ArgumentException or OverflowException)
            {
                Log.Error($"Effects/colours({lineNumber}): {string.Join(' ', words)}: {error.Message}");
            }
        }
        foreach (var (name, tones) in elements) palettes[name] = [.. tones, .. plainTones];
    }

    private void ReadRecipes(string file, string text)
    {
        EffectRecipe? recipe = null;
        foreach (var (lineNumber, words) in EffectParser.Lines(text))
        {
            try
            {
                // Only the first line of a recipe isn't indented.
                if (words[0] != "")
                {
                    recipe = ReadRecipeHeader(words);
                    Recipes[words[0]] = recipe;
                    continue;
                }
                if (recipe == null) throw new FormatException("a layer stands before the first recipe");
                if (words[1] == "with")
                {
                    // "with NAME", or "with NAME after FRAMES".
                    var delay = words.Length > 4 ? EffectParser.Number(words[4]) : 0;
                    recipe.Includes.Add((words[2], delay, $"Effects/{file}({lineNumber})"));
                    continue;
                }
                recipe.Layers.Add(EffectLayer.Read(words[1..], this));
            }
            catch (Exception error) when (error is FormatException or KeyNotFoundException or ArgumentException or IndexOutOfRangeException)
            {
                Log.Error($"Effects/{file}({lineNumber}), {recipe?.Name}: {string.Join(' ', words).Trim()}: {error.Message}");
            }
        }
    }

    private EffectRecipe ReadRecipeHeader(string[] words)
    {
        var recipe = new EffectRecipe(words[0]);
        for (var i = 1; i + 1 < words.Length; i += 2)
        {
            var value = words[i + 1];
            switch (words[i])
            {
                case "pause": recipe.PauseFrames = (int)EffectParser.Number(value); break;
                case "shake": recipe.Shake = EffectParser.Number(value); break;
                case "flash": recipe.FlashFrames = (int)EffectParser.Number(value); break;
                case "ink": recipe.InkFrames = (int)EffectParser.Number(value); break;
                case "coat":
                    recipe.CoatTone = Tones[value];
                    // The only word with a second value.
                    i++;
                    recipe.CoatOpacity = EffectParser.Number(words[i + 1]);
                    break;
                case "halo": recipe.HaloTone = Tones[value]; break;
                case "colour": recipe.Color = value; break;
                default: throw new FormatException($"unknown word '{words[i]}'");
            }
        }
        return recipe;
    }

    /// <summary>
    /// Inserts the layers of the recipes that this one includes before its own. <paramref name="recipesInProgress"/> holds the recipes that
    /// are being completed, to detect recipes that include each other.
    /// </summary>
    private void Complete(EffectRecipe recipe, HashSet<EffectRecipe> recipesInProgress)
    {
        recipesInProgress.Add(recipe);
        var includes = recipe.Includes.ToArray();
        recipe.Includes.Clear();
        foreach (var (name, delay, line) in includes.Reverse())
        {
            if (!Recipes.TryGetValue(name, out var includedRecipe))
            {
                Log.Error($"{line}: the effect {recipe.Name} includes {name}, which doesn't exist");
                continue;
            }
            if (recipesInProgress.Contains(includedRecipe))
            {
                Log.Error($"{line}: the effect {recipe.Name} includes {name}, which includes it");
                continue;
            }
            Complete(includedRecipe, recipesInProgress);
            recipe.Layers.InsertRange(0, includedRecipe.Layers.Select(layer => layer.DelayedBy(delay)));
        }
        recipesInProgress.Remove(recipe);
        recipe.Loops = recipe.Layers.Any(layer => layer.Loop);
        recipe.HasTrail = recipe.Layers.Any(layer => layer.Kind == EffectKind.Trail);
        recipe.HasGround = recipe.Layers.Any(layer => layer.Kind == EffectKind.Mark || layer.Bounce >= 0);
        recipe.DurationFrames = recipe.Layers
            .Select(layer => layer.IsLasting ? EffectLayer.FadeOutFrames : layer.Wait + layer.SpawnFrames + layer.Life.Max)
            .DefaultIfEmpty(0).Max();
    }
}
