using System.Numerics;
using Engine;

namespace Preview;

/// <summary>Puts what was asked for into the world, and a camera before it.</summary>
internal static class Show
{
    public static void Put(Options options)
    {
        if (options.Template != null && !PutScreen(options)) PutTemplate(options.Template);
        if (options.Place != null) PutPlace(options);
        if (options.Model != null) PutModel(options);
        if (options.Effect != null) PutEffect(options);
    }

    private static bool PutScreen(Options options)
    {
#if GAME
        return GameScreen.Open(options.Template!, options.Language);
#else
        return false;
#endif
    }

    private static void PutTemplate(string path)
    {
        if (Content.Template(path) is not { } template) return;
        // Screens without a canvas of their own stand on one that the game would give them.
        var parent = template.Transform is UIRect && template.Get<Canvas>() == null ? Canvas.Create("Preview").Transform : null;
        template.Copy(parent).Show();
    }

    private static void PutPlace(Options options)
    {
        if (Place.Load(options.Place!) is not { } place) return;
        if (options.Level >= place.Levels.Count)
        {
            Log.Error($"{place.Name} has {place.Levels.Count} levels");
            return;
        }
        var level = place.Levels[options.Level];
        DrawWorld.Air = level.Air;
        place.PutLevel(level);
        foreach (var stand in level.Parts) PutPart(place, stand);
        PutCamera(new Vector3(5.2f, 0.5f, options.X), new Vector3(0, 1.2f, options.X));
    }

    private static void PutPart(Place place, PlaceStand stand)
    {
        var obj = new SceneObject(stand.Piece);
        obj.Transform.Position = stand.Position;
        obj.Transform.Angles = new Vector3(0, stand.Yaw, 0);
        obj.SetActive(false);
        var part = obj.Add<PlacePart>();
        (part.place, part.part) = (place.Name, stand.Piece);
        obj.Show();
    }

    private static void PutModel(Options options)
    {
        if (Content.Model(options.Model!) is not { } model) return;
        var obj = new SceneObject("Model");
        // 90 looks into the camera, 0 along the lane.
        obj.Transform.Angles = new Vector3(0, options.Yaw, 0);
        if (options.Place != null) obj.Transform.Position = new Vector3(0, 0, options.X);
        var figure = obj.Add<Figure>();
        figure.model = model;
        // Skins borrow the hero's clips.
        var clips = model.Clips.Count > 0 ? model : Content.Model(options.Model!.Split('-')[0]);
        if (clips?.Clips.GetValueOrDefault(options.Clip) is JointClip clip) figure.Freeze(clip, options.At);
        else if (clips?.Clips.Count > 0) Log.Error($"{clips.Path} has no clip {options.Clip}, but {string.Join(", ", clips.Clips.Keys)}");
        if (options.Place != null) return;
        var (middle, radius) = figure.Bounds;
        // The ball is wide enough for every movement; the model itself fills half of it.
        PutCamera(new Vector3(radius * 1.3f, middle.Y, 0), middle with { X = 0, Z = 0 });
    }

    private static void PutEffect(Options options)
    {
        var obj = new SceneObject("Effect");
        obj.Transform.Position = new Vector3(0, options.Model != null ? 0 : 1.2f, options.Place != null ? options.X : 0);
        obj.Hide();
        var effect = obj.Add<Effect>();
        (effect.effect, effect.wearer) = (options.Effect!, World.First<Figure>());
        if (effect.Recipe == null) Log.Error($"there is no effect {effect.effect}");
        obj.Show();
        if (options.Place == null && options.Model == null) PutCamera(new Vector3(5.2f, 0.5f, 0), new Vector3(0, 1.2f, 0));
    }

    private static void PutCamera(Vector3 from, Vector3 to)
    {
        var obj = new SceneObject("Main Camera") { Tag = "MainCamera" };
        obj.Add<Camera>().fieldOfView = 34;
        obj.Transform.Position = from;
        obj.Transform.LookAt(to);
    }
}
