namespace Game.Screens;

/// <summary>What stands for a hero: his rank, his class, and his face in the skin that he wears.</summary>
public static class HeroBadge
{
    /// <summary>Shown as what he will be, while he isn't there yet.</summary>
    private const int ChampionToBe = (int)ItemIdEnum.瓦伦贡达;
    private static readonly string[] Classes = ["力量型", "敏捷型", "智力型"];

    public static void Show(Image badge, int heroId) => ImageUtil.SetSprite(badge, DataManager.player_DCBAS + QualityOf(heroId));

    public static void ShowLarge(Image badge, int heroId) => ImageUtil.SetSprite(badge, DataManager.player_DCBAS_Big + QualityOf(heroId));

    /// <summary>Strength, agility or wisdom; empty for who has none.</summary>
    public static string ClassOf(int roleType) => Classes.ElementAtOrDefault(roleType - 1) ?? "";

    /// <summary>The picture's name for the skin that the hero wears.</summary>
    public static string InSkin(string picture, int heroId)
        => DataManager.Instance.GetSkinIndex(heroId) is > 0 and var skin ? $"{picture}_{skin}" : picture;

    private static PlayerQuality QualityOf(int heroId)
        => heroId == ChampionToBe && UDataSupport.Instance.GetItemCount(heroId) <= 0 ? PlayerQuality.S
            : UDataSupport.Instance.GetPlayerQuality(heroId);
}
