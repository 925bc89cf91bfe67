namespace Game.Data;

/// <summary>The three star boxes on each map page of the first story line.</summary>
public sealed partial class DataManager
{
    private const int BoxesPerPage = 3;
    private const int StarsPerBox = 5;

    public bool IsLevelBoxGet(int boxIndex) => Saved.Flag(BoxKey(selectPlanetI, boxIndex));
    public void SetLevelBoxGet(int boxIndex) => Saved.SetFlag(BoxKey(selectPlanetI, boxIndex), true);

    /// <summary>Whether the page's stars have earned a box that is still closed.</summary>
    public bool CheckCanGetBox(int page)
    {
        var levelStars = gameDiffculty == GameDiffculty.hard ? chapterStarsDiff : chapterStars;
        var stars = levelStars.Skip(page * LevelGoalManager.LevelsPerPage).Take(LevelGoalManager.LevelsPerPage).Sum();
        for (var box = 0; box < BoxesPerPage; box++)
        {
            if (stars >= StarsPerBox * (box + 1) && !Saved.Flag(BoxKey(page, box))) return true;
        }
        return false;
    }

    private string BoxKey(int page, int boxIndex) => $"isGetBox_{gameDiffculty}_{page}_{boxIndex}";
}
