using Engine;

namespace Bench;

/// <summary>Takes a fighter from a pool and returns it: an animated figure with its attacks, markers and attachments.</summary>
public static class Pooling
{
    public static double MeasureHideAndShow()
    {
        Battle.ResetWorld();
        var fighter = new SceneObject("fighter");
        fighter.Add<Part>();
        var body = Battle.NewHero("volt", fighter.Transform);
        for (var i = 2; i < 60; i++)
        {
            var obj = new SceneObject("part", i % 3 == 0 ? body.Transform : fighter.Transform);
            obj.Add<Part>();
            if (i % 4 == 0) obj.Add<MeshRenderer>();
            if (i % 20 == 0) obj.Add<JointMount>().joint = "hand.R";
        }
        World.Step();
        return Measure.Time(50, () =>
        {
            fighter.Hide();
            fighter.Show();
        });
    }

    private sealed class Part : Component
    {
        private bool isOn;
        protected override void OnEnabled() => isOn = true;
        protected override void OnDisabled() => isOn = false;
        protected override void Update() => isOn = !isOn;
    }
}
