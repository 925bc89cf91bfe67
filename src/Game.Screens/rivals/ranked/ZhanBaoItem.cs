namespace Game.Screens;

/// <summary>A row for one of the last ranked fights.</summary>
public sealed class ZhanBaoItem : Component
{
    public SceneObject obj_win;
    public SceneObject obj_failed;
    public Text txt_time;
    public Image img_playerDivision;
    public Image img_playerHeadIcon;
    public Text txt_playerName;
    public Image img_enemyHeadIcon;
    public Image img_enemyDivision;
    public Text txt_enemyName;
    public Text txt_score;
    public Text txt_addScore;
    public Text txt_subScore;

    private static DataManager Profile => DataManager.Instance;

    public void Init(PVPResultData data)
    {
        obj_win.SetActive(data.isSuccess);
        obj_failed.SetActive(!data.isSuccess);
        txt_time.text = FormatAge(Time.Clock.Now.Since(data.pvpEndTime));
        ImageUtil.SetSprite(img_playerDivision, Profile.GetDivisionSprite(data.curPvpDivision));
        ImageUtil.SetSprite(img_playerHeadIcon, Profile.pvpPlayerIcon);
        txt_playerName.text = Nickname.OfPlayer;
        ImageUtil.SetSprite(img_enemyHeadIcon, data.enemySprite);
        ImageUtil.SetSprite(img_enemyDivision, Profile.GetDivisionSprite(data.curPvpEnemyDivision));
        txt_enemyName.text = data.enemyName;
        txt_score.text = Texts.Of(data.curPvpScore);
        txt_addScore.Object.SetActive(data.isSuccess);
        txt_addScore.text = "+" + Texts.Of(data.pvpAddScore);
        txt_subScore.Object.SetActive(!data.isSuccess && data.pvpAddScore != 0);
        txt_subScore.text = Texts.Of(data.pvpAddScore);
    }

    internal static string FormatAge(TimeSpan age) => age switch
    {
        { TotalDays: >= 1 } => Language.Of("{0}天前", (int)age.TotalDays),
        { TotalHours: >= 1 } => Language.Of("{0}小时前", (int)age.TotalHours),
        _ => Language.Of("{0}分钟前", Math.Max((int)age.TotalMinutes, 1)),
    };
}
