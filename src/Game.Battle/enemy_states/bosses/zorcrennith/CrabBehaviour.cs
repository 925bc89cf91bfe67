namespace Game.Battle;

/// <summary>Base of the crab boss's states, with what its scripted scenes share.</summary>
public abstract class CrabBehaviour : EnemyBehaviour
{
    protected const float AlmostOverProgress = 0.99f;

    protected Zorcrennith Crab => (Zorcrennith)target;

    protected static float GetStageCenterZ(float fallbackZ) => StageBounds.Current?.Center.Z ?? fallbackZ;

    /// <summary>Switches from the battle's camera to one of the boss's own, or back.</summary>
    protected static void SetCameraActive(SceneObject? camera, bool isActive)
    {
        if (camera == null) return;
        CameraManager.Instance?.SetCameraShow(!isActive);
        camera.SetActive(isActive);
    }

    /// <summary>The hero staggers because the ground shakes.</summary>
    protected static void StaggerHero()
    {
        if (Hero is not { Object.ActiveInTree: true } hero) return;
        hero.ReceiveAttack(null, new AttackParam { forceHurt = true, setPlayerHurt = true, hurtType = HurtType.Hurt1 });
    }

    protected void StartNextStage()
    {
        Crab.CurStageI++;
        target.ChoseNextAttack();
        target.ChoseNextSkill();
        EnterState(Enemy.StateType.Move);
    }
}
