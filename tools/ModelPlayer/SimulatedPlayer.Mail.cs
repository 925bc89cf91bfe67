namespace ModelPlayer;

/// <summary>Mail rewards: the city's letters, new best ranks in the arena, and ranked seasons. The long tasks pay directly.</summary>
public sealed partial class SimulatedPlayer
{
    /// <summary>The required progress for each long task of the second story. A boss that a task requires is fought again.</summary>
    private static readonly (int Line, int PassedLevels)[] LongTasks = [(2, 5), (2, 5), (2, 10), (2, 10), (2, 20), (3, 10), (3, 15), (3, 20)];

    private void ReadMail()
    {
        // Seasons last a month.
        profile.pvpHelper.jsonRank = new JsonRank { rm_rank_date = new DateTime(Clock.Now.Year, Clock.Now.Month, 1) };
        profile.InitEmailData();
        profile.SendLetters();
        foreach (var mail in profile.GetHaveEmailInfo(false).Where(mail => mail.isGet == 0))
        {
            profile.TakeMail(mail);
            UseRewards(mail.listReward);
        }
        foreach (var (task, (line, passedLevels)) in profile.eliteTask.Select(entry => entry.eliteTaskInfo).Zip(LongTasks))
        {
            if (task.isSpecialGet || storyLines[line].PassedLevels < passedLevels) continue;
            task.actualCount = Math.Max(task.passChapter, task.killCount);
            task.isCommonGet = true;
            task.isSpecialGet = true;
            foreach (var reward in task.commonReward.Concat(task.specailReward)) Receive(reward.itemId, reward.num);
        }
    }

    /// <summary>Uses the rewards that the game has put into the bag.</summary>
    private void UseRewards(IEnumerable<RewardAttr> rewards)
    {
        foreach (var reward in rewards)
        {
            if (reward.itemId == Gold) RecordGold(reward.num);
            var isForUse = reward.itemId is Experience or Stamina or (>= SmallBook and <= LargeBook) or (>= SweepTicket and <= PlainTicket)
                or PlainRunes or GoodRunes;
            if (isForUse && Store.UseItemCount(reward.itemId, reward.num)) Receive(reward.itemId, reward.num);
            else RecordIncome(reward.itemId, reward.num);
        }
    }
}
