namespace Bench;

/// <summary>The possessions of a player who has played daily for months and sold nothing.</summary>
internal static class Collection
{
    private const int CardCount = 700, DeviceCount = 600, LetterCount = 100, CopiesPerItem = 20;

    public static void Give(DataManager profile)
    {
        var store = UDataSupport.Instance;
        List<int> cards = [.. ConfigData.Instance.cardConfigData.Keys], devices = [.. ConfigData.Instance.deviceConfigData.Keys];
        for (var i = 0; CountCopies(DataManagerExternal.cardIndexDic) < CardCount; i++)
        {
            var card = cards[i % cards.Count];
            store.AddItemCount(card, 1);
            store.UpgradeCardLevel(card, DataManagerExternal.cardIndexDic[card][^1], 1 + i / cards.Count * 3);
        }
        for (var i = 0; CountCopies(DataManagerExternal.devicesIndexDic) < DeviceCount; i++)
        {
            store.AddItemCount(devices[i * 7 % devices.Count], 1);
        }
        for (var item = (int)ItemIdEnum.RuneStart; item <= (int)ItemIdEnum.RunePieceEnd; item++)
        {
            if (ItemRange.IsRune(item) || ItemRange.IsCardPiece(item) || ItemRange.IsRunePiece(item)) store.AddItemCount(item, CopiesPerItem);
        }
        for (var i = 1; i <= LetterCount; i++)
        {
            profile.AddCustomEmail($"Letter {i}", "Good luck!", [new RewardAttr(UConstants.DIAMOND_ID, i) { rewadrType = 1 }]);
        }

        static int CountCopies(OrderedDictionary<int, List<int>> items) => items.Sum(static copies => copies.Value.Count);
    }
}
