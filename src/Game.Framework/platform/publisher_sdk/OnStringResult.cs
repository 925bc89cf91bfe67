namespace Game.Framework;

/// <summary>Waits for one answer to the publisher's library.</summary>
public sealed class OnStringResult : UTools_StringCallback;
