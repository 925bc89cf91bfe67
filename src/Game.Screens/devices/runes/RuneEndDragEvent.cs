namespace Game.Screens;

/// <summary>A dragged rune was dropped.</summary>
public sealed class RuneEndDragEvent(RuneStoreItem runeStoreItem) : UGameEvent(RUNE_END_DRAG_EVENT)
{
    public const string RUNE_END_DRAG_EVENT = "RuneEndDragEvent";

    public RuneStoreItem runeStoreItem = runeStoreItem;
}
