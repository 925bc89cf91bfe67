namespace Game.Screens;

/// <summary>Small pictures of a team's heroes with their ranks.</summary>
internal static class RivalPortraits
{
    /// <summary>Returns the name of a picture for a skin; 0 stands for no skin.</summary>
    public static string InSkin(string picture, int skin) => skin > 0 ? $"{picture}_{skin}" : picture;

    public static string Grade(int quality) => DataManager.player_DCBAS + (PlayerQuality)quality;

    /// <summary>Hides the places without a hero.</summary>
    public static void Show(IReadOnlyList<Image> heads, IReadOnlyList<Image> grades, IReadOnlyList<(int Hero, int Quality)> team)
    {
        for (var i = 0; i < heads.Count; i++)
        {
            heads[i].Object.SetActive(i < team.Count);
            grades[i].Object.SetActive(i < team.Count);
            if (i >= team.Count) continue;
            ImageUtil.SetSprite(heads[i], DataManager.Instance.GetPVPRoleIcon(team[i].Hero));
            ImageUtil.SetSprite(grades[i], Grade(team[i].Quality));
        }
    }

    public static string IconOf(int hero) => UDataManager.GetValueById<UDataItem>(hero)?.icon ?? "";
}
