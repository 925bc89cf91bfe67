namespace Game;

public static partial class DataManagerExternal
{
    /// <summary>The trials of the laboratory. Member names stand in save keys.</summary>
    public enum TrialDifficult { 初级 = 0, 中级 = 1, 高级 = 2 }

    /// <summary>Whether a trial is over and waits to be collected.</summary>
    public static bool CheckYinZiCollection(this DataManager instance)
    {
        for (var i = 0; i < instance.timeDifficult.Length; i++)
        {
            var trial = (TrialDifficult)i;
            if (!Saved.Flag($"isTrial_{trial}")) continue;
            var start = Texts.ToDate(UPlayerUtils.GetString($"trialTime_{trial}", ""), Time.Clock.Now);
            if ((instance.GetCurSeverTime() - start).TotalSeconds >= instance.timeDifficult[i] * 60) return true;
        }
        return false;
    }
}
