namespace Game;

/// <summary>
/// Rewards for money paid or diamonds spent, in steps. A step is reached and then taken; its record is found by its place in the
/// list, which is its <see cref="ActivityInfo.ActivityID"/> too.
/// </summary>
public sealed partial class DataManager
{
    /// <summary>One step for every day on which enough was paid.</summary>
    public List<ActivityInfo> listActivity = [];
    /// <summary>Diamonds spent during the anniversary.</summary>
    public List<ActivityInfo> listAnnivers = [];
    /// <summary>Money paid since the player's first start.</summary>
    public List<ActivityInfo> listBoLanZhuo = [];

    public bool isGetBoLanZhuoMoney { get => Saved.Flag("BoLanZhuoMoney"); set => Saved.SetFlag("BoLanZhuoMoney", value); }
    public float BoLanZhuoGiftMoney
    {
        get => UPlayerUtils.GetFloat("BoLanZhuoGiftMoney", 0);
        set => UPlayerUtils.Save("BoLanZhuoGiftMoney", value);
    }
    public bool isGetAnniversary { get => Saved.Flag("isGetAnniversary"); set => Saved.SetFlag("isGetAnniversary", value); }
    public float anniversaryMoney { get => UPlayerUtils.GetFloat("anniversaryMoney", 0); set => UPlayerUtils.Save("anniversaryMoney", value); }

    public ActivityInfo GetActivityData(int id) => ReadStep(listActivity[id], "Acitvity", id);

    public ActivityInfo GetAnniverData(int id)
    {
        var step = ReadStep(listAnnivers[id], "AnniverData", id);
        return Reach(step, anniversaryMoney);
    }

    public ActivityInfo GetBoLanZhuoData(int id)
    {
        var step = ReadStep(listBoLanZhuo[id], "BoLanzhuoGift", id);
        return Reach(step, USDKUtils.UPay.TotalPay - BoLanZhuoGiftMoney);
    }

    public void SetAcitvityData(ActivityInfo info) => SaveStep(info, "Acitvity");
    public void SetAnniverData(ActivityInfo Info) => SaveStep(Info, "AnniverData");
    public void SetBoLanZhuoGiftData(ActivityInfo activityInfo) => SaveStep(activityInfo, "BoLanzhuoGift");

    /// <summary>Reads the steps. On a new day the marks of what was paid go.</summary>
    public void InitActivityData()
    {
        for (var i = 0; i < listActivity.Count; i++) listActivity[i] = GetActivityData(i);
        if (!IsNewMissionDay) return;
        UPlayerUtils.Save("TodayPay", 0);
        for (var i = 0; i < listActivity.Count; i++) UPlayerUtils.Save($"TodayPayReward{listActivity[i].ActivityID}{i + 1}", 0);
    }

    /// <summary>What was paid before the first start doesn't count, nor what was spent before the anniversary.</summary>
    public void InitBoLanZhuoGiftData()
    {
        if (!isGetBoLanZhuoMoney)
        {
            BoLanZhuoGiftMoney = USDKUtils.UPay.TotalPay;
            isGetBoLanZhuoMoney = true;
        }
        if (!isGetAnniversary && ServerDataControl.instance is { isShowAnnivers: true })
        {
            anniversaryMoney = 0;
            isGetAnniversary = true;
        }
        for (var i = 0; i < listAnnivers.Count; i++) listAnnivers[i] = GetAnniverData(i);
        for (var i = 0; i < listBoLanZhuo.Count; i++) listBoLanZhuo[i] = GetBoLanZhuoData(i);
    }

    private static ActivityInfo ReadStep(ActivityInfo step, string key, int id)
    {
        var record = UPlayerUtils.GetString(key + id, "").Split('_');
        step.isHave = Texts.ToInt(record[0]);
        step.isGet = record.Length > 1 ? Texts.ToInt(record[1]) : 0;
        return step;
    }

    private static void SaveStep(ActivityInfo step, string key) => UPlayerUtils.Save(key + step.ActivityID, $"{step.isHave}_{step.isGet}");

    private static ActivityInfo Reach(ActivityInfo step, float money)
    {
        if (money >= step.needMoney && step is { isHave: 0, isGet: 0 }) step.isHave = 1;
        return step;
    }
}
