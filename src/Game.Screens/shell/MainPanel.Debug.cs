using System.Diagnostics;

namespace Game.Screens;

/// <summary>Functions for testing, for developers' buttons.</summary>
public sealed partial class MainPanel
{
    private static readonly int[] Percentages = [5, 10, 15, 20, 35, 50, 65, 80, 100];

    public int testCardId = 1;

    public void TestCrdCount() => UDataSupport.Instance.AddItemCount(testCardId, 1);
    public void TestLevelDropCard() => TestCrdCount();
    public void TestGetCardCount() => DravoLog.Log("cardcount :", UDataSupport.Instance.GetItemCount(testCardId));
    public void TestResourceUnload() => Content.FreeUnused();

    /// <summary>Opens a pack, and adds one more of the pack itself for each reward in it.</summary>
    public void GetReward(int itemId)
    {
        foreach (var reward in DataManager.Instance.GetGiftReward(itemId))
        {
            UDataSupport.Instance.AddItemCount(itemId, 1);
            Claims.Report(ProductType.充值产出, reward.itemId, reward.num);
        }
    }

    /// <summary>Measures how long it takes to draw three different shares.</summary>
    public void test()
    {
        var start = Stopwatch.GetTimestamp();
        List<int> drawn = [];
        while (drawn.Count < 3)
        {
            var draw = Dice.Int(0, 101);
            drawn.AddRange(Percentages.Where(percentage => percentage > draw && !drawn.Contains(percentage)).Take(1));
        }
        DravoLog.Error($"结束随机耗时 {Texts.Of((float)Stopwatch.GetElapsedTime(start).TotalSeconds)}s");
        DravoLog.Log(string.Concat(drawn));
    }
}
