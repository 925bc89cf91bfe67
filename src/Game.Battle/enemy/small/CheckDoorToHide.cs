namespace Game.Battle;

/// <summary>A part of a monster that is hidden when there is a wall ahead.</summary>
public sealed class CheckDoorToHide : Component
{
    private const float checkCD = 0.1f;

    private Enemy? enemy;
    private float checkTm;

    protected override void OnCreated() => enemy = GetInParents<Enemy>(true);

    protected override void OnEnabled() => checkTm = Time.Now + checkCD;

    protected override void Update()
    {
        if (Time.Now < checkTm) return;
        checkTm = Time.Now + checkCD;
        if (CheckWall()) Object.Hide();
    }

    public bool CheckWall()
        => enemy != null && enemy.RayFromFeet(enemy.Transform.Forward, enemy.characterControllerRadius + 0.2f, out _);
}
