namespace Game.Data;

public static partial class DataManagerExternal
{
    /// <summary>The trials of the laboratory. Member names are part of save keys.</summary>
    public enum TrialDifficult { 初级 = 0, 中级 = 1, 高级 = 2 }

    /// <summary>Whether a trial is over and its rewards can be collected.</summary>
    public static bool CheckYinZiCollection(this DataManager instance)
    {
        for (var i = 0; i < instance.timeDifficult.Length; i++)
        {
            var trial = (TrialDifficult)i;
            var startKey = $"trialTime_{trial}";
            if (!Saved.Flag($"isTrial_{trial}") || !UPlayerUtils.HasKey(startKey)) continue;
            if (instance.GetCurSeverTime().Since(Saved.Date(startKey)).TotalMinutes >= instance.timeDifficult[i]) return true;
        }
        return false;
    }
}
