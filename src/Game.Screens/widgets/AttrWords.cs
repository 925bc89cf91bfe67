namespace Game.Screens;

/// <summary>An attribute as the player reads it.</summary>
public static class AttrWords
{
    /// <summary>A value that grew by a share: only a small one has decimals.</summary>
    public static string Of(float value) => Texts.Of(MathF.Round(value, value < 10 ? 1 : 0));

    public static string Of(int attrType, int value) => $"{Language.Of(((DerectAttrEnum)attrType).ToString())}+{Texts.Of(value)}";

    /// <summary>One of the extra attributes of a device, in the colour of its stars.</summary>
    public static string Of(DeviceAdditiveAttrInfo extra, Color colour) => $"<color=#{Hex(colour)}>{Of(extra.attrType, extra.attrValue)}</color>";

    private static string Hex(Color colour) => $"{Part(colour.R)}{Part(colour.G)}{Part(colour.B)}{Part(colour.A)}";

    private static string Part(float share) => ((int)MathF.Round(share * 255)).ToString("X2");
}
