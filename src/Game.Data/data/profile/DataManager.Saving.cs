namespace Game.Data;

/// <summary>
/// Loads and saves the roster and relic flags, the stars and the passed levels. Changes to these are lost without a call of
/// <see cref="SetSaveData"/>.
/// </summary>
public sealed partial class DataManager
{
    private const int FirstRelic = (int)ItemIdEnum.神器斐恩圣剑;

    public void SetLoadData()
    {
        for (var i = 0; i < _savePlayers.Length; i++)
        {
            var player = _savePlayers[i];
            player.itemId = (int)GetPlayerItemId(i);
            player.isUse = Saved.Flag($"Player{i}IsUse");
            for (var k = 0; k < player.saveSkills.Length; k++)
            {
                player.saveSkills[k] ??= new SkillProperty();
                player.saveSkills[k]!.skillId = GetSkillDamageId(player.itemId, k);
            }
        }
        for (var i = 0; i < _saveHallows.Length; i++)
        {
            var relic = _saveHallows[i] ??= new HallowProperty();
            relic.hallowId = FirstRelic + i;
            relic.isTempUse = Saved.Flag($"SaveHallowI{i}isTempUse");
        }
        ReadStars("chapter", chapterStars);
        ReadStars("chapterDiff", chapterStarsDiff);
        ReadStars("LKchapter", LKchapterStars);
        ReadStars("LKchapterDiff", LKchapterStarsDiff);
        savePassChapterI = ReadLastPassed("savePassChapterI", ChapterMaxNum);
        savePassDiffChapterI = ReadLastPassed("savePassDiffChapterI", ChapterMaxNum);
        savePassEndlessChapter = UPlayerUtils.GetInt("savePassEndlessChapter", 0);
        saveHisPassEndless = UPlayerUtils.GetInt("saveHisPassEndless", 0);
        saveFinalChallengeI = UPlayerUtils.GetInt("saveFinalChallengeI", -1);
        savePassLKChapterI = ReadLastPassed("savePassLKChapterI", LKChapterMaxNum);
        savePassDiffLKChapterI = ReadLastPassed("savepPassDiffLKChapterI", LKChapterMaxNum);
    }

    public void SetSaveData()
    {
        for (var i = 0; i < _savePlayers.Length; i++) Saved.SetFlag($"Player{i}IsUse", _savePlayers[i].isUse);
        for (var i = 0; i < _saveHallows.Length; i++)
        {
            Saved.SetFlag($"SaveHallowI{i}isTempUse", _saveHallows[i] is { isTempUse: true });
        }
        WriteStars("chapter", chapterStars);
        WriteStars("chapterDiff", chapterStarsDiff);
        WriteStars("LKchapter", LKchapterStars);
        WriteStars("LKchapterDiff", LKchapterStarsDiff);
        UPlayerUtils.Save("savePassChapterI", savePassChapterI);
        UPlayerUtils.Save("savePassDiffChapterI", savePassDiffChapterI);
        UPlayerUtils.Save("savePassEndlessChapter", savePassEndlessChapter);
        UPlayerUtils.Save("saveHisPassEndless", saveHisPassEndless);
        UPlayerUtils.Save("saveFinalChallengeI", saveFinalChallengeI);
        UPlayerUtils.Save("savePassLKChapterI", savePassLKChapterI);
        UPlayerUtils.Save("savepPassDiffLKChapterI", savePassDiffLKChapterI);
    }

    public void SetSaveEndless() => UPlayerUtils.Save("saveHisPassEndless", saveHisPassEndless);

    /// <summary>Calls <see cref="SetSaveData"/>; the parameters are ignored.</summary>
    public void upateGameSaveData(ItemType type, int count) => SetSaveData();

    /// <summary>The last level passed, or -1 for none. A saved value is limited to the levels that exist.</summary>
    private static int ReadLastPassed(string key, int levelCount) => Math.Clamp(UPlayerUtils.GetInt(key, -1), -1, levelCount - 1);

    private static void ReadStars(string keyPrefix, int[] stars)
    {
        for (var i = 0; i < stars.Length; i++) stars[i] = UPlayerUtils.GetInt($"{keyPrefix}{i}Stars", stars[i]);
    }

    private static void WriteStars(string keyPrefix, int[] stars)
    {
        for (var i = 0; i < stars.Length; i++) UPlayerUtils.Save($"{keyPrefix}{i}Stars", stars[i]);
    }
}
