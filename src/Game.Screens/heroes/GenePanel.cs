namespace Game.Screens;

/// <summary>The gene page. A hero's gene is upgraded step by step, thirty for each stage, and unlocks capsule slots.</summary>
public sealed partial class GenePanel : Component
{
    /// <summary>The tutorial adds factors if the player has no more than this many.</summary>
    private const int MaxGuideFactors = 99;
    private static readonly int[] FactorIds = [(int)ItemIdEnum.力量因子, (int)ItemIdEnum.敏捷因子, (int)ItemIdEnum.智力因子];

    public ShowRoleTotalAttr attr;
    public Text txt_Title;
    public Text txt_nowLevel;
    public Text txt_addValue;
    /// <summary>The materials for the next step.</summary>
    public ShowItemIconAndNum[] items = [];
    public Text txt_num1;
    public Text txt_num2;
    public Text txt_num3;
    public Text txt_num4;
    /// <summary>The background, which lies below the tabs and covers the stage.</summary>
    public SceneObject? obj_bg;
    public Image img_gene;
    /// <summary>Shown when a stage has just been completed.</summary>
    public SceneObject obj_Tupo;
    /// <summary>Shown when the player doesn't own the hero.</summary>
    public SceneObject obj_Ishave;
    public SceneObject obj_max;
    public SceneObject obj_isMax;
    public SceneObject btn_up;
    public SceneObject obj_levelUpRedPoint;
    /// <summary>The red point while a finished stage is shown.</summary>
    public SceneObject obj_BreakRedPoint;
    public LightPoints steps;
    public List<CapsuleSlot> capsuleSlots = [];
    public GuideInfo guideUplv;

    public int playerId { get; private set; }
    /// <summary>The item whose level counts the steps of the gene.</summary>
    public int nowGeneEnum { get; private set; }
    public int nowLevel { get; private set; }
    public int nowStage { get; private set; } = 1;
    public int nextLevel { get; private set; }
    public int nextStage { get; private set; } = 1;
    public List<UInternalItem> needLst { get; private set; } = [];

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private bool IsMaxLevel => (UDataManager.GetValueById<UDataItem>(nowGeneEnum)?.levelLimit ?? 0) < nextLevel;

    public void Init()
    {
        obj_bg?.Show();
        Object.Show();
        RefreshNum();
        Refersh();
    }

    public void OnClose()
    {
        Object.Hide();
        obj_bg?.Hide();
    }

    public void RefreshNum()
    {
        Text[] counts = [txt_num1, txt_num2, txt_num3, txt_num4];
        for (var i = 0; i < counts.Length; i++) counts[i].text = Texts.Of(Store.GetItemCount((int)ItemIdEnum.力量因子 + i));
    }

    public void Refersh()
    {
        playerId = (int)Profile.CurPlayerId;
        obj_Ishave.SetActive(Store.GetItemCount(playerId) <= 0);
        var slotInfos = CardSlotManager.Instance!.GetCapsuleSlotInfosByRoleId(playerId);
        for (var i = 0; i < Math.Min(capsuleSlots.Count, slotInfos.Count); i++) capsuleSlots[i].Init(i, slotInfos[i].unlockLv);
        nowGeneEnum = Profile.GetGeneIdByPlayer(playerId);
        ImageUtil.SetSprite(img_gene, UDataManager.GetValueById<UDataItem>(nowGeneEnum)?.icon ?? "");
        nowLevel = Store.GetItemLevel(nowGeneEnum);
        nextLevel = nowLevel + 1;
        nowStage = GeneSteps.StageOf(nowLevel);
        nextStage = GeneSteps.StageOf(nextLevel);
        obj_max.SetActive(IsMaxLevel);
        obj_isMax.SetActive(!IsMaxLevel);
        obj_Tupo.SetActive(!IsMaxLevel && nowLevel > 0 && nowLevel % GeneSteps.StepsPerStage == 0);
        txt_Title.text = IsMaxLevel ? "10阶基因组" : Language.Of("{0}阶基因组", nowLevel / GeneSteps.StepsPerStage + 1);
        txt_nowLevel.text = nowStage == 1 ? Language.Of("1阶{0}级", nowLevel) : Language.Of("{0}阶{1}级", nowStage, GeneSteps.StepInStage(nowLevel));
        // The last stage stays full.
        var firstStep = IsMaxLevel ? nowLevel - GeneSteps.StepsPerStage : nowLevel / GeneSteps.StepsPerStage * GeneSteps.StepsPerStage;
        steps.Show(playerId, nowLevel, firstStep, firstStep + GeneSteps.StepsPerStage);
        attr.Refresh(isGene: true);
        if (!IsMaxLevel) ShowNextStep(new Gene(nextStage, GeneSteps.StepInStage(nextLevel)));
        CheckRedPoint();
        ShowTutorial();
    }

    public void CheckRedPoint()
    {
        var canUpgrade = !IsMaxLevel && MissingMaterial.Of(needLst) == null;
        NextButton.Highlight(btn_up, canUpgrade);
        obj_levelUpRedPoint.SetActive(canUpgrade);
        obj_BreakRedPoint.SetActive(canUpgrade);
        LumaronUpgradePanel.Instance!.MarkTabs();
    }

    public void OnClickToUp()
    {
        if (nextLevel > GeneSteps.LastStep) return;
        if (MissingMaterial.Of(needLst) is { } missingItem)
        {
            MissingMaterial.Report(missingItem);
            return;
        }
        var price = new UPayItem
        {
            priceInFragments = [.. needLst], count = nextLevel, priceInRMB = -1, giveReward = $"2${nowGeneEnum}${nextLevel}$$",
        };
        USDKUtils.UPay.Upgrade(price, nowGeneEnum, nextLevel, USDKUtils.UCommon.TopChargePageId, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功) return;
            ShowFigurePanel.ShowFightValue(playerId, prePower: 0);
            Tip.Show("升级成功", UPanelManager.UpgradeSound);
            RefreshNum();
            Refersh();
        }, callChargeWhenCoinOrDiamondNotEnough: true);
    }

    protected override void OnEnabled()
    {
        this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
        {
            if (change.itemId is < (int)ItemIdEnum.力量因子 or > (int)ItemIdEnum.宓罗斯之星碎片) return;
            RefreshNum();
            Refersh();
        });
        this.Listen(CapsuleEquipedEvent.CAPSULE_EQUIPED_EVENT, Refersh);
        this.Listen<CapsuleUpLvEvent>(CapsuleUpLvEvent.CAPSULE_UPLV_EVENT, change =>
        {
            if (change.isUp) Refersh();
        });
    }

    private void ShowNextStep(Gene nextGene)
    {
        var gain = nextGene.attrEnum == DerectAttrEnum.技能冷却 ? Texts.Of(nextGene.attrPercent) : Texts.Of(nextGene.attrValue);
        txt_addValue.text = $"{Language.Of(nextGene.attrEnum.ToString())}+{gain}";
        var heroClass = UDataManager.GetValueById<UDataItem>(playerId)?.roleType ?? 1;
        needLst = nextGene.needLst.GetValueOrDefault(heroClass, []).ConvertAll(material => new UInternalItem(material.itemId, material.num));
        items.Show(needLst, static (icon, material) => icon.Init(material.itemId, material.Count, showsOwnedCount: true));
    }

    /// <summary>The tutorial. It gives the player plenty of factors, and of everything else what the next step lacks.</summary>
    private void ShowTutorial()
    {
        if (Profile.savePassChapterI != FeatureUnlocks.GenesStage) return;
        if (Profile.guideGene == GeneTutorial.Upgrade)
        {
            foreach (var factor in FactorIds)
            {
                if (Store.GetItemCount(factor) <= MaxGuideFactors) Store.AddItemCount(factor, MaxGuideFactors + 1);
            }
            while (MissingMaterial.Of(needLst) is { } missingItem)
            {
                var missingCount = missingItem.Count - Store.GetItemCount(missingItem.itemId);
                Store.AddItemCount(missingItem.itemId, missingCount);
            }
            Hint.Show(guideUplv, () => Profile.guideGene = GeneTutorial.LeaveHero);
        }
        if (Profile.guideGene == GeneTutorial.LeaveHero)
        {
            Hint.Show(LumaronUpgradePanel.Instance!.guideback, () => Profile.guideGene = GeneTutorial.OpenLaboratory);
        }
    }
}
