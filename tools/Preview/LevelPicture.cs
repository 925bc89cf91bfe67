using System.Numerics;
using Engine.Desktop;

namespace Preview;

/// <summary>
/// Draws a whole level in rows from left to right, from its file. Frames show the ground (white), platforms (green), fights (orange) and triggers
/// (violet). The first wave stands where it enters; later ones are drawn above it, smaller.
/// </summary>
internal sealed class LevelPicture
{
    private const float RowLength = 20;
    private const float RowHeight = 6.5f;
    private const int PixelsPerUnit = 80;
    private const float CameraDistance = 16;
    /// <summary>Frames are drawn in front of the lane, or the ground would hide them.</summary>
    private const float FrameX = 1.7f;
    /// <summary>How much is visible below the road; a row on high ground starts higher.</summary>
    private const float VisibleBelow = 1.5f;
    private const float LaterWaveScale = 0.4f;
    private const float SecondWaveHeight = 2.6f;
    private const float WaveSpacing = 0.95f;

    private static readonly Color FightColor = new(1, 0.55f, 0.1f);
    private static readonly Color TriggerColor = new(0.8f, 0.35f, 1);
    private static readonly Color PlatformColor = new(0.3f, 1, 0.4f);

    private readonly List<TransformData> grounds = [];
    private readonly Transform root = new SceneObject("Level").Transform;

    /// <summary>Returns null if the file can't be read; the reason is logged.</summary>
    public static Screenshot? Take(string name, float? z, float seconds, GameWindow window)
    {
        if (LevelSaver.LoadRoadSystemSegment(name) is not { } segment)
        {
            Log.Error($"there is no level Segments/{name}");
            return null;
        }
        RoadModelConfig.SetStyle(segment);
        var picture = new LevelPicture();
        foreach (var group in segment.builds) picture.AddScenery(group);
        if (z is { } fightZ) return picture.TakeFight(segment, fightZ, seconds, window);
        // Freeze everything in its initial state.
        Time.Scale = 0;
        foreach (var group in segment.colliders) picture.AddGround(group);
        foreach (var field in segment.enemys.SelectMany(static plan => plan.enemyCreat)) picture.AddField(field);
        var walls = segment.colliders.Select(static group => group.door).FirstOrDefault(static door => door != null);
        return picture.TakeRows(walls?.leftDoor?.localPosition.Z ?? 0, walls?.rightDoor?.localPosition.Z ?? RowLength, window);
    }

    private void AddScenery(BuildGroupData group)
    {
        if (group.scenery != null)
        {
            var scenery = new SceneObject("scenery", root);
            scenery.Transform.LocalPosition = group.cycleBG?.pos ?? default;
            scenery.Add<LevelScenery>().Deserialize(group.scenery);
        }
        foreach (var prefab in group.buildList) AddObject(prefab.prefabInfo, default);
        foreach (var prefab in group.notBuilds) AddObject(prefab, default);
        foreach (var box in group.sokobanBoxs) AddObject(box.prefabInfo, default);
        foreach (var spring in group.springPaths) AddObject(spring.prefabInfo, default);
    }

    private void AddGround(ColliderGroupData group)
    {
        foreach (var ground in group.grounds)
        {
            if (ground.selfData is not { } transform) continue;
            if (!ground.penetratable) grounds.Add(transform);
            AddFrame(transform.localPosition, transform.localScale, ground.penetratable ? PlatformColor : Color.White, transform.localRotation.X);
        }
        foreach (var organ in group.organDatas)
        {
            var position = organ.selfData.localPosition;
            AddFrame(position, organ.selfData.localScale, TriggerColor);
            foreach (var prefab in organ.doAnimators.Concat(organ.setActives.Select(static switchData => switchData.prefabInfo))
                .Concat(organ.moves.Select(static moveData => moveData.prefabInfo)))
            {
                AddObject(prefab, position);
            }
        }
    }

    private void AddField(EnemyCreatData field)
    {
        AddFrame(field.selfData.localPosition, field.selfData.localScale, FightColor);
        foreach (var door in field.doorData) AddObject(door, default);
        for (var wave = 0; wave < field.enemyWaveConfig.Length; wave++)
        {
            foreach (var entry in field.enemyWaveConfig[wave].enemyConfig) AddMonster(entry, wave, field.selfData.localPosition);
        }
    }

    private void AddMonster(EnemyConfigData entry, int wave, Vector3 center)
    {
        var name = EnemyConfig.GetPrefabName(entry.enemyType);
        var path = LoadPrefabName.GetListFile().Find(line => line[(line.LastIndexOf('/') + 1)..] == name);
        if (path == null || Content.Template("Prefab/" + path)?.GetInChildren<Figure>(true)?.model is not { } model)
        {
            Log.Error($"the monster {name} has no template with a model");
            return;
        }
        var position = (entry.sceneEnemy?.selfData ?? entry.CreatPos)?.localPosition ?? center;
        if (wave > 0) position.Y += SecondWaveHeight + (wave - 1) * WaveSpacing;
        var monster = new SceneObject(name, root);
        monster.Transform.LocalPosition = position;
        monster.Transform.LocalAngles = new Vector3(0, entry.lookRight ? 0 : 180, 0);
        monster.Transform.LocalScale = new Vector3(wave == 0 ? 1 : LaterWaveScale) * (entry.isElite ? entry.eliteScale : Vector3.One);
        var figure = monster.Add<Figure>();
        figure.model = model;
        if (model.Clips.GetValueOrDefault("idle") is JointClip idle) figure.Freeze(idle, 0);
    }

    private void AddObject(PrefabInfoData? prefab, Vector3 offset)
    {
        if (prefab == null || SpawnManager.Instance.GetBuildObjectInEdit(prefab.buildName, root) is not { } copy) return;
        TransformTransition.TransformData2Info(copy.Transform, prefab.transformData);
        copy.Transform.LocalPosition += offset;
        copy.Show();
    }

    private void AddFrame(Vector3 center, Vector3 size, Color color, float pitch = 0)
    {
        var (y, z) = (size.Y / 2, size.Z / 2);
        var rotation = EulerAngles.ToQuaternion(new Vector3(pitch, 0, 0));
        var line = new SceneObject("frame", root).Add<LineRenderer>();
        line.points = Array.ConvertAll<(float Y, float Z), Vector3>([(y, -z), (y, z), (-y, z), (-y, -z), (y, -z)],
            corner => center with { X = FrameX } + Vector3.Transform(new Vector3(0, corner.Y, corner.Z), rotation));
        line.startWidth = 0.05f;
        line.endWidth = 0.05f;
        line.startColor = color;
        line.endColor = color;
    }

    /// <summary>Shows a position as the battle's camera would with a hero there.</summary>
    private Screenshot TakeFight(Segment segment, float z, float seconds, GameWindow window)
    {
        grounds.AddRange(segment.colliders.SelectMany(static group => group.grounds)
            .Where(static ground => !ground.penetratable).Select(static ground => ground.selfData!));
        var cameraObject = new SceneObject("Main Camera") { Tag = "MainCamera" };
        cameraObject.Add<Camera>().fieldOfView = 34;
        cameraObject.Transform.Position = new Vector3(5.25f, HeightAt(z) + 0.62f, z);
        cameraObject.Transform.LocalAngles = new Vector3(-7.7f, -90, 0);
        window.StepAndDraw(Math.Max(1, (int)MathF.Round(seconds / Time.FrameStep)));
        window.DrawComplete();
        return window.Capture();
    }

    private Screenshot TakeRows(float startZ, float endZ, GameWindow window)
    {
        var (width, height) = ((int)(RowLength * PixelsPerUnit), (int)(RowHeight * PixelsPerUnit));
        window.Resize(width, height);
        var cameraObject = new SceneObject("Main Camera") { Tag = "MainCamera" };
        var camera = cameraObject.Add<Camera>();
        camera.fieldOfView = 2 * MathF.Atan(RowHeight / 2 / CameraDistance) / EulerAngles.DegToRad;
        cameraObject.Transform.LocalRotation = EulerAngles.RotationToward(-Vector3.UnitX, Vector3.UnitY);
        var rows = Math.Max(1, (int)MathF.Ceiling((endZ - startZ) / RowLength));
        var sheet = new PictureSheet(width, rows * height);
        for (var row = 0; row < rows; row++)
        {
            var centerZ = startZ + (row + 0.5f) * RowLength;
            cameraObject.Transform.Position = new Vector3(CameraDistance, RowHeight / 2 - 1 + Math.Max(HeightAt(centerZ) - VisibleBelow, 0), centerZ);
            World.Step();
            window.DrawComplete();
            sheet.Add(window.Capture(), 0, row * height);
        }
        return sheet.Combined;
    }

    private float HeightAt(float z) => grounds.Where(ground => MathF.Abs(ground.localPosition.Z - z) <= ground.localScale.Z / 2)
        .Select(static ground => ground.localPosition.Y + ground.localScale.Y / 2).DefaultIfEmpty().Max();
}
