namespace Game.Data;

/// <summary>A drop library: items that are drawn by weight.</summary>
public sealed class DropLibraryItem
{
    public int libraryId;
    public DropItemData[] dataList;
    /// <summary>The exclusive limit of a draw: one more than the sum of all weights, which the first draw adds to this 1.</summary>
    public int totalWeights = 1;
    public DropLibraryData libraryData;

    public DropLibraryItem(DropLibraryData data)
    {
        libraryData = data;
        libraryId = data.ID;
        dataList = Array.ConvertAll(data.dropDataList.Split(';', StringSplitOptions.RemoveEmptyEntries), entry =>
        {
            var parts = entry.Split(',');
            return new DropItemData(Texts.ToInt(parts[0]), Texts.ToInt(parts[1]), Texts.ToInt(parts[2]));
        });
    }

    /// <summary>Draws an entry and returns it, not a copy; null if no entry has a weight.</summary>
    public DropItemData? GetRandomItem()
    {
        if (totalWeights == 1) totalWeights += dataList.Sum(entry => entry.dropWeights);
        var remainingWeight = Dice.Int(1, totalWeights);
        foreach (var entry in dataList)
        {
            remainingWeight -= entry.dropWeights;
            if (remainingWeight <= 0) return entry;
        }
        return null;
    }
}
