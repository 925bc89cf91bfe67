namespace Game.Screens;

/// <summary>The loading screen of a team battle: the player's hero, and the hero of the player who helps.</summary>
public sealed partial class LoadingPanel
{
    private const string PortraitPrefix = "UI_modeeq_hero";

    public SceneObject aidLoading;
    /// <summary>A second progress bar, between the two heroes.</summary>
    public Image aidProcessImage;
    public Text playerName;
    public Text playerFightText;
    public Image playerImage;
    public Image playerQuaImage;
    public Text aiderName;
    public Text aiderFightText;
    public Image aiderImage;
    public Image aiderQuaImage;

    private void ShowAiderLayout(InfoOfUser aider)
    {
        var profile = DataManager.Instance;
        var hero = profile.GetSelectRoleTeamIds()[0].roleId;
        var power = profile.GetPower(hero);
        playerName.text = Nickname.OfPlayer;
        playerFightText.text = Texts.Of(power);
        ShowHero(playerImage, playerQuaImage, hero);
        aiderName.text = aider.nickname ?? "";
        aiderFightText.text = Texts.Of((int)(power * Dice.Float(0.8f, 1.1f)));
        if (aider.roleInfo is [var aiderHero, ..]) ShowHero(aiderImage, aiderQuaImage, aiderHero.roleId);
    }

    private static void ShowHero(Image portrait, Image quality, int hero)
    {
        ImageUtil.SetSprite(portrait, PortraitPrefix + Texts.Of(DataManager.Instance.PlayerIds.IndexOf(hero)));
        ImageUtil.SetSprite(quality, DataManager.player_DCBAS_Big + UDataSupport.Instance.GetPlayerQuality(hero));
    }
}
