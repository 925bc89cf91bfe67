namespace Game.Framework;

/// <summary>The kind of device on which the game runs.</summary>
public enum PlatformKind { Desktop, Editor, Android, IPhone }

/// <summary>How the bridges reach the publisher's services.</summary>
public enum BridgeKind
{
    /// <summary>A phone with the publisher's classes; on a desktop the local ones take their place.</summary>
    Publisher,
    /// <summary>A device without them: every call takes its fallback.</summary>
    None,
    /// <summary>The developer's switch: answers come from the settings of the link component.</summary>
    Editor,
}

/// <summary>Which platform the code sees. The bridges see the publisher's phone; everything above them a desktop.</summary>
public sealed record Platform
{
    public static Platform Current { get; set; } = new();

    static Platform() => World.Emptied += () => Current = new Platform();

    public PlatformKind Kind { get; init; }
    public BridgeKind Bridge { get; init; }

    public bool IsAndroid => Kind == PlatformKind.Android;
    public bool IsIOS => Kind == PlatformKind.IPhone;
    public bool IsEditor => Kind == PlatformKind.Editor;
}
