namespace Game.Data;

using static DataManagerExternal;

/// <summary>A trial of the laboratory, in which a hero trains while the player is away. All its state is in the save store.</summary>
public sealed class HeroTrial(TrialDifficult difficulty)
{
    private static DataManager Profile => DataManager.Instance;

    public TrialDifficult trialDifficult => difficulty;
    public bool isTrial { get => Saved.Flag(Key("isTrial_")); set => Saved.SetFlag(Key("isTrial_"), value); }
    /// <summary>The hero; 0 for none.</summary>
    public int useRole { get => UPlayerUtils.GetInt(Key("trialUseRole_"), 0); set => UPlayerUtils.Save(Key("trialUseRole_"), value); }
    public DateTime trialTime
    {
        get => UPlayerUtils.HasKey(Key("trialTime_")) ? Saved.Date(Key("trialTime_")) : Profile.GetCurSeverTime();
        set => Saved.SetDate(Key("trialTime_"), value);
    }

    /// <summary>What the hero has reported so far.</summary>
    public string trialDialog { get => UPlayerUtils.GetString(Key("trialDialog_"), ""); set => UPlayerUtils.Save(Key("trialDialog_"), value); }

    public double Elapsed => Profile.GetCurSeverTime().Since(trialTime).TotalSeconds;
    public int HeroType => UDataManager.GetValueById<UDataItem>(useRole)?.roleType ?? 0;

    /// <summary>Draws what the hero finds, by the hero's type and rank. Every call draws new counts.</summary>
    public List<RewardAttr> Draw()
    {
        var rank = UDataSupport.Instance.GetItemLevel(Profile.GetPlayerQualityId(useRole));
        var row = ConfigData.Instance.trialConfigData.GetValueOrDefault((int)difficulty)?.GetValueOrDefault(HeroType)?.GetValueOrDefault(rank);
        if (row != null) return Parse(row.reward);
        DravoLog.Error("没有试炼奖励：", difficulty, HeroType, rank);
        return [];
    }

    public void Start()
    {
        trialTime = Profile.GetCurSeverTime();
        isTrial = true;
    }

    /// <summary>Ends the trial and pays its rewards.</summary>
    public List<RewardAttr> Finish()
    {
        isTrial = false;
        var rewards = Draw();
        Claims.Give(rewards);
        Profile.CountMission(MissionEveryDay.因子收集);
        return rewards;
    }

    /// <summary>Parses "item_min_max,..." and draws each count from its range, both ends included.</summary>
    public static List<RewardAttr> Parse(string data)
    {
        var entries = data.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var numbers = entries.Select(static entry => Array.ConvertAll(entry.Split('_'), static part => Texts.ToInt(part)));
        return [.. numbers.Select(static range => new RewardAttr(range[0], Dice.Int(range[1], range[2] + 1)))];
    }

    private string Key(string prefix) => prefix + difficulty;
}
