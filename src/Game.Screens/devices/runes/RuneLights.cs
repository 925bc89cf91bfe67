namespace Game.Screens;

// These triggers switch the lamps of the wheel as they pass. Each lamp is the first child of a sensor.

/// <summary>Hides a lamp while its sensor is inside.</summary>
public sealed class ColliderControll : Component
{
    protected override void OnTriggerEnter(SceneObject other)
    {
        if (RuneSensor.LampOf(other) is { } lamp) lamp.SetActive(!lamp.ActiveSelf);
    }

    protected override void OnTriggerStay(SceneObject other) => RuneSensor.LampOf(other)?.Hide();
    protected override void OnTriggerExit(SceneObject other) => RuneSensor.LampOf(other)?.Show();
}

/// <summary>Turns on lamps that come in.</summary>
public sealed class Colliders : Component
{
    protected override void OnTriggerEnter(SceneObject other) => RuneSensor.LampOf(other)?.Show();
    protected override void OnTriggerStay(SceneObject other) => other.Transform.Child(0).Object.Show();
}

/// <summary>Turns off lamps that come in.</summary>
public sealed class ContactControll : Component
{
    protected override void OnTriggerEnter(SceneObject other) => RuneSensor.LampOf(other)?.Hide();
    protected override void OnTriggerStay(SceneObject other) => RuneSensor.LampOf(other)?.Hide();
}

file static class RuneSensor
{
    public static SceneObject? LampOf(SceneObject sensor) => sensor.Tag == "RuneSlot" ? sensor.Transform.Child(0).Object : null;
}
