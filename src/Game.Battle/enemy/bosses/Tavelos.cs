namespace Game.Battle;

/// <summary>A boss whose wingmen fight beside it until it dies.</summary>
public sealed class Tavelos : Boss
{
    public SceneObject? defenseEffect;

    public override void _OnEnable()
    {
        defenseEffect?.Hide();
        base._OnEnable();
    }

    public override void ChangeCurHp(float changeVal, bool isAssign)
    {
        base.ChangeCurHp(changeVal, isAssign);
        if (curHp <= 0) UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.TavelosDead));
    }

    public override void ChoseNextAttack()
    {
        if (valueIndex == 0 || attacks.Length < 3) ChooseAttack(0);
        else ChooseAttack(attacks[1].cdTm < attacks[2].cdTm ? 1 : 2);
    }

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0);
        else ChooseSkill(1, 3);
    }
}
