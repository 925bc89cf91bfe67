namespace Game.Screens;

/// <summary>Small pictures of a team's heroes with their ranks.</summary>
internal static class RivalPortraits
{
    public static string QualityIcon(int quality) => DataManager.player_DCBAS + (PlayerQuality)quality;

    /// <summary>Hides the slots without a hero.</summary>
    public static void Show(IReadOnlyList<Image> portraits, IReadOnlyList<Image> qualityIcons, IReadOnlyList<(int Hero, int Quality)> team)
    {
        for (var i = 0; i < portraits.Count; i++)
        {
            portraits[i].Object.SetActive(i < team.Count);
            qualityIcons[i].Object.SetActive(i < team.Count);
            if (i >= team.Count) continue;
            ImageUtil.SetSprite(portraits[i], DataManager.Instance.GetPVPRoleIcon(team[i].Hero));
            ImageUtil.SetSprite(qualityIcons[i], QualityIcon(team[i].Quality));
        }
    }

    public static string IconOf(int hero) => UDataManager.GetValueById<UDataItem>(hero)?.icon ?? "";
}
