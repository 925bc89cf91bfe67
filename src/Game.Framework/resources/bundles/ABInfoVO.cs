namespace Game.Framework;

/// <summary>One bundle of a list.</summary>
public sealed class ABInfoVO
{
    public int id;
    public string name = "";
    /// <summary>The sum of the bytes of its file.</summary>
    public uint crc;
    public uint size;
    /// <summary>The bundles that it needs, by id.</summary>
    public int[] dep = [];
    /// <summary>Null until it is loaded.</summary>
    public AssetBundle? bundle;
}
