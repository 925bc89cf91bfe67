namespace Game.Data;

/// <summary>Sends each letter of the city once, as soon as it is due.</summary>
internal sealed class Letters(DataManager profile, Inbox inbox)
{
    private const string SentKey = "lettersSent";

    public void Send()
    {
        var sentIds = NumberList.Read(SentKey);
        var dueLetters = Array.FindAll(profile.letters, letter => !sentIds.Contains(letter.id) && IsDue(letter));
        if (dueLetters.Length == 0) return;
        NumberList.Save(SentKey, sentIds.Concat(dueLetters.Select(letter => letter.id)));
        foreach (var letter in dueLetters)
        {
            inbox.Add(letter.sendName, letter.title, letter.content,
                [.. letter.rewards.Select(reward => new RewardAttr(reward.itemId, reward.num) { rewadrType = 1 })]);
        }
    }

    private bool IsDue(Letter letter) => letter.moment switch
    {
        LetterMoment.Start => true,
        LetterMoment.Story => profile.savePassChapterI + 1 >= letter.from,
        LetterMoment.RokStory => profile.savePassLKChapterI + 1 >= letter.from,
        LetterMoment.PlayerLevel => PlayerExperience.Level >= letter.from,
        LetterMoment.Season => RankedSeason.HasEnded,
        _ => false,
    };
}
