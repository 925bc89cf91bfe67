namespace Game.Tests;

public sealed class ItemStoreTests
{
    [Fact]
    public void A_change_that_cannot_be_paid_changes_nothing()
    {
        var store = new GoldStore { Count = 3 };
        UDataSupport.Instance = store;

        Assert.False(UInnerDataManager.ChangeItemCount(UConstants.COIN_ID, -5));
        Assert.Equal(3, store.CoinCount);
        Assert.True(UInnerDataManager.ChangeItemCount(UConstants.COIN_ID, -3));
        Assert.True(UInnerDataManager.ChangeItemCount(UConstants.COIN_ID, 0));
        Assert.True(UInnerDataManager.ChangeItemCount(UConstants.COIN_ID, 4));
        Assert.Equal(4, store.CoinCount);
    }

    /// <summary>A store that holds only gold.</summary>
    private sealed class GoldStore : UDataSupport
    {
        public int Count;

        public override int PassedGameLevel => 0;
        public override int CurrentGameLevel => 0;
        public override bool IsGaming => false;
        public override void OpenLevel(int levelTo) { }
        public override string GetPakcageData() => "";
        public override int GetItemLevel(int itemId) => 1;
        public override void UpgradeItemLevel(int itemId, int levelUp) { }
        public override int GetItemCount(int itemId) => itemId == UConstants.COIN_ID ? Count : 0;
        public override void AddItemCount(int itemId, int addCount) => Count += addCount;
        public override string GetItemName(int itemId) => "";
        public override void ShowCurrencyConfirmDialog(int itemId, int count, int chargeId, float moeny, string message, Action<bool> callback) { }

        public override bool UseItemCount(int itemId, int useCount)
        {
            if (useCount <= 0 || GetItemCount(itemId) < useCount) return false;
            Count -= useCount;
            return true;
        }
    }
}
