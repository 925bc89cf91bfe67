namespace Game.Battle;

/// <summary>Base of the crab boss's states, with what its scripted scenes share.</summary>
public abstract class CrabBehaviour : EnemyBehaviour
{
    protected const float AlmostOver = 0.99f;

    protected Zorcrennith Crab => (Zorcrennith)target;

    protected static float MiddleOfStage(float otherwise) => StageBounds.Now?.Middle.Z ?? otherwise;

    /// <summary>Switches from the battle's camera to one of the boss's own, or back.</summary>
    protected static void Show(SceneObject? camera, bool isOn)
    {
        if (camera == null) return;
        CameraManager.Instance?.SetCameraShow(!isOn);
        camera.SetActive(isOn);
    }

    /// <summary>The hero staggers because the ground shakes.</summary>
    protected static void KnockHero()
    {
        if (Hero is not { Object.ActiveInTree: true } hero) return;
        hero.ReceiveAttack(null, new AttackParam { forceHurt = true, setPlayerHurt = true, hurtType = HurtType.Hurt1 });
    }

    protected void NextStage()
    {
        Crab.CurStageI++;
        target.ChoseNextAttack();
        target.ChoseNextSkill();
        Go(Enemy.StateType.Move);
    }
}
