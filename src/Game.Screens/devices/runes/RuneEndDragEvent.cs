namespace Game.Screens;

/// <summary>A rune was let go over the screen.</summary>
public sealed class RuneEndDragEvent(RuneStoreItem runeStoreItem) : UGameEvent(RUNE_END_DRAG_EVENT)
{
    public const string RUNE_END_DRAG_EVENT = "RuneEndDragEvent";

    public RuneStoreItem runeStoreItem = runeStoreItem;
}
