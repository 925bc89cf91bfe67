namespace Game.Screens;

/// <summary>The heroes that the player gets for reaching certain levels.</summary>
public static class HeroGift
{
    public const string ReadyText = "可领取";

    /// <summary>Returns the first of some gifts that wasn't claimed yet; -1 if all were.</summary>
    public static int FindUnclaimed(int start, int count)
    {
        for (var i = start; i < start + count; i++)
        {
            if (!Of(i).isGetReward) return i;
        }
        return -1;
    }

    public static LumaronRewardInfo Of(int index) => DataManager.Instance.lumaronRewards[index].lumaronReward;

    /// <summary>Claims a gift. Returns false, with a notice, if the player hasn't reached its level.</summary>
    public static bool Claim(int index, int reachedLevel)
    {
        var gift = Of(index);
        if (reachedLevel < gift.passChapter)
        {
            Tip.Show("未达到要求");
            return false;
        }
        gift.isGetReward = true;
        GetNewPanel.Show((List<RewardAttr>)[Claims.Receive(new RewardAttr(gift.itemId, gift.num))], null);
        return true;
    }
}
