namespace Game.Battle;

/// <summary>Heals the fighter by a share of his health.</summary>
public sealed class AddHp : Component
{
    public float addHp;

    private RoleBase? parent;

    protected override void OnEnabled()
    {
        parent ??= GetInParents<RoleBase>(true);
        parent?.ChangeCurHp(addHp * parent.HP, isAssign: false);
    }
}
