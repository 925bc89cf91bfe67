namespace Bench;

/// <summary>The possessions of a player who has played daily for months and sold nothing.</summary>
internal static class Collection
{
    private const int Cards = 700, Devices = 600, Letters = 100, Copies = 20;

    public static void Give(DataManager profile)
    {
        var (store, items) = (UDataSupport.Instance, ConfigData.Instance);
        List<int> cards = [.. items.cardConfigData.Keys], devices = [.. items.deviceConfigData.Keys];
        for (var i = 0; DataManagerExternal.cardIndexDic.Sum(static own => own.Value.Count) < Cards; i++)
        {
            var card = cards[i % cards.Count];
            store.AddItemCount(card, 1);
            store.UpgradeCardLevel(card, DataManagerExternal.cardIndexDic[card][^1], 1 + i / cards.Count * 3);
        }
        for (var i = 0; DataManagerExternal.devicesIndexDic.Sum(static own => own.Value.Count) < Devices; i++) store.AddItemCount(devices[i * 7 % devices.Count], 1);
        for (var item = (int)ItemIdEnum.RuneStart; item <= (int)ItemIdEnum.RunePieceEnd; item++)
        {
            if (ItemRange.IsRune(item) || ItemRange.IsCardPiece(item) || ItemRange.IsRunePiece(item)) store.AddItemCount(item, Copies);
        }
        for (var i = 1; i <= Letters; i++)
        {
            profile.AddCustomEmail($"Letter {i}", "Good luck!", [new RewardAttr(UConstants.DIAMOND_ID, i) { rewadrType = 1 }]);
        }
    }
}
