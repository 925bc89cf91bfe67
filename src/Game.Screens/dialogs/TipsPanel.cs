namespace Game.Screens;

/// <summary>A short notice: a line of text that rises and fades.</summary>
public sealed class TipsPanel : UAlertTipItem
{
    public Text info;

    /// <summary>Reward lists end with a line break, which is trimmed here.</summary>
    public override void SetText(string tip) => info.text = tip.TrimEnd();
}
