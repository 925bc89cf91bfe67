namespace Game.Data;

/// <summary>Rewards for spending: for a number of days with payments, during the anniversary, and since the player's first start.</summary>
public sealed partial class DataManager
{
    private static readonly SpendingMilestones PaymentDays = new("Acitvity");
    private static readonly SpendingMilestones AnniversarySpending = new("AnniverData");
    private static readonly SpendingMilestones PaymentsSinceStart = new("BoLanzhuoGift");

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
    public bool isGetAnniversary { get => GetFlag(); set => SetFlag(value); }
    public float anniversaryMoney { get => UPlayerUtils.GetFloat("anniversaryMoney", 0); set => UPlayerUtils.Save("anniversaryMoney", value); }

    public ActivityInfo GetActivityData(int id) => PaymentDays.Read(listActivity, id);
    public ActivityInfo GetAnniverData(int id) => AnniversarySpending.Read(listAnnivers, id, anniversaryMoney);
    public ActivityInfo GetBoLanZhuoData(int id) => PaymentsSinceStart.Read(listBoLanZhuo, id, USDKUtils.UPay.TotalPay - BoLanZhuoGiftMoney);
    public void SetAcitvityData(ActivityInfo info) => PaymentDays.Save(info);
    public void SetAnniverData(ActivityInfo Info) => AnniversarySpending.Save(Info);
    public void SetBoLanZhuoGiftData(ActivityInfo activityInfo) => PaymentsSinceStart.Save(activityInfo);

    /// <summary>Reads the steps. On a new day, clears today's payments and their bonuses.</summary>
    public void InitActivityData()
    {
        for (var i = 0; i < listActivity.Count; i++) listActivity[i] = GetActivityData(i);
        if (!Missions.HasNewDay) return;
        UPlayerUtils.Save("TodayPay", 0);
        for (var i = 0; i < listActivity.Count; i++) UPlayerUtils.Save($"TodayPayReward{listActivity[i].ActivityID}{i + 1}", 0);
    }

    /// <summary>
    /// Starts to count diamonds when the player first sees the anniversary. Its dates may not be known yet at the start of the game.
    /// </summary>
    public void BeginAnniversary()
    {
        if (isGetAnniversary || ServerDataControl.instance is not { isShowAnnivers: true }) return;
        anniversaryMoney = 0;
        isGetAnniversary = true;
    }

    /// <summary>What was paid before the first start doesn't count, nor what was spent before the anniversary.</summary>
    public void InitBoLanZhuoGiftData()
    {
        if (!isGetBoLanZhuoMoney)
        {
            BoLanZhuoGiftMoney = USDKUtils.UPay.TotalPay;
            isGetBoLanZhuoMoney = true;
        }
        BeginAnniversary();
        for (var i = 0; i < listAnnivers.Count; i++) listAnnivers[i] = GetAnniverData(i);
        for (var i = 0; i < listBoLanZhuo.Count; i++) listBoLanZhuo[i] = GetBoLanZhuoData(i);
    }
}
