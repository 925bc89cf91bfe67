using System.Numerics;

namespace Engine.Tests;

/// <summary>Simulates a player's mouse and keys, and creates the parts of a small screen.</summary>
internal sealed class TestPlayer(TestWorld world)
{
    public Canvas Canvas { get; } = Canvas.Create("Screens");

    /// <summary>Creates a component with a rectangle, positioned by its center.</summary>
    public T Create<T>(float x, float y, float width, float height, Transform? parent = null) where T : Component, new()
    {
        var obj = new SceneObject(typeof(T).Name, parent ?? Canvas.Transform, isRect: true);
        var rect = (UIRect)obj.Transform;
        rect.Size = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return obj.Add<T>();
    }

    /// <summary>Creates a plain area that logs pointer events.</summary>
    public PointerRecorder CreateRecorder(float x, float y, float width, float height, Transform? parent = null)
        => Create<Image>(x, y, width, height, parent).Object.Add<PointerRecorder>();

    public void MoveTo(float x, float y) => Input.FeedMouse(new Vector2(640 + x, 360 + y));

    public void PressMouse() => Input.FeedButton(0, true);

    public void ReleaseMouse() => Input.FeedButton(0, false);

    public void Click(float x, float y)
    {
        MoveTo(x, y);
        PressMouse();
        ReleaseMouse();
        world.Run();
    }

    public void Drag(Vector2 from, Vector2 to, int steps = 4)
    {
        MoveTo(from.X, from.Y);
        PressMouse();
        world.Run();
        for (var i = 1; i <= steps; i++)
        {
            var position = Vector2.Lerp(from, to, (float)i / steps);
            MoveTo(position.X, position.Y);
            world.Run();
        }
    }

    public void Tap(Key key)
    {
        Input.FeedKey(key, true);
        Input.FeedKey(key, false);
        world.Run();
    }
}
