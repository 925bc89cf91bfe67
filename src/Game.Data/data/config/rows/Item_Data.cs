namespace Game.Data;

/// <summary>An item as older tables name it.</summary>
public sealed class Item_Data
{
    public int id;
    public string name = "";
    public string classify = "";
    public int relatedIconID;
}
