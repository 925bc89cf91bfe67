namespace Game.Screens;

/// <summary>A past fight of the arena: both teams, and how many ranks the player gained.</summary>
public sealed class LeiTaiRecoreItem : Component
{
    public SceneObject obj_win;
    public SceneObject obj_failed;
    public Text txt_time;
    public Text txt_playerName;
    public Text txt_enemyName;
    public Text txt_myPower;
    public Text txt_enemyPower;
    public Text rankName;
    public Image[] myRoleIcon = [];
    public Image[] myRoleQuality = [];
    public Image[] enemyRoleIcon = [];
    public Image[] enemyRoleQuality = [];

    public void Init(PVPResultData data)
    {
        obj_win.SetActive(data.isSuccess);
        obj_failed.SetActive(!data.isSuccess);
        txt_time.text = ZhanBaoItem.FormatAge(Time.Clock.Now.Since(data.pvpEndTime));
        rankName.Object.SetActive(data.isSuccess);
        // A win against a lower-ranked player gains no ranks.
        rankName.text = Language.Of("排名上升了{0}名", Math.Max(data.enemyRank, 0));
        txt_playerName.text = Nickname.OfPlayer;
        txt_enemyName.text = data.enemyName;
        txt_myPower.text = Texts.Of(data.myPower);
        txt_enemyPower.text = Texts.Of(data.enemyPower);
        ShowTeam(data.myRoleInfo, myRoleIcon, myRoleQuality);
        ShowTeam(data.enemyRoleInfo, enemyRoleIcon, enemyRoleQuality);
    }

    /// <summary>Shows a team that is stored as "hero_rank;" for each hero.</summary>
    private static void ShowTeam(string team, Image[] portraits, Image[] qualityIcons)
        => RivalPortraits.Show(portraits, qualityIcons, SaveText.ParseList(team, fieldCount: 2, static numbers => (numbers[0], numbers[1]), ';'));
}
