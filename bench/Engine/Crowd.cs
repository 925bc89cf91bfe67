using System.Numerics;
using Engine;

namespace Bench;

/// <summary>A crowded lane with 300 boxes and 30 walkers, using the short physics steps that remain after slow motion.</summary>
public static class Crowd
{
    private static int contactCount;

    public static double MeasureFrame()
    {
        World.Reset();
        Time.PhysicsStep = 0.001f;
        AddBox(new Vector3(0, -0.5f, 0)).size = new Vector3(10, 1, 200);
        for (var i = 0; i < 299; i++)
        {
            var box = AddBox(new Vector3(i % 3 - 1, i % 4 * 0.5f, i * 0.4f - 60));
            box.size = new Vector3(0.8f);
            box.isTrigger = i % 3 != 0;
            if (i % 3 != 0) box.Object.Add<ContactListener>();
            if (i % 10 == 0) box.Object.Add<Drifter>();
        }
        for (var i = 0; i < 30; i++)
        {
            var walker = new SceneObject("walker");
            walker.Transform.Position = new Vector3(0, 1.05f, i * 4 - 60);
            walker.Add<WalkController>();
            walker.Add<ContactListener>();
            walker.Add<Drifter>();
        }
        var time = Measure.Time(50, World.Step);
        if (contactCount == 0) throw new InvalidOperationException("nobody touched anything");
        return time;
    }

    /// <summary>A thousand boxes along the lane, with twenty bullets that appear and disappear in every frame.</summary>
    public static double MeasureBullets()
    {
        World.Reset();
        for (var i = 0; i < 1000; i++) AddBox(new Vector3(0, i % 4 * 0.5f, i * 0.2f - 100)).size = new Vector3(0.3f);
        var bullets = new ContactBox[40];
        for (var i = 0; i < bullets.Length; i++)
        {
            bullets[i] = AddBox(new Vector3(2, 1, i * 5 - 100));
            bullets[i].isTrigger = true;
            if (i % 2 == 0) bullets[i].Object.Hide();
        }
        return Measure.Time(50, () =>
        {
            foreach (var bullet in bullets)
            {
                if (bullet.Object.ActiveSelf) bullet.Object.Hide();
                else bullet.Object.Show();
            }
            for (var i = 0; i < 30; i++) Contacts.Ray(new Vector3(0, 5, i * 6 - 90), -Vector3.UnitY, out _, 10);
            World.Step();
        });
    }

    private static ContactBox AddBox(Vector3 position)
    {
        var obj = new SceneObject("box");
        obj.Transform.Position = position;
        return obj.Add<ContactBox>();
    }

    private sealed class ContactListener : Component
    {
        protected override void OnTriggerEnter(SceneObject other) => contactCount++;
        protected override void OnTriggerStay(SceneObject other) => contactCount++;
    }

    private sealed class Drifter : Component
    {
        protected override void Update()
        {
            var movement = new Vector3(0, -0.05f, MathF.Sin(Time.Now) * 0.1f);
            if (Get<WalkController>() is { } walker) walker.Move(movement);
            else Transform.Position += movement with { Y = 0 };
        }
    }
}
