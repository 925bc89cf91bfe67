namespace Game.Battle;

public sealed partial class Player
{
    /// <summary>Whom his skill goes for: kept until the next skill picks.</summary>
    public RoleBase? roleFind;
}
