namespace Game.Screens;

/// <summary>What a capsule adds, in up to two lines.</summary>
public static class CapsuleWords
{
    public static string Of(int capsuleId, int level)
        => string.Join("\n", DataManager.Instance.GetCapsuleDttrLst(ConfigData.Instance.capsuleConfidData[capsuleId][level]).Take(2)
            .Select(attr => $"{Language.Of(attr.derectAttrEnum.ToString())}+{Value(attr)}"));

    private static string Value(CapsuleDttr attr)
        => attr.derectAttrEnum == DerectAttrEnum.技能冷却 ? Texts.Of(attr.value * 100) + "%" : Texts.Of(attr.value);
}
