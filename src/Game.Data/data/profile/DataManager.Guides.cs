namespace Game.Data;

/// <summary>The progress of each tutorial: the step that the player has to do next.</summary>
public sealed partial class DataManager
{
    /// <summary>Whether the player has yet to win the first level, which is a tutorial too.</summary>
    public bool IsNewPlayer => savePassChapterI < 0;

    /// <summary>A step of <see cref="FirstHeroTutorial"/>.</summary>
    public int guidePickCard { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="HeroTutorial"/>.</summary>
    public int guideHeroUpLv { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="SkillTutorial"/>.</summary>
    public int guideSkill { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="SignInTutorial"/>.</summary>
    public int guideSign { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="DeckTutorial"/>.</summary>
    public int guideCardGroup { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="StrongerTutorial"/>.</summary>
    public int guideLevelCard { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="RankedTutorial"/>.</summary>
    public int guideFirstPVP { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="RankedTeamTutorial"/>.</summary>
    public int guidePVP { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="MissionTutorial"/>.</summary>
    public int guideMission { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="GeneTutorial"/>.</summary>
    public int guideGene { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="ElementTutorial"/>.</summary>
    public int guideElement { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="RelicTutorial"/>.</summary>
    public int guideHolyUpLv { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="RuneTutorial"/>.</summary>
    public int guideRune { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="FusionTutorial"/>.</summary>
    public int guideCardPoly { get => Kept(); set => Keep(value); }
    /// <summary>A step of <see cref="OldDeviceTutorial"/>.</summary>
    public int guideDeviceUpLv { get => Kept(); set => Keep(value); }

    // Game modes: steps of ModeTutorial, and of BossTutorial for the boss challenges.
    public int guideExpLevel { get => Kept(); set => Keep(value); }
    public int guideMatLevel { get => Kept(); set => Keep(value); }
    public int guideUniverseLevel { get => Kept(); set => Keep(value); }
    public int guideExpeditioniLevel { get => Kept(); set => Keep(value); }
    public int guideEndless { get => Kept(); set => Keep(value); }
    public int guideBossLevel { get => Kept(); set => Keep(value); }

    /// <summary>A value of <see cref="FirstExpedition"/>.</summary>
    public int guideExpedition { get => Kept(); set => Keep(value); }

    // No tutorial reads these.
    public int guideUnLockRole { get => Kept(); set => Keep(value); }
    public int guideCardSlim { get => Kept(); set => Keep(value); }
}
