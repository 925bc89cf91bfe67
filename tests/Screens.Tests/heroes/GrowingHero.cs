namespace Game.Tests;

/// <summary>A world in which the player owns the first hero and has opened the upgrade screen.</summary>
public sealed class GrowingHero : IDisposable
{
    public const int Hero = Luce, Rank = 571, Point = 1101, Piece = LucePieces, GeneItem = 1204;

    public ScreensWorld World { get; } = new();

    public static UDataSupport Store => UDataSupport.Instance;
    public static LumaronUpgradePanel Screen => LumaronUpgradePanel.Instance!;
    public static int[] Skills => [.. SkillTraining.SkillsOf(Hero)];

    public GrowingHero(bool isOwned = true)
    {
        World.Profile.curPlayerI = 0;
        if (isOwned) Store.AddItemCount(Hero, 1);
    }

    public void Show(bool isSkill = false) => LumaronUpgradePanel.Show(null, isSkill);

    public void Dispose() => World.Dispose();
}
