namespace Game.Battle;

/// <summary>Color and sign of a number.</summary>
public enum DamageType
{
    None = 0, Physics = 1, Crit = 2, Light = 3, Dark = 4, Wind = 5, Water = 6, Fire = 7, Land = 8, RuneCrit = 9,
}

public sealed class DamageColor
{
    public DamageType damageType;
    public Color imgColor = Color.White;
}
