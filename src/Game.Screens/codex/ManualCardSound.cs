namespace Game.Screens;

/// <summary>A card comes forward with a flick; a dark one only answers.</summary>
internal static class ManualCardSound
{
    public static void Play(int cardId)
        => SoundManager.Play(UDataSupport.Instance.GetItemCount(cardId) > 0 ? "codex.card" : "codex.missing");
}
