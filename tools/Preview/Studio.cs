using System.Numerics;
using Engine.Desktop;

namespace Preview;

/// <summary>Places a shot in the world with a camera, and takes the picture.</summary>
internal sealed class Studio
{
    private readonly Shot shot;
    private readonly Transform root;
    private readonly List<(Figure Figure, JointClip? Clip, float Seconds)> actors = [];
    private readonly Camera camera;

    private Studio(Shot shot)
    {
        this.shot = shot;
        // Only screens have a transparent background. They are viewed along +z, so the lane is rotated to match.
        root = new SceneObject("Shot", isRect: shot.Clear).Transform;
        if (shot.Clear) root.Angles = new Vector3(0, 90, 0);
        else root.Position = Shot.Lane(shot.X, 0, 0);
        PutPlace();
        foreach (var part in shot.Parts) PutPart(part.Name, root, part.At, -part.Turn, part.Size, part.Phase);
        foreach (var actor in shot.Actors) PutActor(actor);
        foreach (var effect in shot.Effects) PutEffect(effect);
        camera = PutCamera(shot.Camera ?? Fitting());
    }

    public static Screenshot Take(Shot shot, GameWindow window)
    {
        foreach (var old in World.ActiveScene.Roots.ToArray()) old.Destroy();
        // Everything was created at its final age.
        Time.Scale = 0;
        if ((Display.Width, Display.Height) != (shot.Size[0], shot.Size[1])) window.Resize(shot.Size[0], shot.Size[1]);
        var studio = new Studio(shot);
        World.Step();
        window.DrawComplete();
        return shot.Clear ? studio.TakeClear(window) : window.Capture();
    }

    /// <summary>Computes the transparency by comparing pictures on two backgrounds.</summary>
    private Screenshot TakeClear(GameWindow window)
    {
        const float grey = 0.502f;
        var onBlack = window.Capture();
        camera.background = new Color(grey, grey, grey);
        var onGrey = window.Capture();
        var pixels = new byte[onBlack.Width * onBlack.Height * 4];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var (x, y) = (i / 4 % onBlack.Width, onBlack.Height - 1 - i / 4 / onBlack.Width);
            var (seen, other) = (onBlack.At(x, y), onGrey.At(x, y));
            // Glow only adds light. Where it saturates to white, use the darkest colour channel.
            var shining = MathF.Max(other.R - seen.R, MathF.Max(other.G - seen.G, other.B - seen.B));
            var alpha = 1 - Math.Clamp(shining / grey, 0, 1);
            if (alpha == 0) continue;
            (pixels[i], pixels[i + 1], pixels[i + 2]) = (Byte(seen.R / alpha), Byte(seen.G / alpha), Byte(seen.B / alpha));
            pixels[i + 3] = Byte(alpha);
        }
        return new Screenshot(pixels, onBlack.Width, onBlack.Height);

        static byte Byte(float share) => (byte)(MathF.Min(share, 1) * 255 + 0.5f);
    }

    private void PutPlace()
    {
        DrawWorld.Atmosphere = Atmosphere.Studio;
        if (shot.Place == null || shot.Level is not { } number || Place.Load(shot.Place) is not { } place) return;
        if (number >= place.Levels.Count)
        {
            Log.Error($"{place.Name} has {place.Levels.Count} levels");
            return;
        }
        var level = place.Levels[number];
        DrawWorld.Atmosphere = level.Atmosphere;
        place.PutLevel(level);
        if (!shot.Route) return;
        foreach (var stand in level.Parts) PutPart(stand.Piece, null, stand.Position, stand.Yaw, stand.Size);
    }

    private void PutPart(string name, Transform? parent, Vector3 at, float yaw, float size, float phase = 0)
    {
        var obj = new SceneObject(name, parent);
        obj.Hide();
        obj.Transform.LocalPosition = at;
        obj.Transform.LocalAngles = new Vector3(0, yaw, 0);
        obj.Transform.LocalScale = new Vector3(size);
        var part = obj.Add<PlacePart>();
        part.part = name;
        part.phase = phase;
        if (shot.Place != null) part.place = shot.Place;
        obj.Show();
    }

    private void PutActor(Shot.Actor actor)
    {
        if (Content.Model(actor.Model) is not { } model) return;
        var obj = new SceneObject(actor.Model, root);
        obj.Transform.LocalPosition = actor.At;
        obj.Transform.LocalAngles = new Vector3(0, 90 - actor.Yaw, 0);
        obj.Transform.LocalScale = new Vector3(actor.Mirror ? -actor.Size : actor.Size, actor.Size, actor.Size);
        obj.Add<BlobShadow>().radius *= actor.Size;
        var figure = obj.Add<Figure>();
        figure.model = model;
        figure.matte = actor.Matte;
        figure.outline = shot.Outline;
        // Skins share the hero's clips.
        var clips = model.Clips.Count > 0 ? model : Content.Model(actor.Model.Split('-')[0]);
        var clip = clips?.Clips.GetValueOrDefault(actor.Clip) as JointClip;
        if (clip != null) figure.Freeze(clip, actor.Frame * Time.FrameStep);
        else if (clips?.Clips.Count > 0) Log.Error($"{clips.Path} has no clip {actor.Clip}, but {string.Join(", ", clips.Clips.Keys)}");
        actors.Add((figure, clip, actor.Frame * Time.FrameStep));
    }

    private void PutEffect(Shot.Effect wanted)
    {
        var obj = new SceneObject(wanted.Kind, root);
        obj.Hide();
        obj.Transform.LocalPosition = wanted.At;
        var (sin, cos) = MathF.SinCos(wanted.Turn * EulerAngles.DegToRad);
        var left = wanted.Left ? -1 : 1;
        obj.Transform.LocalRotation = EulerAngles.Look(Shot.Lane(cos * left, sin, 0), Shot.Lane(-sin * left, cos, 0));
        var effect = obj.Add<Effect>();
        effect.effect = wanted.Kind;
        effect.colour = wanted.Colour;
        effect.size = wanted.Size;
        effect.seed = wanted.Seed;
        if (effect.Recipe == null) Log.Error($"there is no effect {effect.effect}");
        if (wanted.To is { } end)
        {
            effect.target = new SceneObject("End", root);
            effect.target.Transform.LocalPosition = end;
        }
        if (wanted.Actor < actors.Count) effect.tintedFigure = actors[wanted.Actor.Value].Figure;
        obj.Show();
        if (wanted.Joint == null || effect.tintedFigure == null) effect.Simulate(wanted.Frame * Time.FrameStep);
        else Follow(effect, actors[wanted.Actor!.Value], wanted.Joint, wanted.Frame);
    }

    /// <summary>Plays the actor's last frames, so that the trail has a path.</summary>
    private static void Follow(Effect effect, (Figure Figure, JointClip? Clip, float Seconds) actor, string joint, float frames)
    {
        for (var left = frames; left >= 0; left--)
        {
            if (actor.Clip != null) actor.Figure.Freeze(actor.Clip, MathF.Max(0, actor.Seconds - left * Time.FrameStep));
            effect.Transform.Position = PlaceOf(actor.Figure, joint);
            effect.Simulate(left == frames ? 0 : Time.FrameStep);
        }
    }

    private static Vector3 PlaceOf(Figure figure, string joint)
    {
        var number = figure.model!.Skeleton?.Find(joint) ?? -1;
        if (number >= 0) return figure.JointToWorld(number).Translation;
        Log.Error($"{figure.model.Path} has no joint {joint}");
        return figure.Transform.Position;
    }

    private Shot.View Fitting()
    {
        if (shot.Place != null || actors.Count == 0) return new Shot.View();
        // The bounding sphere covers all movements; the model itself fills half of it.
        var (middle, radius) = actors[0].Figure.Bounds;
        return new Shot.View { At = Shot.Lane(0, middle.Y, radius * 1.3f), To = Shot.Lane(0, middle.Y, 0) };
    }

    private Camera PutCamera(Shot.View view)
    {
        // Screens are drawn by the camera with this name.
        var obj = new SceneObject(shot.Clear ? "UICamera" : "Main Camera", root) { Tag = "MainCamera" };
        var seen = obj.Add<Camera>();
        seen.fieldOfView = view.Angle;
        seen.orthographic = view.Flat > 0;
        seen.orthographicSize = view.Flat / 2;
        if (shot.Clear) seen.clear = CameraClear.Color;
        var from = view.On != null && actors.Count > 0 ? root.InverseTransformPoint(PlaceOf(actors[0].Figure, view.On)) : default;
        obj.Transform.LocalPosition = from + view.At;
        var (sin, cos) = MathF.SinCos(view.Tilt * EulerAngles.DegToRad);
        obj.Transform.LocalRotation = EulerAngles.Look(view.To - view.At, Shot.Lane(-sin, cos, 0));
        return seen;
    }
}
