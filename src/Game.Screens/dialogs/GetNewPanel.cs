using System.Numerics;

namespace Game.Screens;

/// <summary>Shows what the player has just got.</summary>
public sealed class GetNewPanel : UPanelBase<GetNewPanel>
{
    /// <summary>The kinds of news: a hero's new rank, the player's new level, rewards (icons or one model), medals.</summary>
    public const int HeroRank = 0, PlayerLevel = 1, Rewards = 2, Medals = 3;

    /// <summary>Delay between two icons, which appear one after the other.</summary>
    private const float AppearIntervalSeconds = 0.08f;
    private const float GrowSeconds = 0.25f;
    private const float FlashSeconds = 0.45f;
    /// <summary>Few rewards are shown large; many shrink until they fit between title and button.</summary>
    private const float MaxScale = 1.25f;
    private const float MaxRewardsHeight = 420;
    /// <summary>With more rewards than this, the list scrolls.</summary>
    private const int MaxUnscrolledRewards = 42;
    /// <summary>Up to this many rewards fit in one row, with their names below.</summary>
    private const int MaxNamedRewards = 7;
    /// <summary>How far notices move down while this panel is open, where they don't cover the title.</summary>
    private const float NoticeOffset = 420;

    public UIModelItem modelItem;
    public RewardItem rewardItem;
    public Transform rewardItemParent;
    /// <summary>The scrolling list, for more than <see cref="MaxUnscrolledRewards"/> rewards.</summary>
    public SceneObject many;
    public Transform manyParent;
    public Text rewardName;
    /// <summary>One effect for growth, one for rewards.</summary>
    public SceneObject[] effects = [];
    /// <summary>One title for each kind.</summary>
    public SceneObject[] tips = [];
    public SoundClip? ac_get;
    public SoundClip? ac_upGrade;
    public SceneObject divisionItem;
    public Image img_division;
    public Text txt_XunZhang;
    public NewRank newRank;
    /// <summary>The player's new level, or the name of the new hero or skin.</summary>
    public Text txt_news;

    public int kind { get; private set; }
    public int itemId { get; private set; } = -1;
    public RewardAttr[] rewardAttrs { get; private set; } = [];
    public List<RewardAttr> rewardAttrsLst { get; private set; } = [];
    public Action? callBack { get; private set; }
    public int xunZhnagNum { get; private set; }

    public static void Show(List<RewardAttr> rewardAttrs, Action? callBack) => Show(Rewards, -1, [], rewardAttrs, callBack);

    public static void Show(RewardAttr[] rewardAttrs, Action? callBack) => Show(Rewards, -1, rewardAttrs, [], callBack);

    public static void Show(int kind, int itemId, Action? callBack) => Show(kind, itemId, [], [], callBack);

    /// <summary>
    /// Takes counts that are masked in memory; the caller's array stays masked. <paramref name="isEncoded"/> only selects this overload:
    /// its value has no effect.
    /// </summary>
    public static void Show(RewardAttr[] rewardAttrs, bool isEncoded, Action? callBack)
        => Show(Array.ConvertAll(rewardAttrs, static reward => new RewardAttr(reward.itemId, MethodExtension.Decode(reward.num))), callBack);

    /// <summary>The same for a list, but here the caller's counts are unmasked.</summary>
    public static void Show(List<RewardAttr> rewardAttrs, bool isEncoded, Action? callBack)
    {
        foreach (var reward in rewardAttrs) reward.num = MethodExtension.Decode(reward.num);
        Show(rewardAttrs, callBack);
    }

    public static void Show(int medalCount)
    {
        var panel = Open();
        panel.kind = Medals;
        panel.xunZhnagNum = medalCount;
        panel.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public override void OnClose()
    {
        HidePanelSelf(destroyOnHide: true);
        callBack?.Invoke();
    }

    protected override void _OnEnable() => MoveNotices(-NoticeOffset);
    protected override void _OnDisable() => MoveNotices(0);

    private static void MoveNotices(float y)
    {
        if (UPanelManager.Instance?.TipRoot?.Transform is UIRect notices) notices.AnchoredPosition = new Vector2(0, y);
    }

    private static void Show(int kind, int itemId, RewardAttr[] array, List<RewardAttr> list, Action? callBack)
    {
        var panel = Open();
        panel.kind = kind;
        panel.itemId = itemId;
        panel.callBack = callBack;
        panel.rewardAttrs = array;
        panel.rewardAttrsLst = list;
        panel.RefreshPanel();
    }

    private void RefreshPanel()
    {
        foreach (var part in (SceneObject[])[.. effects, .. tips, divisionItem, newRank.Object, txt_news.Object]) part.Hide();
        if (kind >= 0 && kind < tips.Length) tips[kind].Show();
        switch (kind)
        {
            case Medals:
                effects[1].Show();
                divisionItem.Show();
                ImageUtil.SetSprite(img_division, DataManager.Instance.GetDivisionSprite(DataManager.Instance.pvpHelper.CurDivision));
                txt_XunZhang.text = $"+{Texts.Of(xunZhnagNum)}";
                break;
            case Rewards:
                effects[1].Show();
                SoundManager.self.SetEffectAC(ac_get);
                if (itemId == -1) ShowRewards(rewardAttrs.Length > 0 ? rewardAttrs : rewardAttrsLst);
                else ShowModel();
                break;
            case HeroRank or PlayerLevel:
                SoundManager.self.SetEffectAC(ac_upGrade);
                effects[0].Show();
                ShowModel();
                if (kind == HeroRank) newRank.Show(itemId);
                break;
        }
    }

    /// <summary>Shows a hero as an animated model; an item without a model is shown as an icon.</summary>
    private void ShowModel()
    {
        modelItem.ShowUIModel(itemId, index: -1, async: false);
        if (modelItem.dir_uiModel.GetValueOrDefault(modelItem.curUIModelId) is not { } hero)
        {
            ShowRewards([new RewardAttr(itemId, 1)]);
        }
        else
        {
            hero.Get<UIRole>()?.SetModelAnim(ModelAnimType.UiShow, onlyIdle: false);
            txt_news.Object.SetActive(kind != HeroRank);
            txt_news.text = kind == PlayerLevel
                ? Language.Of("{0}级", PlayerExperience.Level)
                : UDataSupport.Instance.GetItemName(modelItem.curUIModelId);
        }
    }

    private void ShowRewards(IReadOnlyList<RewardAttr> rewards)
    {
        if (rewards.Count == 0)
        {
            DravoLog.Error("参数有误");
            HidePanelSelf(destroyOnHide: true);
            return;
        }
        many.SetActive(rewards.Count > MaxUnscrolledRewards);
        for (var i = 0; i < rewards.Count; i++)
        {
            var item = rewardItem.Object.Copy(many.ActiveSelf ? manyParent : rewardItemParent);
            item.Show();
            item.Get<RewardItem>()!.Show(rewards[i].itemId, rewards[i].num);
            if (rewards.Count <= MaxNamedRewards) AddCaption(item, rewards[i].itemId);
            var delay = Math.Min(i, MaxUnscrolledRewards) * AppearIntervalSeconds;
            item.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(item.Transform, Vector3.One, GrowSeconds).Eased(Ease.OutBack).Delayed(delay).Unscaled();
            foreach (var part in item.GetAllInChildren<Image>()) Flash(part, delay);
        }
        if (many.ActiveSelf) return;
        UISystem.Arrange();
        var height = ((UIRect)rewardItemParent).Size.Y;
        rewardItemParent.LocalScale = new Vector3(MathF.Min(MaxScale, MaxRewardsHeight / height));
    }

    private void AddCaption(SceneObject item, int itemId)
    {
        var label = rewardName.Object.Copy(item.Transform);
        label.Get<Text>()!.text = UDataSupport.Instance.GetItemName(itemId);
        label.Show();
    }

    private static void Flash(Image part, float delay)
    {
        part.Light = 1;
        Tween.Value(() => part.Light, light => part.Light = light, 0, FlashSeconds, part).Delayed(delay).Unscaled();
    }
}
