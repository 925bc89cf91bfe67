namespace Game.Tests;

public sealed class WatchedValueTests
{
    [Fact]
    public void Watchers_are_notified_of_changes_to_watched_values_only()
    {
        using var world = new TestWorld();
        var changedIds = new List<int>();
        void OnChanged(object? sender, UGameEvent evt) => changedIds.Add(((UGameDataChanedEvent)evt).dataId);
        void Ignore(object? sender, UGameEvent evt) { }
        UGameDataManager.addListener(5, OnChanged);
        UGameDataManager.addListener(1001, Ignore);

        UGameDataManager.setVal(5, 3);
        UGameDataManager.addVal(1001, 2.5f);
        UGameDataManager.setVal(6, "unwatched");
        UGameDataManager.removeListener(1001, Ignore);
        UGameDataManager.setVal(1001, 1);
        Assert.Equal([5, 1001], changedIds);
    }

    [Fact]
    public void An_indexed_value_can_be_extended_and_changed()
    {
        using var world = new TestWorld();
        Assert.Equal((-1, -1f, ""), (UGameDataManager.getVali(7), UGameDataManager.getValf(7), UGameDataManager.getValstr(7)));
        Assert.Equal(0, UGameDataManager.getVali(7, -1));

        UGameDataManager.setVal(7, 2, 10);
        UGameDataManager.addVal(7, 0, 5);
        UGameDataManager.addVal(7, -1, 1);
        UGameDataManager.setVal(7, 1, 0.25f);
        Assert.Equal([5, 0, 10, 0], Enumerable.Range(0, 4).Select(index => UGameDataManager.getVali(7, index)));
        Assert.Equal(16, UGameDataManager.getVali(7));
        Assert.Equal(0.25f, UGameDataManager.getValf(7, 1), 0.0001f);
    }

    [Fact]
    public void Starting_a_game_clears_only_the_values_of_the_last_one()
    {
        using var world = new TestWorld();
        UGameDataManager.setVal(999, 1);
        UGameDataManager.setVal(1000, 1);
        UGameDataManager.OnStartGame();
        Assert.Equal((1, -1), (UGameDataManager.getVali(999), UGameDataManager.getVali(1000)));
    }
}
