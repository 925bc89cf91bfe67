namespace Game.Battle;

/// <summary>Marks the ground where a hero will strike. A rival strikes the player, so his mark keeps the red of the recipe.</summary>
public sealed class StrikeMarker : RoleSpawn
{
    private string? originalColor;

    protected override void SubInit()
    {
        if (GetInChildren<Effect>(true) is not { } mark) return;
        originalColor ??= mark.colour;
        mark.colour = roleSelf is { roleBaseType: RoleBaseType.PVPPlayer } ? "" : originalColor;
    }
}
