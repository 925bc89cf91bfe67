namespace Game.Screens;

/// <summary>The pictures that stand for a hero: his rank, and his face in the skin that he wears.</summary>
public static class HeroBadge
{
    /// <summary>Shown as what he will be, while he isn't there yet.</summary>
    private const int ChampionToBe = (int)ItemIdEnum.瓦伦贡达;

    public static void Show(Image badge, int heroId) => ImageUtil.SetSprite(badge, DataManager.player_DCBAS + QualityOf(heroId));

    public static void ShowLarge(Image badge, int heroId) => ImageUtil.SetSprite(badge, DataManager.player_DCBAS_Big + QualityOf(heroId));

    /// <summary>The picture's name for the skin that the hero wears.</summary>
    public static string InSkin(string picture, int heroId)
        => DataManager.Instance.GetSkinIndex(heroId) is > 0 and var skin ? $"{picture}_{skin}" : picture;

    private static PlayerQuality QualityOf(int heroId)
        => heroId == ChampionToBe && UDataSupport.Instance.GetItemCount(heroId) <= 0 ? PlayerQuality.S
            : UDataSupport.Instance.GetPlayerQuality(heroId);
}
