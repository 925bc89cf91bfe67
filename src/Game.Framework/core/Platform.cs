namespace Game.Framework;

/// <summary>The kind of device that the game runs on.</summary>
public enum PlatformKind { Desktop, Editor, Android, IPhone }

/// <summary>How the bridges reach the publisher's services.</summary>
public enum BridgeKind
{
    /// <summary>A phone with the publisher's classes; on a desktop, local classes replace them.</summary>
    Publisher,
    /// <summary>A device without them: every call returns its fallback.</summary>
    None,
    /// <summary>Developer mode: answers come from the settings of the <see cref="USDKLinker"/>.</summary>
    Editor,
}

/// <summary>The platform that the code sees. The bridges see a phone with the publisher's services, everything above them a desktop.</summary>
public sealed record Platform
{
    public static Platform Current { get; set; } = new();

    static Platform() => World.AfterReset += () => Current = new Platform();

    public PlatformKind Kind { get; init; }
    public BridgeKind Bridge { get; init; }

    public bool IsAndroid => Kind == PlatformKind.Android;
    public bool IsIOS => Kind == PlatformKind.IPhone;
    public bool IsPhone => IsAndroid || IsIOS;
    public bool IsEditor => Kind == PlatformKind.Editor;
}
