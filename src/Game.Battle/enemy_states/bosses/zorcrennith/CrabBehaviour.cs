namespace Game.Battle;

/// <summary>What the crab does in one state, and what its shows share.</summary>
public abstract class CrabBehaviour : EnemyBehaviour
{
    protected const float AlmostOver = 0.99f;

    protected Zorcrennith Crab => (Zorcrennith)target;

    protected static float MiddleOfStage(float otherwise) => StageEnds.Now?.Middle.Z ?? otherwise;

    /// <summary>One of its own shots takes the place of the battle's, or gives it back.</summary>
    protected static void Show(SceneObject? camera, bool isOn)
    {
        if (camera == null) return;
        CameraManager.Instance?.SetCameraShow(!isOn);
        camera.SetActive(isOn);
    }

    /// <summary>The ground shakes under him.</summary>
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
