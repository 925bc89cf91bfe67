namespace Game.Data;

/// <summary>A weighted set of items: "item,count,weight;...".</summary>
public sealed class DropLibraryData
{
    public int ID;
    public string name = "";
    public int libraryShowType;
    public int libraryShowID;
    public string dropDataList = "";
}
