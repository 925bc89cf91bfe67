namespace Game.Screens;

/// <summary>A short notice: a line of text that rises and fades.</summary>
public sealed class TipsPanel : UAlertTipItem
{
    public Text info;

    public override void SetText(string tip) => info.text = tip;
}
