namespace Game.Screens;

/// <summary>One privilege of a VIP level. The line is hidden if the level has fewer.</summary>
public sealed class VipPrivilegeLine : Component
{
    public Text words;

    public void Show(string? privilege)
    {
        Object.SetActive(privilege != null);
        words.text = privilege ?? "";
    }
}
