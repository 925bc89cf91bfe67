namespace Game.Data;

/// <summary>The three star boxes of a map page: "item,count;...".</summary>
public sealed class Box_Data
{
    public int id;
    public string box1 = "";
    public string box2 = "";
    public string box3 = "";
    public string box1Diff = "";
    public string box2Diff = "";
    public string box3Diff = "";
}
