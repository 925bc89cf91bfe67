namespace Game.Data;

public static partial class DataManagerExternal
{
    /// <summary>The trials of the laboratory. Member names stand in save keys.</summary>
    public enum TrialDifficult { 初级 = 0, 中级 = 1, 高级 = 2 }

    /// <summary>Whether a trial is over and its rewards can be collected.</summary>
    public static bool CheckYinZiCollection(this DataManager instance)
    {
        for (var i = 0; i < instance.timeDifficult.Length; i++)
        {
            var (trial, startKey) = ((TrialDifficult)i, $"trialTime_{(TrialDifficult)i}");
            if (!Saved.Flag($"isTrial_{trial}") || !UPlayerUtils.HasKey(startKey)) continue;
            if (instance.GetCurSeverTime().Since(Saved.Date(startKey)).TotalMinutes >= instance.timeDifficult[i]) return true;
        }
        return false;
    }
}
