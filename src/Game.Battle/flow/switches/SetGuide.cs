namespace Game.Battle;

/// <summary>Leads a marker along a line while it looks at something.</summary>
public sealed class SetGuide : Component
{
    public GuidingLine guidingLine;
    public Transform target;
    public bool isLookat;
    public Transform? lookatTarget;

    protected override void OnEnabled()
    {
        guidingLine.SetGuide(target);
        Tool.RunDelayed(this, Object.Hide, guidingLine.moveTm, false);
    }

    protected override void Update()
    {
        if (isLookat && lookatTarget != null) Transform.LookAt(lookatTarget.Position);
    }
}
