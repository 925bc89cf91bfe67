namespace Game.Screens;

// These triggers switch the lamps of the wheel as they pass. Each lamp is the first child of a sensor.

/// <summary>Hides a lamp while its sensor is inside.</summary>
public sealed class ColliderControll : Component
{
    protected override void OnTriggerEnter(SceneObject other)
    {
        if (RuneSensor.Part(other) is { } part) part.SetActive(!part.ActiveSelf);
    }

    protected override void OnTriggerStay(SceneObject other) => RuneSensor.Part(other)?.Hide();
    protected override void OnTriggerExit(SceneObject other) => RuneSensor.Part(other)?.Show();
}

/// <summary>Turns on lamps that come in.</summary>
public sealed class Colliders : Component
{
    protected override void OnTriggerEnter(SceneObject other) => RuneSensor.Part(other)?.Show();
    protected override void OnTriggerStay(SceneObject other) => other.Transform.Child(0).Object.Show();
}

/// <summary>Turns off lamps that come in.</summary>
public sealed class ContactControll : Component
{
    protected override void OnTriggerEnter(SceneObject other) => RuneSensor.Part(other)?.Hide();
    protected override void OnTriggerStay(SceneObject other) => RuneSensor.Part(other)?.Hide();
}

file static class RuneSensor
{
    public static SceneObject? Part(SceneObject sensor) => sensor.Tag == "RuneSlot" ? sensor.Transform.Child(0).Object : null;
}
