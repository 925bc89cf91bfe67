namespace Game.Framework;

/// <summary>Shows the text of a key in the first text at or below its object.</summary>
public sealed class ULanguageItem : Component
{
    public string key = "";
    /// <summary>What shows it; found at the first use when left out.</summary>
    public Text? component;

    public void UpdateText()
    {
        if (!component.Exists()) component = GetInChildren<Text>(true);
        if (component != null && key != "") component.text = ULanguageManager.GetString(key);
    }

    protected override void OnStarted() => UpdateText();
}
