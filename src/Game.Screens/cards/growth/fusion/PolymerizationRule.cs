namespace Game.Screens;

/// <summary>Four certain cards that become another one. Whoever has found some of them reads the hint.</summary>
public sealed class PolymerizationRule
{
    public int[] needCardIds = [];
    public int getCardId;
    public string hint = "";
}
