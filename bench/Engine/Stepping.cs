using Engine;

namespace Bench;

/// <summary>The overhead of stepping components on objects, compared with plain loops.</summary>
public static class Stepping
{
    private const int ObjectCount = 2000;

    public static double RatioToPlainLoops()
    {
        World.Reset();
        var plainComponents = new PlainComponent[ObjectCount * 2];
        for (var i = 0; i < ObjectCount; i++)
        {
            var obj = new SceneObject("thing");
            obj.Add<Mover>();
            obj.Add<Timer>();
            plainComponents[i * 2] = new PlainMover();
            plainComponents[i * 2 + 1] = new PlainTimer();
        }
        var stepMilliseconds = Measure.Time(200, World.Step);
        var loopMilliseconds = Measure.Time(200, () =>
        {
            foreach (var component in plainComponents) component.Update();
        });
        return stepMilliseconds / loopMilliseconds;
    }

    private sealed class Mover : Component
    {
        private float position;
        protected override void Update() => position = (position + Time.Step * 3) % 100;
    }

    private sealed class Timer : Component
    {
        private float secondsLeft = 5;
        protected override void Update() => secondsLeft = secondsLeft > 0 ? secondsLeft - Time.Step : 5;
    }

    private abstract class PlainComponent
    {
        public abstract void Update();
    }

    private sealed class PlainMover : PlainComponent
    {
        private float position;
        public override void Update() => position = (position + Time.Step * 3) % 100;
    }

    private sealed class PlainTimer : PlainComponent
    {
        private float secondsLeft = 5;
        public override void Update() => secondsLeft = secondsLeft > 0 ? secondsLeft - Time.Step : 5;
    }
}
