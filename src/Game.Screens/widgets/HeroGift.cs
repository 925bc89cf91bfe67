namespace Game.Screens;

/// <summary>The heroes that the player gets for reaching certain levels.</summary>
public static class HeroGift
{
    public const string Ready = "可领取";

    /// <summary>Returns the first of some gifts that wasn't claimed yet; -1 if all were.</summary>
    public static int Next(int from, int count)
    {
        for (var i = from; i < from + count; i++)
        {
            if (!Of(i).isGetReward) return i;
        }
        return -1;
    }

    public static LumaronRewardInfo Of(int index) => DataManager.Instance.lumaronRewards[index].lumaronReward;

    /// <summary>Claims a gift. Returns false, with a notice, if the player hasn't reached its level.</summary>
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
