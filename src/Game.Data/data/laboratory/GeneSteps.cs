namespace Game.Data;

/// <summary>The steps of a hero's gene. They are numbered continuously here, while the tables count from 1 again in each stage.</summary>
public static class GeneSteps
{
    public const int StepsPerStage = 30;
    public const int LastStep = 300;

    public static int StageOf(int step) => Math.Max(1, (step + StepsPerStage - 1) / StepsPerStage);
    public static int StepInStage(int step) => step > 0 && step % StepsPerStage == 0 ? StepsPerStage : step % StepsPerStage;

    /// <summary>The next step after <paramref name="stepsTaken"/> steps.</summary>
    public static Gene NextStep(int stepsTaken) => new(stepsTaken / StepsPerStage + 1, stepsTaken % StepsPerStage + 1);

    /// <summary>The rows of the first steps, as far as there are any.</summary>
    public static IEnumerable<GeneUpData> First(int count)
    {
        for (var step = 0; step < count; step++)
        {
            var stage = ConfigData.Instance.geneUpConfigData.GetValueOrDefault(step / StepsPerStage + 1);
            if (stage?.GetValueOrDefault(step % StepsPerStage + 1) is not { } row) yield break;
            yield return row;
        }
    }

    /// <summary>Whether the hero's gene can be levelled up, or a free capsule fits into one of the hero's open slots.</summary>
    internal static bool HasUpgrade(DataManager profile, int heroId)
    {
        var geneId = profile.GetGeneIdByPlayer(heroId);
        var level = UDataSupport.Instance.GetItemLevel(geneId);
        if (level < (UDataManager.GetValueById<UDataItem>(geneId)?.levelLimit ?? 0))
        {
            var heroType = UDataManager.GetValueById<UDataItem>(heroId)?.roleType ?? 0;
            if (NextStep(level).needLst.TryGetValue(heroType, out var materials)
                && materials.All(material => UDataSupport.Instance.GetItemCount(material.itemId) >= material.num)) return true;
        }
        return profile.GetUnusedCapsule().Count > 0 && CommonMgr.mInstance.UI is { } screens
            && profile.GetEmptyCapsuleSlotIndex(heroId, PlayerGear.CapsuleSlots)
                .Exists(slot => level >= screens.GetUnLockLv(heroId, slot));
    }
}
