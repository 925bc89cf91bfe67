namespace Game;

/// <summary>What kind of thing an item id stands for. Cards and capsules count only as far as their tables reach.</summary>
public static class ItemRange
{
    public static bool IsCard(int id)
        => id >= (int)ItemIdEnum.CardStart && id < (int)ItemIdEnum.CardStart + ConfigData.Instance.cardConfigData.Count;

    public static bool IsCapsule(int id)
        => id >= (int)ItemIdEnum.胶囊起始 && id < (int)ItemIdEnum.胶囊起始 + ConfigData.Instance.capsuleConfidData.Count;

    public static bool IsDevice(int id) => id is >= (int)ItemIdEnum.DeviceStart and <= (int)ItemIdEnum.DeviceEnd;
    public static bool IsRune(int id) => id is >= (int)ItemIdEnum.RuneStart and <= (int)ItemIdEnum.RuneEnd;
}
