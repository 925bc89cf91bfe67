namespace Game.Battle;

/// <summary>Marks the ground where a hero will strike. A rival strikes the user, so his mark has the recipe's own red.</summary>
public sealed class HeroMark : RoleSpawn
{
    private string? colour;

    protected override void SubInit()
    {
        if (GetInChildren<Effect>(true) is not { } mark) return;
        colour ??= mark.colour;
        mark.colour = roleSelf is { roleBaseType: RoleBaseType.PVPPlayer } ? "" : colour;
    }
}
