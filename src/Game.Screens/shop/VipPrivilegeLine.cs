namespace Game.Screens;

/// <summary>One of the things that a VIP level promises. Its place is empty where the level has fewer.</summary>
public sealed class VipPrivilegeLine : Component
{
    public Text words;

    public void Show(string? promise)
    {
        Object.SetActive(promise != null);
        words.text = promise ?? "";
    }
}
