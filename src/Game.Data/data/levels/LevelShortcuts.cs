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
    public const string Hard = "-hard";

    /// <summary>The level that the game opens instead of the title, if there is one.</summary>
    public static string? Requested { get; set; }

    /// <summary>Whether the level exists: each has a file of its name.</summary>
    public static bool IsName(string level)
        => (level.EndsWith(Hard) ? level[..^Hard.Length] : level) is [_, .. var place] name
            && int.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out _) && Content.Has("Segments/" + name);

    /// <summary>Prepares the profile as if the player had just chosen the level.</summary>
    public static void Take(DataManager profile, string level)
    {
        var place = int.Parse(level.AsSpan(1).TrimEnd(Hard), CultureInfo.InvariantCulture);
        profile.gameMode = ModeOf(level[0]);
        profile.gameDiffculty = level.EndsWith(Hard) ? GameDiffculty.hard : GameDiffculty.easy;
        profile.chapterType = ChapterLevelType.斐恩篇;
        profile.savePassChapterI = (level[0] == 'F' ? place : profile.ChapterMaxNum) - 1;
        // Floors are counted from 1, their rows from 0.
        profile.selectChapterI = level[0] == 'E' ? place - 1 : place;
        profile.selectFinalChallengeI = place;
        switch (level[0])
        {
            case 'R': (profile.chapterType, profile.selectLKChapterI) = (ChapterLevelType.罗克篇, place); break;
            case 'W': (profile.chapterType, profile.selectAcChapterI) = (ChapterLevelType.活动篇, TrainingPost); break;
            case 'P':
                profile.SavePaiweiTeamIds([.. Duellists.Select(static (hero, place) => new PVPRoleId(place, (int)hero, 0))]);
                profile.pvpHelper.brainTeamIds = profile.pvpHelper.GetRandomPlayer();
                break;
            // The level of the monsters depends on the levels won so far.
            case 'Z': profile.saveFinalChallengeI = place - 1; break;
            case 'T': profile.pvpHelper.GetRandomAidPlayerI(); break;
            case 'B': profile.curBossChallengeType = (ChallengeType)place; break;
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
