using System.Numerics;

namespace Engine.Tests;

/// <summary>Simulates a player's mouse and keys, and creates the parts of a small screen.</summary>
internal sealed class Player(TestWorld world)
{
    public Canvas Canvas { get; } = Canvas.Create("Screens");

    /// <summary>Creates a component with a rectangle, positioned by its centre.</summary>
    public T Put<T>(float x, float y, float width, float height, Transform? parent = null) where T : Component, new()
    {
        var obj = new SceneObject(typeof(T).Name, parent ?? Canvas.Transform, isRect: true);
        var rect = (UIRect)obj.Transform;
        rect.Size = new Vector2(width, height);
        rect.AnchoredPosition = new Vector2(x, y);
        return obj.Add<T>();
    }

    /// <summary>Creates a plain area that logs pointer events.</summary>
    public PointerWitness PutWitness(float x, float y, float width, float height, Transform? parent = null)
        => Put<Image>(x, y, width, height, parent).Object.Add<PointerWitness>();

    public void MoveTo(float x, float y) => Input.FeedMouse(new Vector2(640 + x, 360 + y));

    public void Down() => Input.FeedButton(0, true);

    public void Up() => Input.FeedButton(0, false);

    public void Click(float x, float y)
    {
        MoveTo(x, y);
        Down();
        Up();
        world.Run();
    }

    public void Drag(Vector2 from, Vector2 to, int steps = 4)
    {
        MoveTo(from.X, from.Y);
        Down();
        world.Run();
        for (var i = 1; i <= steps; i++)
        {
            var at = Vector2.Lerp(from, to, (float)i / steps);
            MoveTo(at.X, at.Y);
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
