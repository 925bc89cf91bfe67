namespace Game.Battle;

/// <summary>Ends a debuff of the fighter above whenever it is shown.</summary>
public sealed class RemoveDebuff : Component
{
    public AttackBuff buff;

    private RoleBase? roleSelf;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);

    protected override void OnEnabled() => roleSelf?.RemoveBuff(buff);
}
