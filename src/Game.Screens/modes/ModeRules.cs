namespace Game.Screens;

/// <summary>What happens when the hero has fallen.</summary>
public enum HeroDeathAction
{
    Revive, Defeat, NextHero, NextRound,
}

/// <summary>
/// What the screens need to know about each game mode. A new mode is a new row here; the goals of its levels are in
/// <see cref="LevelGoalManager"/>.
/// </summary>
public sealed record ModeRules(string Name)
{
    /// <summary>Opens the screen where the mode's battles are selected, and to which they lead back.</summary>
    public Action OpenLevels { get; init; } = ShowMap;
    /// <summary>Shows the result of a battle; true for a victory.</summary>
    public Action<bool> ShowResult { get; init; } = GameResultPanel.Show;
    public HeroDeathAction OnHeroDeath { get; init; }
    /// <summary>Whether a battle has no goal: it is won when its time is over.</summary>
    public bool IsWonOnTimeout { get; init; }
    public bool HasStars { get; init; }
    /// <summary>Null for modes that aren't entered from the hub, or are always available there.</summary>
    public ModeGate? Gate { get; init; }

    private static readonly ModeRules Resources = new("")
    {
        OpenLevels = ResLevelPreparPanel.Show, ShowResult = ResModelResultPanel.Show, IsWonOnTimeout = true,
    };

    private static readonly Dictionary<GameMode, ModeRules> RulesByMode = new()
    {
        [GameMode.剧情] = new("剧情") { HasStars = true },
        [GameMode.BOSS] = new("领主挑战")
        {
            OpenLevels = ChallengesPanel.Show, ShowResult = BossResultPanel.Show, OnHeroDeath = HeroDeathAction.Defeat, HasStars = true,
            Gate = new(static () => Profile.savePassDiffChapterI >= 2, "困难模式通关1-3关后解锁"),
        },
        [GameMode.PVP] = new("竞技场")
        {
            OpenLevels = PVPSelectPanel.Show, OnHeroDeath = HeroDeathAction.NextRound,
            // Battles against other players show a victory themselves.
            ShowResult = static isWon =>
            {
                if (!isWon) GameResultPanel.Show(isSuccess: false);
            },
            Gate = new(static () => PassedStage >= 5, "通关2-1关后解锁"),
        },
        [GameMode.经验] = Resources with { Name = "经验道场", Gate = new(static () => PassedStage >= 11, "通关3-2关后解锁") },
        [GameMode.金币] = Resources with { Name = "金币关", Gate = new(static () => PassedStage >= 10, "通关3-1关后解锁") },
        [GameMode.水晶] = Resources with { Name = "水晶关", Gate = new(static () => PassedStage >= 17, "通关4-3关后解锁") },
        [GameMode.远征] = new("远征")
        {
            OpenLevels = static () => ExpeditionPanel.Show(callBack: null),
            Gate = new(static () => PassedStage >= 9, "通关2-5关后解锁"),
        },
        [GameMode.组队] = new("组队")
        {
            OpenLevels = EquipLevelShowPanel.Show, ShowResult = EquipResultPanel.Show,
            Gate = new(static () => PlayerExperience.Level >= 30 && PassedStage >= 17, "等级达到30级且打完第4-3关"),
        },
        [GameMode.无尽] = new("无尽之塔")
        {
            OpenLevels = EndlessPanel.Show, ShowResult = EndlessResultPanel.Show, OnHeroDeath = HeroDeathAction.Defeat,
            Gate = new(static () => PlayerExperience.Level >= 20 && PassedStage >= 15, "等级达到20级且打完第4-1关"),
        },
        [GameMode.元素试炼] = new("元素试炼")
        {
            OpenLevels = ElementChallengePanel.Show, ShowResult = ElementResultPanel.Show,
            Gate = new(static () => Profile.isUnLockElement(), "未到开启时间，请等候") { CoverText = "10点到14点，18点到22点开放" },
        },
        [GameMode.终极试炼] = new("终极试炼")
        {
            OpenLevels = FinalChallengeSelectPanel.Show, ShowResult = FinalChallengeResultPanel.Show, OnHeroDeath = HeroDeathAction.NextHero,
            Gate = new(static () => PlayerExperience.Level >= 18, "角色等级达到18级解锁"),
        },
    };

    /// <summary>The rules of the mode that was selected last.</summary>
    public static ModeRules Current => Of(Profile.gameMode);

    private static DataManager Profile => DataManager.Instance;
    private static int PassedStage => Profile.savePassChapterI;

    /// <summary>Modes without a row have the rules of the story.</summary>
    public static ModeRules Of(GameMode mode) => RulesByMode.GetValueOrDefault(mode) ?? RulesByMode[GameMode.剧情];

    private static void ShowMap()
    {
        if (StoryLine.Current == StoryLine.Feyn) SelectLevelPanel.Show();
        else SelectLKLevelPanel.Show();
    }
}

/// <summary>When a mode becomes available, and what a press on it tells until then.</summary>
public sealed record ModeGate(Func<bool> IsOpen, string Tip)
{
    /// <summary>The text on the mode's cover in the hub, if it differs from the tip.</summary>
    public string CoverText { get; init; } = Tip;
}
