using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

/// <summary>The passes of a frame: sun depth, sky, stage, outlines, actors, effects, bloom, grade.</summary>
public sealed unsafe class Painter
{
    private const int SunMap = 2048;
    private const float OutlineWidth = 0.0011f;  // of the distance to the camera
    private const float ClipStep = 1000f / 17f / 30f;  // raylib samples clips every 17 ms

    /// <summary>Colours of the air and the light; a stage picks one by name.</summary>
    private sealed record Light(Vector3 Sun, Vector3 SunTint, Vector3 Shade, Vector3 Haze, Vector3 Top, Vector3 Rim, Vector2 HazeRange, float Lamps, Vector3 Stage,
        int Sky = 0, Vector3 Accent = default);

    private static readonly Dictionary<string, Light> lights = new()
    {
        ["studio"] = new(new(0.45f, 0.75f, 0.62f), new(1.06f, 1.03f, 0.98f), new(0.42f, 0.44f, 0.62f), new(0.62f, 0.70f, 0.80f), new(0.25f, 0.34f, 0.50f), new(0.95f, 0.98f, 1f), new(60, 120), 0, Vector3.One),
        ["sheet"] = new(new(0.45f, 0.75f, 0.62f), new(1.06f, 1.03f, 0.98f), new(0.42f, 0.44f, 0.62f), new(0.45f, 0.53f, 0.66f), new(0.25f, 0.32f, 0.46f), new(0.95f, 0.98f, 1f), new(60, 120), 0, Vector3.One),
        ["evening"] = new(new(-0.62f, 0.52f, 0.48f), new(1.14f, 1.00f, 0.82f), new(0.38f, 0.40f, 0.62f), new(0.98f, 0.72f, 0.56f), new(0.20f, 0.34f, 0.62f), new(1f, 0.90f, 0.72f), new(6f, 26), 0.30f, new(0.62f, 0.62f, 0.86f)),
        ["day"] = new(new(-0.45f, 0.78f, 0.52f), new(1.10f, 1.06f, 0.96f), new(0.40f, 0.47f, 0.66f), new(0.76f, 0.87f, 0.95f), new(0.16f, 0.44f, 0.80f), new(1f, 1f, 0.95f), new(6f, 32), 0, new(0.84f, 0.90f, 1.0f)),
        ["night"] = new(new(0.50f, 0.66f, 0.45f), new(0.80f, 0.92f, 1.15f), new(0.26f, 0.28f, 0.50f), new(0.24f, 0.33f, 0.55f), new(0.03f, 0.05f, 0.16f), new(0.62f, 0.86f, 1f), new(6f, 30), 0.42f, new(0.46f, 0.50f, 0.74f)),
    };

    private readonly string models;
    private readonly Dictionary<string, (Model Model, IntPtr Clips, int Count)> loaded = [];
    private readonly Dictionary<string, Place> places = [];
    private readonly Shader actor, actorDepth, stage, stageDepth, sky, bright, final;
    private readonly Effects effects;
    private readonly RenderTexture2D sunDepth = LoadRenderTexture(SunMap, SunMap);

    public Painter(string models, string shaders)
    {
        this.models = models;
        string light = File.ReadAllText(Path.Combine(shaders, "light.glsl"));
        Shader Load(string vertex, string pixel)
        {
            string Text(string n) => File.ReadAllText(Path.Combine(shaders, n)).Replace("#include light", light);
            var s = LoadShaderFromMemory(Text(vertex), Text(pixel));
            s.Locs[(int)ShaderLocationIndex.BoneMatrices] = GetShaderLocation(s, "boneMatrices");
            return s;
        }
        actor = Load("actor.vs", "actor.fs");
        actorDepth = Load("actor.vs", "depth.fs");
        stage = Load("stage.vs", "stage.fs");
        stageDepth = Load("stage.vs", "depth.fs");
        sky = Load("flat.vs", "sky.fs");
        bright = Load("flat.vs", "bright.fs");
        final = Load("flat.vs", "final.fs");
        effects = new Effects(Path.Combine(shaders, "../../../content/Effects"), Load("effect.vs", "effect.fs"));
        SetTextureFilter(sunDepth.Texture, TextureFilter.Point);
    }

    public string MeasureEffects() => effects.Measure();

    public void Draw(Shot shot, string path)
    {
        int w = shot.size[0], h = shot.size[1];
        var c = shot.camera;
        var place = shot.place == null ? null : Visit(shot.place);
        var air = shot.level < 0 ? null : place?.data.airs[place.data.levels[shot.level].air];
        var light = air == null ? lights[shot.light] : new Light(Vec(air.sun), Vec(air.sunTint), Vec(air.shade), Vec(air.haze), Vec(air.top), Vec(air.rim),
            new Vector2(air.reach[0], air.reach[1]) + new Vector2(MathF.Max(0, c.at[2] - 5.2f)), air.lamps, Vec(air.back), air.sky, Vec(air.accent));
        bool open = shot.stage != null || air != null;
        if (shot.route) place!.Lay(shot);
        var camera = new Camera3D(Vec(c.at), Vec(c.to), Vector3.Transform(Vector3.UnitY, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, c.tilt * MathF.PI / 180)),
            c.flat > 0 ? c.flat : c.angle, c.flat > 0 ? CameraProjection.Orthographic : CameraProjection.Perspective);
        foreach (var a in shot.actors) Load(a.model);
        if (c.on != null)
        {
            var joint = Joint(shot.actors[0], c.on, 0);
            camera.Position += joint;
            camera.Target += joint;
        }
        if (shot.stage != null) Load(shot.stage);

        // 1: the scene as the sun sees it
        var sun = Vector3.Normalize(light.Sun);
        var middle = new Vector3(camera.Target.X, 0.8f, !open ? 0 : camera.Target.Z - 1.5f);
        var sunCamera = new Camera3D(middle + sun * 30, middle, Vector3.UnitY, shot.sunWidth, CameraProjection.Orthographic);
        Rlgl.SetClipPlanes(1, 60);
        BeginTextureMode(sunDepth);
        ClearBackground(Color.White);
        BeginMode3D(sunCamera);
        var sunView = Raymath.MatrixMultiply(Rlgl.GetMatrixModelview(), Rlgl.GetMatrixProjection());
        Rlgl.DisableColorBlend();
        if (shot.stage != null) Place(shot.stage, stageDepth);
        place?.Draw(shot, stageDepth);
        if (shot.parts.Count > 0) Visit("common").Draw(shot, stageDepth);
        foreach (var a in shot.actors) Place(a, actorDepth);
        EndMode3D();
        Rlgl.EnableColorBlend();
        EndTextureMode();
        Rlgl.SetClipPlanes(0.1, 400);

        // 2: the scene, twice as large as the picture
        var scene = LoadRenderTexture(w * 2, h * 2);
        SetTextureFilter(scene.Texture, TextureFilter.Bilinear);
        BeginTextureMode(scene);
        ClearBackground(Color.Black);
        Set(sky, "top", light.Top);
        Set(sky, "haze", light.Haze);
        Set(sky, "sunTint", light.SunTint);
        Set(sky, "sunAt", !open ? new Vector2(0.5f, 2f) : new Vector2(0.5f + light.Sun.X * 0.50f, 0.74f));
        Set(sky, "cover", !open || shot.light is "studio" or "sheet" ? 0f : 1f);
        if (air != null) Set(sky, "cover", 1f);
        Set(sky, "kind", light.Sky);
        Set(sky, "accent", light.Accent);
        Set(sky, "horizon", !open ? -0.2f : Horizon(camera, h));
        Rlgl.DisableColorBlend();
        Fill(sky, w * 2, h * 2);
        BeginMode3D(camera);
        Rlgl.ActiveTextureSlot(10);
        Rlgl.EnableTexture(sunDepth.Texture.Id);
        Rlgl.ActiveTextureSlot(0);
        foreach (var s in new[] { actor, stage })
        {
            Set(s, "eye", camera.Position);
            Set(s, "sun", sun);
            Set(s, "sunTint", light.SunTint);
            Set(s, "shadeTint", light.Shade);
            Set(s, "haze", light.Haze);
            Set(s, "hazeRange", light.HazeRange);
            SetShaderValueMatrix(s, GetShaderLocation(s, "sunView"), sunView);
            int slot = 10;
            SetShaderValue(s, GetShaderLocation(s, "sunDepth"), &slot, ShaderUniformDataType.Int);
        }
        if (open || place != null)
        {
            Set(stage, "lamps", light.Lamps);
            Set(stage, "water", light.Sky == 2 ? 1f : 0f);
            Set(stage, "retreat", place == null ? 0f : global::Place.Retreat(shot));
            Set(stage, "stageTint", light.Stage);
            var feet = new Vector3[8];
            for (int i = 0; i < Math.Min(8, shot.actors.Count); i++) feet[i] = new(shot.actors[i].at[0], shot.actors[i].at[2], 0.75f * shot.actors[i].size);
            fixed (Vector3* f = feet) SetShaderValueV(stage, GetShaderLocation(stage, "feet"), f, ShaderUniformDataType.Vec3, 8);
            if (shot.stage != null) Place(shot.stage, stage);
            place?.Draw(shot, stage);
            if (shot.parts.Count > 0) Visit("common").Draw(shot, stage);
        }
        Set(actor, "rimTint", light.Rim);
        Set(actor, "time", 0.4f);
        Set(actor, "ground", !open ? -99f : 0f);
        var playing = shot.effects.Select(e => effects.Start(e, this, shot)).ToList();
        foreach (var a in shot.actors)
        {
            Set(actor, "coat", Effects.Coat(shot, a, playing));
            Set(actor, "power", a.power);
            Set(actor, "flash", a.flash);
            Set(actor, "matte", a.matte);
            Set(actor, "hull", 0f);
            Place(a, actor);
            Set(actor, "hull", c.flat > 0 ? OutlineWidth * 0.45f : OutlineWidth);
            Place(a, actor, inside: true);
            var halo = Effects.Halo(shot, a, playing);
            if (halo.W == 0) continue;
            Set(actor, "halo", halo);
            Set(actor, "hull", OutlineWidth * 4.5f * halo.W);
            Place(a, actor, inside: true);
            Set(actor, "halo", Vector4.Zero);
        }
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
        if (air != null) Motes.Draw(air.motes, Effects.Tint(air.moteTint), camera, 2);
        effects.Build(camera, playing);
        effects.Draw(light.SunTint);
        EndMode3D();
        EndTextureMode();

        // 3: bloom and grade
        var one = Blur(scene.Texture, w / 2, h / 2, new Vector2(2.2f / w, 0), 1);
        var two = Blur(one.Texture, w / 2, h / 2, new Vector2(0, 2.2f / h), 0);
        var picture = LoadRenderTexture(w, h);
        BeginTextureMode(picture);
        Rlgl.DisableColorBlend();
        Rlgl.ActiveTextureSlot(11);
        Rlgl.EnableTexture(two.Texture.Id);
        Rlgl.ActiveTextureSlot(0);
        int at = 11;
        SetShaderValue(final, GetShaderLocation(final, "bloom"), &at, ShaderUniformDataType.Int);
        Set(final, "strength", shot.bloom);
        effects.Bend(final, camera, w, h);
        Set(final, "ink", playing.Any(p => p.Age < p.Recipe.Ink) ? 1f : 0f);
        Fill(final, w, h, scene.Texture);
        Rlgl.EnableColorBlend();
        foreach (var l in shot.labels) DrawText(l.text, l.x, l.y, l.size, Effects.Tint(l.colour));
        EndTextureMode();
        var image = LoadImageFromTexture(picture.Texture);
        ImageFlipVertical(ref image);
        if (shot.clear) CutOut(ref image, shot, camera);
        ExportImage(image, path);
        UnloadImage(image);
        foreach (var t in new[] { scene, one, two, picture }) UnloadRenderTexture(t);
    }

    /// <summary>Keeps only what the actors and their outlines cover: portraits with a clear ground.</summary>
    private void CutOut(ref Image image, Shot shot, Camera3D camera)
    {
        var cover = LoadRenderTexture(image.Width * 2, image.Height * 2);
        BeginTextureMode(cover);
        ClearBackground(Color.White);
        BeginMode3D(camera);
        Rlgl.DisableColorBlend();
        Set(actorDepth, "eye", camera.Position);
        foreach (var a in shot.actors) Place(a, actorDepth);
        Set(actorDepth, "hull", shot.camera.flat > 0 ? OutlineWidth * 0.45f : OutlineWidth);
        foreach (var a in shot.actors) Place(a, actorDepth, inside: true);
        Set(actorDepth, "hull", 0f);
        EndMode3D();
        Rlgl.EnableColorBlend();
        EndTextureMode();
        var mask = LoadImageFromTexture(cover.Texture);
        ImageFlipVertical(ref mask);
        ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        Color* to = (Color*)image.Data, from = (Color*)mask.Data;
        int wide = mask.Width;
        for (int i = 0; i < image.Width * image.Height; i++)
        {
            var q = from + i / image.Width * 2 * wide + i % image.Width * 2;
            int count = 0;
            foreach (int k in new[] { 0, 1, wide, wide + 1 }) if (q[k].R + q[k].G + q[k].B < 765) count++;
            to[i].A = (byte)(count * 255 / 4);
        }
        UnloadImage(mask);
        UnloadRenderTexture(cover);
    }

    /// <summary>Where a joint of an actor is in the world, some frames ago.</summary>
    public Vector3 Joint(Shot.Actor a, string joint, float ago)
    {
        var (model, clips, count) = loaded[a.model];
        int bone = 0;
        for (int i = 0; i < model.BoneCount; i++) if (new string((sbyte*)model.Bones[i].Name) == joint) bone = i;
        var clip = ((ModelAnimation*)clips)[Math.Min(a.clip, count - 1)];
        int f = Math.Clamp((int)MathF.Round((a.frame - ago) * ClipStep), 0, clip.FrameCount - 1);
        var p = clip.FramePoses[f][bone].Translation * a.size;
        if (a.mirror) p.X = -p.X;
        return Vec(a.at) + Vector3.Transform(p, Quaternion.CreateFromAxisAngle(Vector3.UnitY, a.yaw * MathF.PI / 180));
    }

    private static Vector3 Vec(float[] v) => new(v[0], v[1], v[2]);

    private static float Horizon(Camera3D c, int h)
    {
        var d = Vector3.Normalize((c.Target - c.Position) * new Vector3(1, 0, 1));
        var p = GetWorldToScreenEx(c.Position + d * 300, c, h, h);
        return 1 - p.Y / h;
    }

    private Place Visit(string name) => places.TryGetValue(name, out var p) ? p : places[name] = new Place(Path.Combine(models, name));

    private void Load(string name)
    {
        if (loaded.ContainsKey(name)) return;
        string path = Path.Combine(models, name + ".glb");
        int count = 0;
        var model = LoadModel(path);
        var clips = model.BoneCount > 0 ? LoadModelAnimations(path, ref count) : null;
        if (count == 0 && model.BoneCount > 0) clips = LoadModelAnimations(Path.Combine(models, name.Split('-')[0] + ".glb"), ref count);   // skins share clips
        loaded[name] = (model, (IntPtr)clips, count);
    }

    private void Place(Shot.Actor a, Shader shader, bool inside = false)
    {
        var (model, clips, count) = loaded[a.model];
        if (count > 0)
        {
            var clip = ((ModelAnimation*)clips)[Math.Min(a.clip, count - 1)];
            UpdateModelAnimationBones(model, clip, Math.Clamp((int)MathF.Round(a.frame * ClipStep), 0, clip.FrameCount - 1));
        }
        for (int i = 0; i < model.MaterialCount; i++) model.Materials[i].Shader = shader;
        Rlgl.SetCullFace(inside != a.mirror ? 0 : 1);
        DrawModelEx(model, Vec(a.at), Vector3.UnitY, a.yaw, new Vector3(a.mirror ? -a.size : a.size, a.size, a.size), Color.White);
        Rlgl.SetCullFace(1);
    }

    private void Place(string name, Shader shader)
    {
        var model = loaded[name].Model;
        for (int i = 0; i < model.MaterialCount; i++) model.Materials[i].Shader = shader;
        DrawModel(model, Vector3.Zero, 1, Color.White);
    }

    private RenderTexture2D Blur(Texture2D from, int w, int h, Vector2 step, float first)
    {
        var to = LoadRenderTexture(w, h);
        SetTextureFilter(to.Texture, TextureFilter.Bilinear);
        SetTextureWrap(to.Texture, TextureWrap.Clamp);
        BeginTextureMode(to);
        Rlgl.DisableColorBlend();
        Set(bright, "step1", step);
        Set(bright, "first", first);
        Fill(bright, w, h, from);
        Rlgl.EnableColorBlend();
        EndTextureMode();
        return to;
    }

    private static void Fill(Shader shader, int w, int h, Texture2D? texture = null)
    {
        BeginShaderMode(shader);
        var t = texture ?? new Texture2D { Id = Rlgl.GetTextureIdDefault(), Width = 1, Height = 1, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        DrawTexturePro(t, new Rectangle(0, 0, t.Width, texture == null ? t.Height : -t.Height), new Rectangle(0, 0, w, h), Vector2.Zero, 0, Color.White);
        EndShaderMode();
    }

    private static void Set(Shader s, string name, float v) => SetShaderValue(s, GetShaderLocation(s, name), v, ShaderUniformDataType.Float);
    private static void Set(Shader s, string name, Vector2 v) => SetShaderValue(s, GetShaderLocation(s, name), v, ShaderUniformDataType.Vec2);
    private static void Set(Shader s, string name, Vector3 v) => SetShaderValue(s, GetShaderLocation(s, name), v, ShaderUniformDataType.Vec3);
    private static void Set(Shader s, string name, Vector4 v) => SetShaderValue(s, GetShaderLocation(s, name), v, ShaderUniformDataType.Vec4);
}
