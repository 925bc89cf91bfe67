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
        else root.Position = Shot.LaneToWorld(shot.X, 0, 0);
        AddPlace();
        foreach (var part in shot.Parts) AddPart(part.Name, root, part.At, -part.Turn, part.Size, part.Phase);
        foreach (var actor in shot.Actors) AddActor(actor);
        foreach (var effect in shot.Effects) AddEffect(effect);
        camera = AddCamera(shot.Camera ?? FitActor());
    }

    public static Screenshot Take(Shot shot, GameWindow window)
    {
        foreach (var oldObject in World.ActiveScene.Roots.ToArray()) oldObject.Destroy();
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
        const float greyLevel = 0.502f;
        var onBlack = window.Capture();
        camera.background = new Color(greyLevel, greyLevel, greyLevel);
        var onGrey = window.Capture();
        var pixels = new byte[onBlack.Width * onBlack.Height * 4];
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // Screenshots count lines from below.
            var pixel = i / 4;
            var x = pixel % onBlack.Width;
            var y = onBlack.Height - 1 - pixel / onBlack.Width;
            Color onBlackColor = onBlack.At(x, y), onGreyColor = onGrey.At(x, y);
            // Glow only adds light. Where it saturates to white, use the darkest color channel.
            var transparency = MathF.Max(onGreyColor.R - onBlackColor.R, MathF.Max(onGreyColor.G - onBlackColor.G, onGreyColor.B - onBlackColor.B));
            var alpha = 1 - Math.Clamp(transparency / greyLevel, 0, 1);
            if (alpha == 0) continue;
            pixels[i] = ToByte(onBlackColor.R / alpha);
            pixels[i + 1] = ToByte(onBlackColor.G / alpha);
            pixels[i + 2] = ToByte(onBlackColor.B / alpha);
            pixels[i + 3] = ToByte(alpha);
        }
        return new Screenshot(pixels, onBlack.Width, onBlack.Height);

        static byte ToByte(float value) => (byte)(MathF.Min(value, 1) * 255 + 0.5f);
    }

    private void AddPlace()
    {
        DrawWorld.Atmosphere = Atmosphere.Studio;
        if (shot.Place == null || shot.Level is not { } levelIndex || Place.Load(shot.Place) is not { } place) return;
        if (levelIndex >= place.Levels.Count)
        {
            Log.Error($"{place.Name} has {place.Levels.Count} levels");
            return;
        }
        var level = place.Levels[levelIndex];
        DrawWorld.Atmosphere = level.Atmosphere;
        place.CreateLevel(level);
        if (!shot.Route) return;
        foreach (var levelPart in level.Parts) AddPart(levelPart.Piece, null, levelPart.Position, levelPart.Yaw, levelPart.Size);
    }

    private void AddPart(string name, Transform? parent, Vector3 position, float yaw, float size, float phase = 0)
    {
        var obj = new SceneObject(name, parent);
        obj.Hide();
        obj.Transform.LocalPosition = position;
        obj.Transform.LocalAngles = new Vector3(0, yaw, 0);
        obj.Transform.LocalScale = new Vector3(size);
        var part = obj.Add<PlacePart>();
        part.part = name;
        part.phase = phase;
        if (shot.Place != null) part.place = shot.Place;
        obj.Show();
    }

    private void AddActor(Shot.Actor actor)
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

    private void AddEffect(Shot.Effect shotEffect)
    {
        var obj = new SceneObject(shotEffect.Kind, root);
        obj.Hide();
        obj.Transform.LocalPosition = shotEffect.At;
        var (sin, cos) = MathF.SinCos(shotEffect.Turn * EulerAngles.DegToRad);
        var side = shotEffect.Left ? -1 : 1;
        obj.Transform.LocalRotation = EulerAngles.RotationToward(Shot.LaneToWorld(cos * side, sin, 0), Shot.LaneToWorld(-sin * side, cos, 0));
        var effect = obj.Add<Effect>();
        effect.effect = shotEffect.Kind;
        effect.colour = shotEffect.Colour;
        effect.size = shotEffect.Size;
        effect.seed = shotEffect.Seed;
        if (effect.Recipe == null) Log.Error($"there is no effect {effect.effect}");
        if (shotEffect.To is { } end)
        {
            effect.target = new SceneObject("End", root);
            effect.target.Transform.LocalPosition = end;
        }
        if (shotEffect.Actor < actors.Count) effect.tintedFigure = actors[shotEffect.Actor.Value].Figure;
        obj.Show();
        if (shotEffect.Joint == null || effect.tintedFigure == null) effect.Simulate(shotEffect.Frame * Time.FrameStep);
        else SimulateTrail(effect, actors[shotEffect.Actor!.Value], shotEffect.Joint, shotEffect.Frame);
    }

    /// <summary>Plays the actor's last frames, so that the trail has a path.</summary>
    private static void SimulateTrail(Effect effect, (Figure Figure, JointClip? Clip, float Seconds) actor, string joint, float frames)
    {
        for (var framesLeft = frames; framesLeft >= 0; framesLeft--)
        {
            if (actor.Clip != null) actor.Figure.Freeze(actor.Clip, MathF.Max(0, actor.Seconds - framesLeft * Time.FrameStep));
            effect.Transform.Position = JointPosition(actor.Figure, joint);
            effect.Simulate(framesLeft == frames ? 0 : Time.FrameStep);
        }
    }

    private static Vector3 JointPosition(Figure figure, string joint)
    {
        var jointIndex = figure.model!.Skeleton?.Find(joint) ?? -1;
        if (jointIndex >= 0) return figure.JointToWorld(jointIndex).Translation;
        Log.Error($"{figure.model.Path} has no joint {joint}");
        return figure.Transform.Position;
    }

    private Shot.View FitActor()
    {
        if (shot.Place != null || actors.Count == 0) return new Shot.View();
        // The bounding sphere covers all movements; the model itself fills half of it.
        var (center, radius) = actors[0].Figure.Bounds;
        return new Shot.View { At = Shot.LaneToWorld(0, center.Y, radius * 1.3f), To = Shot.LaneToWorld(0, center.Y, 0) };
    }

    private Camera AddCamera(Shot.View view)
    {
        // Screens are drawn by the camera with this name.
        var obj = new SceneObject(shot.Clear ? "UICamera" : "Main Camera", root) { Tag = "MainCamera" };
        var shotCamera = obj.Add<Camera>();
        shotCamera.fieldOfView = view.Angle;
        shotCamera.orthographic = view.Flat > 0;
        shotCamera.orthographicSize = view.Flat / 2;
        if (shot.Clear) shotCamera.clear = CameraClear.Color;
        var origin = view.On != null && actors.Count > 0 ? root.InverseTransformPoint(JointPosition(actors[0].Figure, view.On)) : default;
        obj.Transform.LocalPosition = origin + view.At;
        var (sin, cos) = MathF.SinCos(view.Tilt * EulerAngles.DegToRad);
        obj.Transform.LocalRotation = EulerAngles.RotationToward(view.To - view.At, Shot.LaneToWorld(-sin, cos, 0));
        return shotCamera;
    }
}
