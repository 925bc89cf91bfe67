namespace Game.Data;

/// <summary>
/// The progress of each tutorial: the number of the step that the player has to do next. The numbers are part of the save.
/// </summary>
public sealed partial class DataManager
{
    /// <summary>0 summon the first hero, 1 leave the hall, 2 start a battle, 3 done.</summary>
    public int guidePickCard { get => Kept(); set => Keep(value); }
    /// <summary>
    /// The hero: 0 open him, 1 upgrade him, 2 go back. Devices: 3 and 4 open them, 5 upgrade a slot, 6 go back. Better devices: 7 open them,
    /// 8 select one, 9 equip it, 10 go back, 11 done.
    /// </summary>
    public int guideHeroUpLv { get => Kept(); set => Keep(value); }
    /// <summary>0 open the hero, 1 select a skill, 2 upgrade it, 3 done.</summary>
    public int guideSkill { get => Kept(); set => Keep(value); }
    /// <summary>0 and 1 open the sign-in, 2 claim its reward, 3 go back, 4 done.</summary>
    public int guideSign { get => Kept(); set => Keep(value); }
    /// <summary>
    /// 0 open the deck, 1 equip the best cards, 2 select the new one, 3 open its upgrade, 4 choose materials, 5 level it up, 6 and 7 go back,
    /// 8 done.
    /// </summary>
    public int guideCardGroup { get => Kept(); set => Keep(value); }
    /// <summary>After a defeat: 0 open the ways to get stronger, 1 choose one, 2 done.</summary>
    public int guideLevelCard { get => Kept(); set => Keep(value); }
    /// <summary>The first ranked battle, with a lent hero: 0 open it, 2 pick the heroes and fight, 3 go back, 4 done.</summary>
    public int guideFirstPVP { get => Kept(); set => Keep(value); }
    /// <summary>The first ranked battle with the player's own team: 0 open it, 2 pick the heroes and fight, 3 done.</summary>
    public int guidePVP { get => Kept(); set => Keep(value); }
    /// <summary>0 open the missions, 1 and 2 play a gold run, 3 open them again, 4 claim the reward and a box, 5 go back, 6 done.</summary>
    public int guideMission { get => Kept(); set => Keep(value); }
    /// <summary>
    /// The gene: 0 and 1 open it, 2 upgrade it, 3 go back. A trial in the laboratory: 4 and 5 open it, 6 and 7 choose a hero, 8 start it, 9 go
    /// back, 10 done.
    /// </summary>
    public int guideGene { get => Kept(); set => Keep(value); }
    /// <summary>
    /// The element trial: 0 open the modes, 1 choose it, 2 start it, 3 fight, 4 close it, 5 leave the modes. A capsule: 6 make one, 7 go back,
    /// 8 done.
    /// </summary>
    public int guideElement { get => Kept(); set => Keep(value); }
    /// <summary>0 upgrade a relic, 1 and 2 go back, 3 done.</summary>
    public int guideHolyUpLv { get => Kept(); set => Keep(value); }
    /// <summary>0 open the runes, 1 equip the best ones, 2 go back, 3 done.</summary>
    public int guideRune { get => Kept(); set => Keep(value); }
    /// <summary>0 and 1 select cards, 2 fuse them, 3 look at the new one, 4 done.</summary>
    public int guideCardPoly { get => Kept(); set => Keep(value); }

    // Game modes: 0 open the modes, 1 choose this one, 2 start it, 3 done. For the boss challenge 3 is its start and 4 the end.
    public int guideExpLevel { get => Kept(); set => Keep(value); }
    public int guideMatLevel { get => Kept(); set => Keep(value); }
    public int guideUniverseLevel { get => Kept(); set => Keep(value); }
    public int guideExpeditioniLevel { get => Kept(); set => Keep(value); }
    public int guideEndless { get => Kept(); set => Keep(value); }
    public int guideBossLevel { get => Kept(); set => Keep(value); }

    /// <summary>0 until the first expedition has started, then 3.</summary>
    public int guideExpedition { get => Kept(); set => Keep(value); }
    /// <summary>The older device screen: 0 upgrade a slot, 1 go back, 2 done.</summary>
    public int guideDeviceUpLv { get => Kept(); set => Keep(value); }

    // No tutorial reads these.
    public int guideUnLockRole { get => Kept(); set => Keep(value); }
    public int guideCardSlim { get => Kept(); set => Keep(value); }
}
