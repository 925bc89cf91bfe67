namespace Game;

/// <summary>How a hero puts on his suit when he is won.</summary>
public sealed class SuitUpInfo
{
    public int playerId;
}
