namespace Game.Battle;

/// <summary>Removes a debuff from the fighter whenever this part is shown.</summary>
public sealed class RemoveDebuff : Component
{
    public AttackBuff buff;

    private RoleBase? roleSelf;

    protected override void OnCreated() => roleSelf = GetInParents<RoleBase>(true);

    protected override void OnEnabled() => roleSelf?.RemoveBuff(buff);
}
