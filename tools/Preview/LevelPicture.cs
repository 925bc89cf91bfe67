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
    private const float Distance = 16;
    /// <summary>Frames are drawn in front of the lane, or the ground would hide them.</summary>
    private const float Near = 1.7f;
    /// <summary>How much is visible below the road; a row on high ground starts higher.</summary>
    private const float SeenBelow = 1.5f;
    private const float WaveSize = 0.4f;
    private const float FirstWaveUp = 2.6f;
    private const float WaveStep = 0.95f;

    private static readonly Color Fight = new(1, 0.55f, 0.1f);
    private static readonly Color Touch = new(0.8f, 0.35f, 1);
    private static readonly Color Through = new(0.3f, 1, 0.4f);

    private readonly List<TransformData> boards = [];
    private readonly Transform root = new SceneObject("Level").Transform;

    /// <summary>Returns null if the file can't be read; the reason is logged.</summary>
    public static Screenshot? Take(string name, float? along, float seconds, GameWindow window)
    {
        if (LevelSaver.LoadRoadSystemSegment(name) is not { } segment)
        {
            Log.Error($"there is no level Segments/{name}");
            return null;
        }
        RoadModelConfig.SetStyle(segment);
        var picture = new LevelPicture();
        foreach (var group in segment.builds) picture.PutScenery(group);
        if (along is { } place) return picture.TakeFight(segment, place, seconds, window);
        // Freeze everything in its initial state.
        Time.Scale = 0;
        foreach (var group in segment.colliders) picture.PutGround(group);
        foreach (var field in segment.enemys.SelectMany(static plan => plan.enemyCreat)) picture.PutField(field);
        var walls = segment.colliders.Select(static group => group.door).FirstOrDefault(static door => door != null);
        return picture.TakeRows(walls?.leftDoor?.localPosition.Z ?? 0, walls?.rightDoor?.localPosition.Z ?? RowLength, window);
    }

    private void PutScenery(BuildGroupData group)
    {
        if (group.scenery != null)
        {
            var scenery = new SceneObject("scenery", root);
            scenery.Transform.LocalPosition = group.cycleBG?.pos ?? default;
            scenery.Add<LevelScenery>().Deserialize(group.scenery);
        }
        foreach (var part in group.buildList) Put(part.prefabInfo, default);
        foreach (var part in group.notBuilds) Put(part, default);
        foreach (var box in group.sokobanBoxs) Put(box.prefabInfo, default);
        foreach (var spring in group.springPaths) Put(spring.prefabInfo, default);
    }

    private void PutGround(ColliderGroupData group)
    {
        foreach (var board in group.grounds)
        {
            if (board.selfData is not { } at) continue;
            if (!board.penetratable) boards.Add(at);
            Frame(at.localPosition, at.localScale, board.penetratable ? Through : Color.White, at.localRotation.X);
        }
        foreach (var organ in group.organDatas)
        {
            var at = organ.selfData.localPosition;
            Frame(at, organ.selfData.localScale, Touch);
            foreach (var part in organ.doAnimators.Concat(organ.setActives.Select(static one => one.prefabInfo))
                .Concat(organ.moves.Select(static one => one.prefabInfo)))
            {
                Put(part, at);
            }
        }
    }

    private void PutField(EnemyCreatData field)
    {
        Frame(field.selfData.localPosition, field.selfData.localScale, Fight);
        foreach (var door in field.doorData) Put(door, default);
        for (var wave = 0; wave < field.enemyWaveConfig.Length; wave++)
        {
            foreach (var entry in field.enemyWaveConfig[wave].enemyConfig) PutMonster(entry, wave, field.selfData.localPosition);
        }
    }

    private void PutMonster(EnemyConfigData entry, int wave, Vector3 middle)
    {
        var name = EnemyConfig.GetPrefabName(entry.enemyType);
        var path = LoadPrefabName.GetListFile().Find(line => line[(line.LastIndexOf('/') + 1)..] == name);
        if (path == null || Content.Template("Prefab/" + path)?.GetInChildren<Figure>(true)?.model is not { } model)
        {
            Log.Error($"the monster {name} has no template with a model");
            return;
        }
        var at = (entry.sceneEnemy?.selfData ?? entry.CreatPos)?.localPosition ?? middle;
        var figure = new SceneObject(name, root);
        figure.Transform.LocalPosition = at + new Vector3(0, wave == 0 ? 0 : FirstWaveUp + (wave - 1) * WaveStep, 0);
        figure.Transform.LocalAngles = new Vector3(0, entry.lookRight ? 0 : 180, 0);
        figure.Transform.LocalScale = new Vector3(wave == 0 ? 1 : WaveSize) * (entry.isElite ? entry.eliteScale : Vector3.One);
        var body = figure.Add<Figure>();
        body.model = model;
        if (model.Clips.GetValueOrDefault("idle") is JointClip idle) body.Freeze(idle, 0);
    }

    private void Put(PrefabInfoData? part, Vector3 from)
    {
        if (part == null || SpawnManager.Instance.GetBuildObjectInEdit(part.buildName, root) is not { } made) return;
        TransformTransition.TransformData2Info(made.Transform, part.transformData);
        made.Transform.LocalPosition += from;
        made.Show();
    }

    private void Frame(Vector3 middle, Vector3 size, Color colour, float pitch = 0)
    {
        var (up, along) = (size.Y / 2, size.Z / 2);
        var turn = EulerAngles.Rotation(new Vector3(pitch, 0, 0));
        var line = new SceneObject("frame", root).Add<LineRenderer>();
        line.points = Array.ConvertAll<(float Up, float Along), Vector3>([(up, -along), (up, along), (-up, along), (-up, -along), (up, -along)],
            corner => middle with { X = Near } + Vector3.Transform(new Vector3(0, corner.Up, corner.Along), turn));
        line.startWidth = 0.05f;
        line.endWidth = 0.05f;
        line.startColor = colour;
        line.endColor = colour;
    }

    /// <summary>Shows a position as the battle's camera would with a hero there.</summary>
    private Screenshot TakeFight(Segment segment, float along, float seconds, GameWindow window)
    {
        boards.AddRange(segment.colliders.SelectMany(static group => group.grounds)
            .Where(static board => !board.penetratable).Select(static board => board.selfData!));
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        eye.Add<Camera>().fieldOfView = 34;
        eye.Transform.Position = new Vector3(5.25f, HeightAt(along) + 0.62f, along);
        eye.Transform.LocalAngles = new Vector3(-7.7f, -90, 0);
        window.StepAndDraw(Math.Max(1, (int)MathF.Round(seconds / Time.FrameStep)));
        window.DrawComplete();
        return window.Capture();
    }

    private Screenshot TakeRows(float from, float to, GameWindow window)
    {
        var (width, height) = ((int)(RowLength * PixelsPerUnit), (int)(RowHeight * PixelsPerUnit));
        window.Resize(width, height);
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        var camera = eye.Add<Camera>();
        camera.fieldOfView = 2 * MathF.Atan(RowHeight / 2 / Distance) / EulerAngles.DegToRad;
        eye.Transform.LocalRotation = EulerAngles.Look(-Vector3.UnitX, Vector3.UnitY);
        var rows = Math.Max(1, (int)MathF.Ceiling((to - from) / RowLength));
        var sheet = new PictureSheet(width, rows * height);
        for (var row = 0; row < rows; row++)
        {
            var middle = from + (row + 0.5f) * RowLength;
            eye.Transform.Position = new Vector3(Distance, RowHeight / 2 - 1 + Math.Max(HeightAt(middle) - SeenBelow, 0), middle);
            World.Step();
            window.DrawComplete();
            sheet.Put(window.Capture(), 0, row * height);
        }
        return sheet.Whole;
    }

    private float HeightAt(float along) => boards.Where(board => MathF.Abs(board.localPosition.Z - along) <= board.localScale.Z / 2)
        .Select(static board => board.localPosition.Y + board.localScale.Y / 2).DefaultIfEmpty().Max();
}
