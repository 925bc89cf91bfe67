namespace Game;

/// <summary>Shows whoever has lost the duel of lasers.</summary>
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
        if (GameControl.Instance is not { } battle) return;
        // What is left of the boss and whoever beat him, both in one picture.
        if (battle is { CurGameState: GameState.Win, curPlayer: { } hero } && GetInParents<Boss>(true) is { } boss)
        {
            CameraManager.Instance?.SetFixedFollow((hero.Transform.Position + boss.Transform.Position) / 2);
        }
        battle.StopAttackPlayer = false;
        battle.SetEnemysVisible(true);
    }
}
