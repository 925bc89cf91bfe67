namespace Game.Data;

/// <summary>The steps of a hero's gene. They are numbered continuously here, while the tables count from 1 again in each stage.</summary>
public static class GeneSteps
{
    public const int StepsPerStage = 30;
    public const int LastStep = 300;

    public static int StageOf(int step) => Math.Max(1, (step + StepsPerStage - 1) / StepsPerStage);
    public static int InStage(int step) => step > 0 && step % StepsPerStage == 0 ? StepsPerStage : step % StepsPerStage;

    /// <summary>The next step after <paramref name="taken"/> steps.</summary>
    public static Gene After(int taken) => new(taken / StepsPerStage + 1, taken % StepsPerStage + 1);

    /// <summary>The rows of the first steps, as far as there are any.</summary>
    public static IEnumerable<GeneUpData> First(int count)
    {
        for (var taken = 0; taken < count; taken++)
        {
            var stage = ConfigData.Instance.geneUpConfigData.GetValueOrDefault(taken / StepsPerStage + 1);
            if (stage?.GetValueOrDefault(taken % StepsPerStage + 1) is not { } row) yield break;
            yield return row;
        }
    }

    /// <summary>Whether the hero's gene can be levelled up, or a free capsule fits into one of the hero's open slots.</summary>
    internal static bool AreOpen(DataManager profile, int heroId)
    {
        var geneId = profile.GetGeneIdByPlayer(heroId);
        var level = UDataSupport.Instance.GetItemLevel(geneId);
        if (level < (UDataManager.GetValueById<UDataItem>(geneId)?.levelLimit ?? 0))
        {
            var heroType = UDataManager.GetValueById<UDataItem>(heroId)?.roleType ?? 0;
            if (After(level).needLst.TryGetValue(heroType, out var needs)
                && needs.All(need => UDataSupport.Instance.GetItemCount(need.itemId) >= need.num)) return true;
        }
        return profile.GetUnusedCapsule().Count > 0 && CommonMgr.mInstance.UI is { } screens
            && profile.GetEmptyCapsuleSlotIndex(heroId, PlayerGear.CapsuleSlots)
                .Exists(slot => level >= screens.GetUnLockLv(heroId, slot));
    }
}
