namespace Game.Framework;

/// <summary>One bundle of a list.</summary>
public sealed class ABInfoVO
{
    public int id;
    public string name = "";
    /// <summary>The checksum of its file.</summary>
    public uint crc;
    public uint size;
    /// <summary>The ids of the bundles that it depends on.</summary>
    public int[] dep = [];
    /// <summary>Null until it is loaded.</summary>
    public AssetBundle? bundle;
}
