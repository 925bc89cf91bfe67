namespace Game.Screens;

/// <summary>
/// The element trial: each day another element and one of its two lords, whose strength grows with the player's. On Sundays all elements are
/// open.
/// </summary>
public sealed class ElementChallengePanel : UPanelBase<ElementChallengePanel>
{
    private const int StaminaId = (int)ItemIdEnum.能量;
    /// <summary>Also part of the text in <see cref="RefreshPanel"/>.</summary>
    private const int StaminaCost = 15;
    private const int BossCount = 2;

    public ElementItem[] eleItems = [];
    public WeekDial week;
    public Image ground;
    public BossModelView boss;
    public Image img_element;
    public Text txt_bossName;
    public Text txt_needFight;
    public Text txt_curFight;
    public Color strong = Color.White;
    public Color weak = Color.White;
    public Text txt_challengeTime;
    public RewardItem[] rewardItem = [];
    /// <summary>Whether each reward is guaranteed.</summary>
    public Text[] txt_miaoshu = [];
    public Tab obj_commonBtn;
    public Tab obj_difficultBtn;
    public TeamPick team;
    public GuideInfo guideStart;
    public GuideInfo guideClose;

    /// <summary>The selected element.</summary>
    public ElementItem elementItem { get; private set; }
    /// <summary>Which of the element's lords was drawn as the boss.</summary>
    public int randoIndex { get; private set; }

    /// <summary>The game mode to return to: the player may have come here from the sources of an item.</summary>
    private GameMode previousMode;

    private static DataManager Profile => DataManager.Instance;
    private static int Today => (int)Profile.GetCurSeverTime().DayOfWeek;
    private static bool IsHard => Profile.gameDiffculty == GameDiffculty.hard;

    public static void Show() => Open().Init();

    public void Init()
    {
        Profile.gameDiffculty = GameDiffculty.easy;
        randoIndex = Dice.Int(0, BossCount);
        elementItem = eleItems[Today];
        week.Begin(Today);
        RefreshPanel(isChange: true);
        if (Profile.savePassChapterI != ElementTutorial.Stage) return;
        switch (Profile.guideElement)
        {
            case ElementTutorial.Start:
                Hint.Show(guideStart, static () => Profile.guideElement = ElementTutorial.Fight);
                break;
            case ElementTutorial.LeaveTrial:
                Hint.Show(guideClose, static () => Profile.guideElement = ElementTutorial.OpenLaboratory);
                break;
        }
    }

    public void SelectElement(ElementItem element)
    {
        if (!element.IsOpenOn(Today))
        {
            Tip.Show("时间未到，暂未开启");
            return;
        }
        elementItem = element;
        RefreshPanel(isChange: true);
    }

    /// <summary>Refreshes the screen. The boss's model is replaced with <paramref name="isChange"/>, or if the element has changed.</summary>
    public void RefreshPanel(bool isChange)
    {
        var previousItem = elementItem;
        RefreshItem();
        var power = Profile.GetPower(Profile.GetSelectRoleTeamIds()[0].roleId);
        var requiredPower = ElementLords.RecommendedPower(IsHard);
        txt_challengeTime.text = "消耗体力15点";
        txt_bossName.text = LevelGoalManager.Instance!.EnemyName(elementItem.BossOf(randoIndex));
        txt_needFight.text = Texts.Of(requiredPower);
        txt_curFight.text = Texts.Of(power);
        txt_curFight.color = power < requiredPower ? weak : strong;
        if (isChange || elementItem != previousItem) ShowBossModel(elementItem);
        RefreshReward();
    }

    /// <summary>If midnight has closed the selected element, that of the new day is selected.</summary>
    public void RefreshItem()
    {
        var today = Today;
        if (!elementItem.IsOpenOn(today)) elementItem = eleItems[today];
        foreach (var element in eleItems) element.Init(Profile.gameDiffculty, today);
        obj_commonBtn.IsOn = !IsHard;
        obj_difficultBtn.IsOn = IsHard;
    }

    public void ShowBossModel(ElementItem item)
    {
        week.TurnTo(item.index);
        ImageUtil.SetSprite(ground, $"trial_ground_{item.index}");
        ImageUtil.SetSprite(img_element, $"week_{item.index}");
        boss.Show(item.BossOf(randoIndex));
    }

    /// <summary>Shows the guaranteed rewards first, then the possible ones.</summary>
    public void RefreshReward()
    {
        var stage = elementItem.Stage;
        var guaranteedDrops = (IsHard ? stage?.DiffDropItemList : stage?.DropItemList) ?? [];
        var drops = guaranteedDrops.Concat((IsHard ? stage?.DiffRateDropmList : stage?.RateDropList) ?? []).ToArray();
        for (var i = 0; i < rewardItem.Length; i++)
        {
            rewardItem[i].Object.SetActive(i < drops.Length);
            if (i >= drops.Length) continue;
            rewardItem[i].Show(drops[i].id, count: 0);
            txt_miaoshu[i].text = i < guaranteedDrops.Count ? "必掉" : "?";
        }
    }

    public void OnClickNormal() => SetDifficulty(GameDiffculty.easy);
    public void OnClickDifficult() => SetDifficulty(GameDiffculty.hard);

    public void OnClickStartGame()
    {
        if (!elementItem.IsOpenOn(Today))
        {
            Tip.Show("时间未到，暂未开启");
            RefreshPanel(isChange: false);
            return;
        }
        if (!UDataSupport.Instance.UseItemCount(StaminaId, StaminaCost))
        {
            Tip.Show("体力不足，请补充体力");
            return;
        }
        HidePanelSelf();
        Profile.curLevelDataItem = elementItem.Stage;
        Profile.selectChapterI = elementItem.levelIndex[randoIndex];
        LoadingPanel.EnterBattle();
    }

    public override void OnClose()
    {
        if (team.CloseList()) return;
        Profile.gameMode = previousMode;
        GoBack();
    }

    protected override void _Awake()
    {
        team.onHeroSelected = () => RefreshPanel(isChange: false);
        elementItem = eleItems[Today];
        week.Begin(Today);
    }

    protected override void _OnEnable()
    {
        CurrencyPanel.Show();
        if (Profile.gameMode != GameMode.元素试炼) previousMode = Profile.gameMode;
        Profile.gameMode = GameMode.元素试炼;
        StartRoutine(Midnight.Watch(() => RefreshPanel(isChange: false)));
    }

    private void SetDifficulty(GameDiffculty difficulty)
    {
        Profile.gameDiffculty = difficulty;
        RefreshPanel(isChange: false);
    }
}
