namespace Game.Framework;

/// <summary>A watched value has changed. The same event object is reused for every change, so keep the id, not the event.</summary>
public sealed class UGameDataChanedEvent(int dataId) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "LGameDataChanedEvent";

    public int dataId = dataId;
}
