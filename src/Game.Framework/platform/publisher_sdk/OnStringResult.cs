namespace Game.Framework;

/// <summary>Waits for one answer of the publisher's library.</summary>
public sealed class OnStringResult : UTools_StringCallback;
