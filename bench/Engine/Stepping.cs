using Engine;

namespace Bench;

/// <summary>The overhead of stepping components on objects, compared with plain loops.</summary>
public static class Stepping
{
    private const int Objects = 2000;

    public static double TimesPlainLoop()
    {
        World.Reset();
        var plain = new Plain[Objects * 2];
        for (var i = 0; i < Objects; i++)
        {
            var obj = new SceneObject("thing");
            obj.Add<Mover>();
            obj.Add<Timer>();
            (plain[i * 2], plain[i * 2 + 1]) = (new PlainMover(), new PlainTimer());
        }
        var steps = Measure.Time(200, World.Step);
        var loops = Measure.Time(200, () =>
        {
            foreach (var one in plain) one.Update();
        });
        return steps / loops;
    }

    private sealed class Mover : Component
    {
        private float place;
        protected override void Update() => place = (place + Time.Step * 3) % 100;
    }

    private sealed class Timer : Component
    {
        private float left = 5;
        protected override void Update() => left = left > 0 ? left - Time.Step : 5;
    }

    private abstract class Plain
    {
        public abstract void Update();
    }

    private sealed class PlainMover : Plain
    {
        private float place;
        public override void Update() => place = (place + Time.Step * 3) % 100;
    }

    private sealed class PlainTimer : Plain
    {
        private float left = 5;
        public override void Update() => left = left > 0 ? left - Time.Step : 5;
    }
}
