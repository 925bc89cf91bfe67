using System.Globalization;

namespace Game.Data;

/// <summary>
/// Short names of levels, for developers: "F3" and "R12" of the two story lines, "F3-hard", "E40" of the tower, B boss, L element, T team, Z
/// final trial, X experience, G gold, C crystals, "P0" a ranked duel against a random rival, "W0" the training post.
/// </summary>
public static class LevelShortcuts
{
    private static readonly RolesId[] Duellists = [RolesId.斐恩琉瑟, RolesId.斐恩芮珂, RolesId.斐恩渥铎];
    /// <summary>The index of the training post, which comes after the levels of the event line.</summary>
    private const int TrainingPost = 5;

    /// <summary>The suffix for the hard form of a level.</summary>
    public const string HardSuffix = "-hard";

    /// <summary>The level that the game opens instead of the title, if there is one.</summary>
    public static string? RequestedLevel { get; set; }

    /// <summary>Whether the level exists: each has a file of its name.</summary>
    public static bool IsLevelName(string level)
    {
        var name = level.EndsWith(HardSuffix) ? level[..^HardSuffix.Length] : level;
        if (name.Length == 0) return false;
        return int.TryParse(name[1..], NumberStyles.None, CultureInfo.InvariantCulture, out _) && Content.Has("Segments/" + name);
    }

    /// <summary>Prepares the profile as if the player had just chosen the level.</summary>
    public static void SelectLevel(DataManager profile, string level)
    {
        var number = int.Parse(level.AsSpan(1).TrimEnd(HardSuffix), CultureInfo.InvariantCulture);
        profile.gameMode = ModeOf(level[0]);
        profile.gameDiffculty = level.EndsWith(HardSuffix) ? GameDiffculty.hard : GameDiffculty.easy;
        profile.chapterType = ChapterLevelType.斐恩篇;
        profile.savePassChapterI = (level[0] == 'F' ? number : profile.ChapterMaxNum) - 1;
        // Floors are counted from 1, their rows from 0.
        profile.selectChapterI = level[0] == 'E' ? number - 1 : number;
        profile.selectFinalChallengeI = number;
        switch (level[0])
        {
            case 'R':
                profile.chapterType = ChapterLevelType.罗克篇;
                profile.selectLKChapterI = number;
                break;
            case 'W':
                profile.chapterType = ChapterLevelType.活动篇;
                profile.selectAcChapterI = TrainingPost;
                break;
            case 'P':
                profile.SavePaiweiTeamIds([.. Duellists.Select(static (hero, position) => new PVPRoleId(position, (int)hero, 0))]);
                profile.pvpHelper.brainTeamIds = profile.pvpHelper.GetRandomPlayer();
                break;
            // The level of the monsters depends on the levels won so far.
            case 'Z': profile.saveFinalChallengeI = number - 1; break;
            case 'T': profile.pvpHelper.GetRandomAidPlayerI(); break;
            case 'B': profile.curBossChallengeType = (ChallengeType)number; break;
        }
    }

    private static GameMode ModeOf(char letter) => letter switch
    {
        'B' => GameMode.BOSS,
        'E' => GameMode.无尽,
        'Z' => GameMode.终极试炼,
        'L' => GameMode.元素试炼,
        'T' => GameMode.组队,
        'X' => GameMode.经验,
        'G' => GameMode.金币,
        'C' => GameMode.水晶,
        'P' => GameMode.PVP,
        _ => GameMode.剧情,
    };
}
