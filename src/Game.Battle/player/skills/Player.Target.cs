namespace Game.Battle;

public sealed partial class Player
{
    /// <summary>The target of the hero's skill, kept until the next skill chooses one.</summary>
    public RoleBase? roleFind;
}
