namespace Game.Framework;

/// <summary>Always faces another object; the camera if none is set.</summary>
public sealed class DravoLookAt : Component
{
    [DravoInspectorLabel("注视对象")]
    [DravoInspectorButton("应用", nameof(SetLook))]
    public Transform? target;

    public void SetLook()
    {
        OnStarted();
        Update();
    }

    protected override void OnStarted()
    {
        if (!target.Exists()) target = Camera.Main?.Transform;
        if (target == null) Enabled = false;
    }

    protected override void Update()
    {
        if (target.Exists()) Transform.LookAt(target.Position);
    }
}
