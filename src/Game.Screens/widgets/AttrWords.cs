namespace Game.Screens;

/// <summary>Writes an attribute as the player sees it.</summary>
public static class AttrWords
{
    public static string Of(int attrType, int value) => $"{Language.Of(((DerectAttrEnum)attrType).ToString())}+{Texts.Of(value)}";

    /// <summary>One of the extra attributes of a device, in the colour of its stars.</summary>
    public static string Of(DeviceAdditiveAttrInfo extra, Color colour) => $"<color=#{Hex(colour)}>{Of(extra.attrType, extra.attrValue)}</color>";

    private static string Hex(Color colour) => $"{Part(colour.R)}{Part(colour.G)}{Part(colour.B)}{Part(colour.A)}";

    private static string Part(float share) => ((int)MathF.Round(share * 255)).ToString("X2");
}
