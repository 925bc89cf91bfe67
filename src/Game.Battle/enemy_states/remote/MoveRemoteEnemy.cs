namespace Game.Battle;

/// <summary>A monster outside a stack. At a wall it stands and shoots, until the hero comes too near.</summary>
public sealed class MoveRemoteEnemy : MoveNormalEnemy
{
    private const float EscapeDistance = 3;
    private const float RunSeconds = 0.2f;

    private bool isIgnoreOver;

    protected override void StateEnter()
    {
        base.StateEnter();
        isIgnoreOver = false;
        // The monster was sent away while it carried the others.
        if (((RemoteEnemy)target).isFormation) EnterState(Enemy.StateType.MoveBottom);
    }

    protected override bool IgnoreAction()
    {
        if (isIgnoreOver)
        {
            SetForward(maxAnimatorSpeed);
            target.moveSpeed = target.runSpeed;
            target.DoMove(target.moveSpeed);
            ignoreTime -= Time.Step;
            if (ignoreTime <= 0)
            {
                isIgnore = false;
                isIgnoreOver = false;
            }
            return true;
        }
        target.moveMode = Enemy.MoveMode.Stop;
        SetForward(0);
        if (CheckIsNearPlayer())
        {
            ignoreTime = 0;
            EnterState(Enemy.StateType.Escape);
            return true;
        }
        if (target.SetSkill() || target.SetAttack()) return true;
        ignoreTime -= Time.Step;
        if (ignoreTime <= 0)
        {
            isIgnoreOver = true;
            ignoreTime = RunSeconds;
        }
        return true;
    }

    private bool CheckIsNearPlayer() => Hero is { } hero && MathF.Abs(hero.Transform.Position.Z - target.Transform.Position.Z) < EscapeDistance;
}
