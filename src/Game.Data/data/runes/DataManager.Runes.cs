namespace Game.Data;

/// <summary>An older collection of runes by slot. Nothing adds to it any more, but saves may still contain it.</summary>
public sealed partial class DataManager
{
    public OrderedDictionary<int, Rune> runes = [];

    public void LoadRunes()
    {
        runes.Clear();
        var savedRunes = SaveText.ParseList(UPlayerUtils.GetString("runesLst", ""), 3, numbers => (numbers[0], new Rune(numbers[1], numbers[2], -1)));
        foreach (var (slot, rune) in savedRunes) runes[slot] = rune;
    }

    public void SaveRunes(Rune rune) => UPlayerUtils.Save("runesLst", $"{rune.runeSlot}_{rune.runeId}_{rune.level},");

    public OrderedDictionary<int, Rune> GetRunes(int playerId) => runes;
}
