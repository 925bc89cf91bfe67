namespace Game.Screens;

/// <summary>A hero whom the player gets for coming so far.</summary>
public static class HeroGift
{
    public const string Ready = "可领取";

    /// <summary>The first of some gifts that wasn't taken yet; -1 when all are his.</summary>
    public static int Next(int from, int count)
    {
        for (var i = from; i < from + count; i++)
        {
            if (!Of(i).isGetReward) return i;
        }
        return -1;
    }

    public static LumaronRewardInfo Of(int index) => DataManager.Instance.lumaronRewards[index].lumaronReward;

    /// <summary>Who isn't there yet is told so.</summary>
    public static bool Take(int index, int passed)
    {
        var gift = Of(index);
        if (passed < gift.passChapter)
        {
            Tip.Show("未达到要求");
            return false;
        }
        gift.isGetReward = true;
        GetNewPanel.Show((List<RewardAttr>)[Claims.Receive(new RewardAttr(gift.itemId, gift.num))], null);
        return true;
    }
}
