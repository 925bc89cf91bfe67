using System.Globalization;

namespace Game.Data;

/// <summary>
/// Levels by their short names, for developers: "F3" and "R12" of the two story lines, "F3-hard", "E40" of the tower, B boss, L element, T team,
/// Z final trial, X experience, G gold, C crystals, "P0" a ranked duel against a rival who is drawn, "W0" the training post.
/// </summary>
public static class LevelChoice
{
    private static readonly RolesId[] Duellists = [RolesId.斐恩琉瑟, RolesId.斐恩芮珂, RolesId.斐恩渥铎];
    /// <summary>The training post stands behind the levels of the event line.</summary>
    private const int TrainingPost = 5;

    /// <summary>Ends the name of a level in its hard form.</summary>
    public const string Hard = "-hard";

    /// <summary>The game opens with this level in place of the title.</summary>
    public static string? Asked { get; set; }

    /// <summary>Whether there is such a level: each has a file of its name.</summary>
    public static bool IsName(string level)
        => (level.EndsWith(Hard) ? level[..^Hard.Length] : level) is [_, .. var place] name
            && int.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out _) && Content.Has("Segments/" + name);

    /// <summary>The profile stands as if the player had just chosen it.</summary>
    public static void Take(DataManager profile, string level)
    {
        var place = int.Parse(level.AsSpan(1).TrimEnd(Hard), CultureInfo.InvariantCulture);
        (profile.gameMode, profile.gameDiffculty) = (ModeOf(level[0]), level.EndsWith(Hard) ? GameDiffculty.hard : GameDiffculty.easy);
        (profile.chapterType, profile.savePassChapterI) = (ChapterLevelType.斐恩篇, (level[0] == 'F' ? place : profile.ChapterMaxNum) - 1);
        // The tower's first floor is its first row.
        (profile.selectChapterI, profile.selectFinalChallengeI) = (level[0] == 'E' ? place - 1 : place, place);
        switch (level[0])
        {
            case 'R': (profile.chapterType, profile.selectLKChapterI) = (ChapterLevelType.罗克篇, place); break;
            case 'W': (profile.chapterType, profile.selectAcChapterI) = (ChapterLevelType.活动篇, TrainingPost); break;
            case 'P':
                profile.SavePaiweiTeamIds([.. Duellists.Select(static (hero, place) => new PVPRoleId(place, (int)hero, 0))]);
                profile.pvpHelper.brainTeamIds = profile.pvpHelper.GetRandomPlayer();
                break;
            // The monsters grow with the levels that are won.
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
