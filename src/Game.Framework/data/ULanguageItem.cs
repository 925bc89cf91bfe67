namespace Game.Framework;

/// <summary>Shows the text of a key in the first <see cref="Text"/> on or below its object.</summary>
public sealed class ULanguageItem : Component
{
    public string key = "";
    /// <summary>The target text; found on first use if empty.</summary>
    public Text? component;

    public void UpdateText()
    {
        if (!component.Exists()) component = GetInChildren<Text>(withHidden: true);
        if (component != null && key != "") component.text = ULanguageManager.GetString(key);
    }

    protected override void OnStarted() => UpdateText();
}
