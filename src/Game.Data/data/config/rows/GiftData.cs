namespace Game.Data;

/// <summary>The contents of a gift pack: "item,count;...".</summary>
public sealed class GiftData
{
    public int id;
    public string name = "";
    public string awards = "";
}
