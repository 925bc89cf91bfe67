namespace Game.Data;

/// <summary>When a letter comes.</summary>
public enum LetterMoment { Start, Story, RokStory, PlayerLevel, Season }

/// <summary>A letter from somebody in the city.</summary>
public sealed class Letter
{
    public int id;
    public LetterMoment moment;
    /// <summary>The number of story levels to win, or the player level to reach, depending on <see cref="moment"/>.</summary>
    public int from;
    public string sendName = "";
    public string title = "";
    public string content = "";
    public RewardAttr[] rewards = [];
}
