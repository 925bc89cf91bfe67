namespace Game.Battle;

/// <summary>The camera shot of the loser of a laser duel.</summary>
public sealed class LaserFailCamera : Component
{
    public float life = 2;

    private float endTm;

    protected override void OnEnabled() => endTm = Time.Now + life;

    protected override void Update()
    {
        if (Time.Now >= endTm) Object.Hide();
    }

    protected override void OnDisabled()
    {
        CameraManager.Instance?.SetCameraShow(true);
        GetInParents<Boss>(true)?.SetDrawnOnLane(false);
        if (GameControl.Instance is not { } battle) return;
        battle.StopAttackPlayer = false;
        battle.SetEnemysVisible(true);
    }
}
