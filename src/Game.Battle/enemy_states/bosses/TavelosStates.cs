namespace Game.Battle;

public sealed class DefenseTavelos : DefenseNormalEnemy
{
    protected override void StateEnter() => ((Tavelos)target).defenseEffect?.Show();

    protected override void AfterDefense()
    {
        ((Tavelos)target).defenseEffect?.Hide();
        base.AfterDefense();
    }

    protected override void Exit() => ((Tavelos)target).defenseEffect?.Hide();
}

/// <summary>Tavelos starts his second phase with an attack.</summary>
public sealed class HPChangeTavelos : HPChangeBoss
{
    private const int StormSkill = 2;

    protected override void AfterHpChange()
    {
        target.CurSkill = StormSkill;
        EnterState(Enemy.StateType.Skill);
    }
}

/// <summary>Tavelos stands and walks differently in each phase.</summary>
public sealed class MoveTavelos : MoveNormalEnemy
{
    private bool IsInSecondPhase => ((Boss)target).valueIndex == 1;

    protected override void StateEnter() { }

    protected override void SetForward(float value)
    {
        if (value == 0) base.SetForward(IsInSecondPhase ? 0 : -1);
        else base.SetForward(IsInSecondPhase ? 2 : 1);
    }
}
