namespace Game.Screens;

/// <summary>What represents a hero: rank, class, and the picture in the equipped skin.</summary>
public static class HeroBadge
{
    /// <summary>Shown with the final rank while the hero isn't owned.</summary>
    private const int ChampionHero = (int)ItemIdEnum.瓦伦贡达;
    private static readonly string[] Classes = ["力量型", "敏捷型", "智力型"];

    public static void Show(Image badge, int heroId) => ImageUtil.SetSprite(badge, DataManager.player_DCBAS + QualityOf(heroId));

    public static void ShowLarge(Image badge, int heroId) => ImageUtil.SetSprite(badge, DataManager.player_DCBAS_Big + QualityOf(heroId));

    /// <summary>Returns strength, agility or wisdom; empty for a hero without a class.</summary>
    public static string ClassOf(int roleType) => Classes.ElementAtOrDefault(roleType - 1) ?? "";

    /// <summary>Returns the name of a picture in the skin that the hero has equipped.</summary>
    public static string InSkin(string picture, int heroId) => PictureNames.InSkin(picture, DataManager.Instance.GetSkinIndex(heroId));

    private static PlayerQuality QualityOf(int heroId)
    {
        var isUnownedChampion = heroId == ChampionHero && UDataSupport.Instance.GetItemCount(heroId) <= 0;
        return isUnownedChampion ? PlayerQuality.S : UDataSupport.Instance.GetPlayerQuality(heroId);
    }
}
