namespace Game.Screens;

/// <summary>Writes an attribute as the player sees it.</summary>
public static class AttributeText
{
    public static string Of(int attrType, int value) => $"{Language.Of(((DerectAttrEnum)attrType).ToString())}+{Texts.Of(value)}";

    /// <summary>One of the extra attributes of a device, in the color of its stars.</summary>
    public static string Of(DeviceAdditiveAttrInfo extra, Color color) => $"<color=#{Hex(color)}>{Of(extra.attrType, extra.attrValue)}</color>";

    private static string Hex(Color color) => $"{ToHexByte(color.R)}{ToHexByte(color.G)}{ToHexByte(color.B)}{ToHexByte(color.A)}";

    private static string ToHexByte(float channel) => ((int)MathF.Round(channel * 255)).ToString("X2");
}
