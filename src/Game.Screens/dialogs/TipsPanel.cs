namespace Game.Screens;

/// <summary>A short notice: a line of text that rises and fades.</summary>
public sealed class TipsPanel : UAlertTipItem
{
    public Text info;

    /// <summary>Lists of what has come end each line, the last one too.</summary>
    public override void SetText(string tip) => info.text = tip.TrimEnd();
}
