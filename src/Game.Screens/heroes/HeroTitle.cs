namespace Game;

/// <summary>What a hero is called at his rank, and the kind of hero that he is.</summary>
public static class HeroTitle
{
    private const string Champion = "王者";
    private static readonly string[] Kinds = ["力量型", "敏捷型", "智力型"];

    /// <summary>The strongest hero is a champion before he is won.</summary>
    public static string Of(int heroId)
    {
        var store = UDataSupport.Instance;
        return Of((int)store.GetPlayerQuality(heroId), heroId == (int)ItemIdEnum.瓦伦贡达 && store.GetItemCount(heroId) <= 0);
    }

    public static string Of(int quality, bool isSpecial) => isSpecial ? Champion : quality switch
    {
        2 => "强者",
        3 => "英雄",
        4 => Champion,
        5 => "史诗",
        6 => "传说",
        _ => "勇士",
    };

    /// <summary>For types from 1 on.</summary>
    public static string KindOf(int roleType) => Kinds.ElementAtOrDefault(roleType - 1) ?? "";
}
