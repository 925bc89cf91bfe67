namespace Game.Data;

/// <summary>The progress of each guided tour: 0 at first, then the last step that the screens have saved.</summary>
public sealed partial class DataManager
{
    public int guideCardGroup { get => Kept(); set => Keep(value); }
    public int guideSkill { get => Kept(); set => Keep(value); }
    public int guideSign { get => Kept(); set => Keep(value); }
    public int guideExpLevel { get => Kept(); set => Keep(value); }
    public int guideMatLevel { get => Kept(); set => Keep(value); }
    public int guideUniverseLevel { get => Kept(); set => Keep(value); }
    public int guideExpeditioniLevel { get => Kept(); set => Keep(value); }
    public int guideLevelCard { get => Kept(); set => Keep(value); }
    public int guideBossLevel { get => Kept(); set => Keep(value); }
    public int guidePickCard { get => Kept(); set => Keep(value); }
    public int guideMission { get => Kept(); set => Keep(value); }
    public int guideHolyUpLv { get => Kept(); set => Keep(value); }
    public int guideHeroUpLv { get => Kept(); set => Keep(value); }
    public int guideDeviceUpLv { get => Kept(); set => Keep(value); }
    public int guideCardPoly { get => Kept(); set => Keep(value); }
    public int guidePVP { get => Kept(); set => Keep(value); }
    public int guideFirstPVP { get => Kept(); set => Keep(value); }
    public int guideEndless { get => Kept(); set => Keep(value); }
    public int guideGene { get => Kept(); set => Keep(value); }
    public int guideElement { get => Kept(); set => Keep(value); }
    public int guideRune { get => Kept(); set => Keep(value); }
    public int guideExpedition { get => Kept(); set => Keep(value); }
    public int guideUnLockRole { get => Kept(); set => Keep(value); }
    public int guideCardSlim { get => Kept(); set => Keep(value); }
}
