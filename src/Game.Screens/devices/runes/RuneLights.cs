namespace Game.Screens;

// The lamps of the wheel, each the first child of a sensor, are switched as they pass.

/// <summary>Covers a lamp as long as it is inside.</summary>
public sealed class ColliderControll : Component
{
    protected override void OnTriggerEnter(SceneObject other)
    {
        if (RuneSensor.Part(other) is { } part) part.SetActive(!part.ActiveSelf);
    }

    protected override void OnTriggerStay(SceneObject other) => RuneSensor.Part(other)?.Hide();
    protected override void OnTriggerExit(SceneObject other) => RuneSensor.Part(other)?.Show();
}

/// <summary>Lights what comes.</summary>
public sealed class Colliders : Component
{
    protected override void OnTriggerEnter(SceneObject other) => RuneSensor.Part(other)?.Show();
    protected override void OnTriggerStay(SceneObject other) => other.Transform.Child(0).Object.Show();
}

/// <summary>Puts it out.</summary>
public sealed class ContactControll : Component
{
    protected override void OnTriggerEnter(SceneObject other) => RuneSensor.Part(other)?.Hide();
    protected override void OnTriggerStay(SceneObject other) => RuneSensor.Part(other)?.Hide();
}

file static class RuneSensor
{
    public static SceneObject? Part(SceneObject sensor) => sensor.Tag == "RuneSlot" ? sensor.Transform.Child(0).Object : null;
}
