namespace Game.Data;

/// <summary>
/// A player's cards, runes and devices as short texts, in the records that the rank service keeps. Others may play a newer version: cards
/// and runes that this one doesn't know are left out.
/// </summary>
internal static class GearTexts
{
    private const int CardsPerHero = 3;

    /// <summary>"hero:card_index_slot,..,": the first three.</summary>
    public static string OfCards(int heroId, IEnumerable<Card> cards)
        => $"{heroId}:{SaveText.OfList(cards.Take(CardsPerHero), card => $"{card.cardId}_{card.index}_{card.cardPos}")}";

    /// <summary>Several heroes are separated by ";".</summary>
    public static OrderedDictionary<int, List<Card>> Cards(string text)
    {
        var decks = SaveText.ParseMap(text, 3, numbers => new Card(numbers[0], numbers[1], numbers[2]));
        foreach (var deck in decks.Values) deck.RemoveAll(card => !ConfigData.Instance.cardConfigData.ContainsKey(card.cardId));
        return decks;
    }

    /// <summary>"rune_level_slot,..,".</summary>
    public static string OfRunes(List<Rune>? runes) => SaveText.OfList(runes ?? [], rune => $"{rune.runeId}_{rune.index}_{rune.runeSlot}");

    public static List<Rune>? Runes(string text)
    {
        if (text.Length == 0) return null;
        var runes = SaveText.ParseList(text, 3, numbers => new Rune(numbers[0], numbers[1], numbers[2]));
        return runes.FindAll(rune => ConfigData.Instance.runeConfigData.GetValueOrDefault(rune.runeId)?.ContainsKey(rune.index) == true);
    }

    /// <summary>"device_index;..;".</summary>
    public static string OfDevices(IEnumerable<Device> devices) => SaveText.OfList(devices, device => $"{device.deviceId}_{device.index}", ';');

    public static List<Device> Devices(string text) => SaveText.ParseList(text, 2, numbers => new Device(numbers[0], numbers[1]), ';');
}
