using System.Collections;

namespace Game.Screens;

/// <summary>
/// The shared dialog's list of the rewards of a sweep. The player owns them before they are shown; levels are gained when the bar reaches
/// them, or when the dialog is closed before.
/// </summary>
public sealed class PushSaoDangSuccessPanel : Component
{
    private const int ExperienceId = (int)ItemIdEnum.角色经验;
    private const float LevelFillSeconds = 0.5f;
    private const float RollSeconds = 1;

    public Text txt_level;
    public SceneObject obj_lvAdd;
    public Text txt_expAdd;
    public SceneObject obj_expWord;
    public Image img_curexpTiao;
    public Image img_addExpTiao;
    public ScrollView scrollRect;
    public SaoDangSuccessItem[] items = [];
    public SoundClip? ac_successOnece;
    public SoundClip? ac_successTenTimes;

    public int addExp { get; private set; }
    /// <summary>The experience from which the bar grows.</summary>
    public int beforeExp { get; private set; }
    /// <summary>The screen to which closing leads.</summary>
    public PanelName comeFromPanel { get; private set; }

    private static UDataSupport Store => UDataSupport.Instance;

    public void RefreshPanel(int saoDangTimes, PanelName comeFromPanel)
    {
        if (comeFromPanel != PanelName.无) this.comeFromPanel = comeFromPanel;
        SoundManager.self.SetEffectAC(saoDangTimes == 1 ? ac_successOnece : ac_successTenTimes);
        obj_lvAdd.Hide();
        RefreshExp(rollUp: false);
        if (DataManager.Instance.gameDiffculty is not (GameDiffculty.easy or GameDiffculty.hard))
        {
            DravoLog.Error("关卡难度有问题");
            return;
        }
        if (StoryLine.Current.Drops is not { data: var row }) return;
        var baseExp = row.GetExperience(DataManager.Instance.gameDiffculty == GameDiffculty.hard, isFirstWin: false);
        addExp = saoDangTimes * (int)(baseExp * (1 + Store.ExpPercentAdd()));
        Claims.Give(ExperienceId, addExp);
        GetResultReward(saoDangTimes);
        StartRoutine(nameof(RollUpExpNum));
        RefreshExp(rollUp: true);
        StartRoutine(nameof(RollScrollRect));
    }

    /// <summary>Draws the rewards of each sweep separately.</summary>
    public void GetResultReward(int saoDangTimes)
    {
        for (var i = 0; i < items.Length; i++)
        {
            if (i >= saoDangTimes)
            {
                items[i].Object.Hide();
                continue;
            }
            var drops = StoryLine.Current.Drops!.GetDropResult(isClear: true);
            items[i].Show(drops);
            foreach (var drop in drops) Claims.Give(drop.itemId, drop.count);
        }
    }

    /// <summary>Shows the player's level and experience. With <paramref name="rollUp"/> the bar grows to the present value.</summary>
    public void RefreshExp(bool rollUp)
    {
        while (!PlayerExperience.IsAtMaxLevel && PlayerExperience.Needed <= 0) PlayerExperience.LevelUp();
        txt_level.text = Texts.Of(PlayerExperience.Level);
        obj_expWord.SetActive(!PlayerExperience.IsAtMaxLevel);
        if (PlayerExperience.IsAtMaxLevel)
        {
            img_curexpTiao.fillAmount = 1;
            StopRoutine(nameof(RollUpExpNum));
            txt_expAdd.text = ULanguageManager.GetString("已满级");
            return;
        }
        if (rollUp)
        {
            StartRoutine(nameof(RollUpExp));
            return;
        }
        beforeExp = PlayerExperience.Owned;
        img_curexpTiao.fillAmount = img_addExpTiao.fillAmount = (float)beforeExp / PlayerExperience.Needed;
        txt_expAdd.text = "0";
    }

    public void OnClickToGoBack()
    {
        var returnPanel = comeFromPanel;
        comeFromPanel = PanelName.无;
        GetInParents<PushPanel>(withHidden: true)!.OnClickToGoBack(returnPanel);
    }

    protected override void OnDisabled() => PlayerExperience.LevelUpFully();

    private IEnumerator RollUpExp()
    {
        var owned = PlayerExperience.Owned;
        var needed = PlayerExperience.Needed;
        var isLevelUp = owned >= needed;
        var (target, seconds) = isLevelUp ? (needed, LevelFillSeconds) : (owned, RollSeconds);
        var timer = 0f;
        while (timer < seconds)
        {
            timer += Time.Step;
            img_addExpTiao.fillAmount = float.Lerp(beforeExp, target, MathF.Min(timer / seconds, 1)) / needed;
            yield return null;
        }
        if (!isLevelUp) yield break;
        img_curexpTiao.fillAmount = img_addExpTiao.fillAmount = 0;
        PlayerExperience.LevelUp();
        beforeExp = 0;
        obj_lvAdd.Show();
        RefreshExp(rollUp: true);
    }

    private IEnumerator RollUpExpNum() => LerpRoutine.Count(from: 0, addExp, RollSeconds, count => txt_expAdd.text = Texts.Of(count));

    /// <summary>Scrolls from the first row to the last.</summary>
    private IEnumerator RollScrollRect() => LerpRoutine.To(from: 1, to: 0, RollSeconds, position => scrollRect.VerticalPosition = position);
}
