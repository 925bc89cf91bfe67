namespace Game.Screens;

/// <summary>A number of diamonds to reach during the New Year event, and the reward for it.</summary>
public abstract class DiamondMilestone : Component
{
    public RewardItem item;
    public SceneObject getBtn;
    public SceneObject alreadyGetObj;
    public Text desText;
    public Text txt_progress;
    public RewardAttr attr = new();

    private bool isEncode;

    /// <summary>The milestone, masked from the first <see cref="Init"/> on.</summary>
    protected abstract int Goal { get; set; }
    protected abstract int Total { get; }
    protected abstract string Description { get; }
    protected abstract string KeyPrefix { get; }

    private int RequiredCount => isEncode ? MethodExtension.Decode(Goal) : Goal;
    private string ClaimKey => KeyPrefix + Texts.Of(RequiredCount);

    public void Init()
    {
        if (!isEncode)
        {
            attr.num = MethodExtension.Encode(attr.num);
            Goal = MethodExtension.Encode(Goal);
            isEncode = true;
        }
        item.Init(attr, encode: true, size: 60);
        desText.text = Language.Of(Description, RequiredCount);
        alreadyGetObj.SetActive(Saved.Flag(ClaimKey));
        getBtn.SetActive(CanGet());
        txt_progress.Object.SetActive(Total < RequiredCount);
        txt_progress.text = $"{Texts.Of(Total)}/{Texts.Of(RequiredCount)}";
    }

    public bool CanGet() => !Saved.Flag(ClaimKey) && Total >= RequiredCount;

    public void OnClickGet()
    {
        if (!CanGet()) return;
        Saved.SetFlag(ClaimKey, true);
        RewardPopUp.Give(new RewardAttr(attr.itemId, MethodExtension.Decode(attr.num)));
        Init();
        GetInParents<NewYearActivityUI>(withHidden: true)?.RefreshRedP();
    }
}

/// <summary>A milestone of diamonds that were bought with money.</summary>
public sealed class NewyearBuyDiamondItem : DiamondMilestone
{
    public int buyCount;

    protected override int Goal { get => buyCount; set => buyCount = value; }
    protected override int Total => DataManager.Instance.NewYearBuyDiamondCount;
    protected override string Description => "累积充值{0}钻石";
    protected override string KeyPrefix => "newyearDiamondbuyCount";
}

/// <summary>A milestone of diamonds that were spent.</summary>
public sealed class NewyearCostDiamondItem : DiamondMilestone
{
    public int costCount;

    protected override int Goal { get => costCount; set => costCount = value; }
    protected override int Total => DataManager.Instance.NewYearCostDiamondCount;
    protected override string Description => "累积消耗{0}钻石";
    protected override string KeyPrefix => "newyearDiamondCostCount";
}
