namespace Game.Data;

// The steps of each tutorial: what the player has to do next. The numbers are part of the save.

/// <summary>Summoning the first hero.</summary>
public static class FirstHeroTutorial
{
    public const int Summon = 0, LeaveHall = 1, StartBattle = 2, Done = 3;
}

/// <summary>Upgrading the hero, then the slots of the first devices, and later equipping a better device.</summary>
public static class HeroTutorial
{
    /// <summary>The story levels, counted from 0, after which the player upgrades the hero and the slots.</summary>
    public const int HeroStage = 2, SlotStage = FeatureUnlocks.DevicesStage - 1;

    public const int OpenHero = 0, Upgrade = 1, LeaveHero = 2;
    public const int AwaitDevices = 3, OpenDevices = 4, OpenSlots = 5, UpgradeSlot = 6;
    public const int AwaitBetterDevice = 7, SelectDevice = 8, EquipDevice = 9, LeaveDevices = 10, Done = 11;
}

public static class SkillTutorial
{
    public const int OpenHero = 0, SelectSkill = 1, Upgrade = 2, Done = 3;
}

public static class SignInTutorial
{
    public const int OpenHub = 0, OpenSevenDays = 1, ClaimReward = 2, GoBack = 3, Done = 4;
}

/// <summary>Equipping the best cards and levelling up the first one.</summary>
public static class DeckTutorial
{
    public const int Open = 0, EquipBest = 1, SelectCard = 2;
    public const int OpenUpgrade = 3, ChooseMaterials = 4, LevelUp = 5, LeaveUpgrade = 6, LeaveDeck = 7, Done = 8;
}

/// <summary>The ways to get stronger, after a defeat.</summary>
public static class StrongerTutorial
{
    public const int Open = 0, ChooseWay = 1, Done = 2;
}

/// <summary>The first ranked battle, with a trial hero.</summary>
public static class RankedTutorial
{
    public const int Open = 0, Fight = 2, GoBack = 3, Done = 4;
}

/// <summary>The first ranked battle with the player's own team.</summary>
public static class RankedTeamTutorial
{
    public const int Open = 0, Fight = 2, Done = 3;
}

/// <summary>A mission to play a gold run, its reward, and a box.</summary>
public static class MissionTutorial
{
    public const int Open = 0, OpenGoldRun = 1, StartGoldRun = ModeTutorial.Start, Return = ModeTutorial.Done, ClaimRewards = 4, GoBack = 5, Done = 6;
}

/// <summary>Upgrading a gene, then a trial in the laboratory.</summary>
public static class GeneTutorial
{
    public const int OpenHero = 0, OpenGene = 1, Upgrade = 2, LeaveHero = 3;
    public const int OpenLaboratory = 4, OpenTrials = 5, OpenHeroes = 6, ChooseHero = 7, StartTrial = 8, LeaveLaboratory = 9, Done = 10;
}

/// <summary>The element trial, then making a capsule in the laboratory.</summary>
public static class ElementTutorial
{
    /// <summary>The story level, counted from 0, after which it is shown.</summary>
    public const int Stage = 14;

    public const int OpenModes = 0, Choose = 1, Start = 2, Fight = 3, LeaveTrial = 4;
    public const int OpenLaboratory = 5, MakeCapsule = 6, LeaveLaboratory = 7, Done = 8;
}

public static class RelicTutorial
{
    public const int Upgrade = 0, LeaveUpgrade = 1, LeaveRelics = 2, Done = 3;
}

public static class RuneTutorial
{
    public const int Open = 0, EquipBest = 1, GoBack = 2, Done = 3;
}

/// <summary>Fusing cards.</summary>
public static class FusionTutorial
{
    public const int Open = 0, SelectCards = 1, Fuse = 2, LookAtCard = 3, Done = 4;
}

/// <summary>The first visit to a game mode.</summary>
public static class ModeTutorial
{
    public const int OpenModes = 0, Choose = 1, Start = 2, Done = 3;
}

/// <summary>The first visit to the boss challenges.</summary>
public static class BossTutorial
{
    public const int OpenModes = 0, Choose = 1, Start = 3, Done = 4;
}

/// <summary>Whether the first expedition, which has a fixed area, has started.</summary>
public static class FirstExpedition
{
    public const int NotStarted = 0, Started = 3;
}

/// <summary>The older device screen.</summary>
public static class OldDeviceTutorial
{
    public const int Upgrade = 0, GoBack = 1, Done = 2, Skipped = 3;
}
