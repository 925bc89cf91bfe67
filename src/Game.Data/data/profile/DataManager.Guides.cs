namespace Game.Data;

/// <summary>The progress of each tutorial: the step that the player has to do next.</summary>
public sealed partial class DataManager
{
    /// <summary>Whether the player has yet to win the first level, which is a tutorial too.</summary>
    public bool IsNewPlayer => savePassChapterI < 0;

    /// <summary>A step of <see cref="FirstHeroTutorial"/>.</summary>
    public int guidePickCard { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="HeroTutorial"/>.</summary>
    public int guideHeroUpLv { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="SkillTutorial"/>.</summary>
    public int guideSkill { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="SignInTutorial"/>.</summary>
    public int guideSign { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="DeckTutorial"/>.</summary>
    public int guideCardGroup { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="StrongerTutorial"/>.</summary>
    public int guideLevelCard { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="RankedTutorial"/>.</summary>
    public int guideFirstPVP { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="RankedTeamTutorial"/>.</summary>
    public int guidePVP { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="MissionTutorial"/>.</summary>
    public int guideMission { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="GeneTutorial"/>.</summary>
    public int guideGene { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="ElementTutorial"/>.</summary>
    public int guideElement { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="RelicTutorial"/>.</summary>
    public int guideHolyUpLv { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="RuneTutorial"/>.</summary>
    public int guideRune { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="FusionTutorial"/>.</summary>
    public int guideCardPoly { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>A step of <see cref="OldDeviceTutorial"/>.</summary>
    public int guideDeviceUpLv { get => ReadNumber(); set => SaveNumber(value); }

    // Game modes: steps of ModeTutorial, and of BossTutorial for the boss challenges.
    public int guideExpLevel { get => ReadNumber(); set => SaveNumber(value); }
    public int guideMatLevel { get => ReadNumber(); set => SaveNumber(value); }
    public int guideUniverseLevel { get => ReadNumber(); set => SaveNumber(value); }
    public int guideExpeditioniLevel { get => ReadNumber(); set => SaveNumber(value); }
    public int guideEndless { get => ReadNumber(); set => SaveNumber(value); }
    public int guideBossLevel { get => ReadNumber(); set => SaveNumber(value); }

    /// <summary>A value of <see cref="FirstExpedition"/>.</summary>
    public int guideExpedition { get => ReadNumber(); set => SaveNumber(value); }

    // No tutorial reads these.
    public int guideUnLockRole { get => ReadNumber(); set => SaveNumber(value); }
    public int guideCardSlim { get => ReadNumber(); set => SaveNumber(value); }
}
