namespace Game.Screens;

/// <summary>A short notice: a line of text that rises and fades. The more there is to read, the longer it stays.</summary>
public sealed class TipsPanel : UAlertTipItem
{
    private const float SecondsToNotice = 0.5f;
    private const float MostSeconds = 4;
    private const float LettersPerSecond = 22;
    /// <summary>Reading a Chinese character takes as long as reading this many letters.</summary>
    private const int LettersPerCharacter = 3;
    private const char FirstCharacter = '\u2E80';

    public Text info;

    /// <summary>Reward lists end with a line break, which is trimmed here.</summary>
    public override void SetText(string tip)
    {
        info.text = tip.TrimEnd();
        if (Get<TweenComponent>()?.step is not [var rise, .., var fade]) return;
        var letters = info.Shown.Sum(static letter => letter >= FirstCharacter ? LettersPerCharacter : 1);
        var longer = MathF.Max(0, MathF.Min(SecondsToNotice + letters / LettersPerSecond, MostSeconds) - rise.seconds);
        rise.seconds += longer;
        fade.delay += longer;
    }
}
