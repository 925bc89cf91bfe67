using System.Numerics;
using Engine;

/// <summary>A figure on the lane that the keys move; the camera goes with it.</summary>
internal sealed class Walker : Component
{
    private const float RunSpeed = 4.4f;
    private const float JumpSpeed = 6.5f;
    private const float Fall = 18;

    private Figure figure = null!;
    private Camera camera = null!;
    private float rising;
    private float clipTime;
    private string clip = "idle";

    protected override void OnCreated()
    {
        figure = Get<Figure>()!;
        var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
        camera = eye.Add<Camera>();
        camera.fieldOfView = 34;
        Input.Bind("left", Key.A, Key.Left);
        Input.Bind("right", Key.D, Key.Right);
        Input.Bind("jump", Key.Space, Key.W, Key.Up);
        Input.Bind("attack", Key.J, Key.MouseLeft);
        Follow(1);
    }

    protected override void Update()
    {
        var place = Transform.Position;
        var way = (Input.Held("right") ? 1 : 0) - (Input.Held("left") ? 1 : 0);
        if (way != 0 && clip != "hit4") Transform.Angles = new Vector3(0, way > 0 ? 0 : 180, 0);
        if (clip != "hit4") place.Z = Math.Clamp(place.Z + way * RunSpeed * Time.Step, 2, 118);
        if (place.Y == 0 && Input.Pressed("jump")) rising = JumpSpeed;
        rising -= Fall * Time.Step;
        place.Y = MathF.Max(0, place.Y + rising * Time.Step);
        if (place.Y == 0) rising = MathF.Max(rising, 0);
        Transform.Position = place;
        Show(Input.Pressed("attack") ? "hit4" : place.Y > 0 ? "jump" : way != 0 ? "run" : "idle");
        Follow(0.12f);
        if (Input.Pressed(Key.Escape)) World.Quit();
    }

    private void Show(string wanted)
    {
        var clips = figure.model!.Clips;
        clipTime += Time.Step;
        var isStriking = clip == "hit4" && clipTime < clips[clip].Length;
        if (wanted != clip && !isStriking) (clip, clipTime) = (clips.ContainsKey(wanted) ? wanted : "idle", 0);
        var length = clips[clip].Length;
        figure.Freeze((JointClip)clips[clip], clip is "run" or "idle" ? clipTime % length : MathF.Min(clipTime, length));
    }

    private void Follow(float share)
    {
        var wanted = new Vector3(5.2f, 0.5f, Transform.Position.Z);
        camera.Transform.Position = Vector3.Lerp(camera.Transform.Position, wanted, share);
        camera.Transform.Forward = new Vector3(-5.2f, 0.75f, 0);
    }
}
