namespace Game.Battle;

/// <summary>Moves an object along a line, while this one may keep looking at another.</summary>
public sealed class SetGuide : Component
{
    public GuidingLine guidingLine;
    public Transform target;
    public bool isLookat;
    public Transform? lookatTarget;

    protected override void OnEnabled()
    {
        guidingLine.SetGuide(target);
        Tool.RunDelayed(this, Object.Hide, guidingLine.moveTm, isIgnoreTimeScale: false);
    }

    protected override void Update()
    {
        if (isLookat && lookatTarget != null) Transform.LookAt(lookatTarget.Position);
    }
}
