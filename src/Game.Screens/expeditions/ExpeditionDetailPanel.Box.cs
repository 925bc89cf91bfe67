namespace Game.Screens;

/// <summary>The box that an expedition may bring, and its conditions for the cards.</summary>
public sealed partial class ExpeditionDetailPanel
{
    private static readonly Color WeakColor = new(1, 0.45f, 0.45f);

    public SceneObject obj_box;
    public SceneObject obj_noBox;
    public Image img_box;
    public SceneObject obj_boxItem;
    public RewardItem[] boxRewardItem = [];

    public Text txt_starConditionZi;
    public Text txt_starConditionNum;
    public SceneObject obj_starConditionNull;
    public SceneObject obj_starConditionGou;
    public RewardItem cardConditionCard;
    public Text txt_cardConditionZi;
    public Text txt_cardConditionZiNum;
    public SceneObject obj_cardConditionNull;
    public SceneObject obj_cardConditionGou;

    public Image img_ShouYi;
    public Text txt_ShouYi;
    /// <summary>Warns that the cards are too weak to bring much.</summary>
    public SceneObject obj_weak;
    /// <summary>Of these buttons, the one for the next step is gold.</summary>
    public NextButton btn_oneKey;
    public NextButton btn_go;
    public NextButton btn_summon;

    /// <summary>The yield of the cards: 1 is what the area promises, 2 the maximum.</summary>
    public float cardPercent { get; private set; }
    /// <summary>Whether the cards meet the conditions of the box.</summary>
    public bool isCanExpedition { get; private set; } = true;

    private float shownPercent;

    public void OnClickBox()
    {
        if (Profile.GetExpeditionBox(entranceIndex) is { } box) ShowBoxReward(box);
    }

    public void ShowBoxReward(ExpeditionBoxAttr boxAttr)
    {
        obj_boxItem.Replay();
        boxRewardItem.ShowAll(boxAttr.boxRewards);
    }

    public void RefreshByCard()
    {
        var cards = SentCards;
        var box = Profile.GetExpeditionBox(entranceIndex);
        cardPercent = cards.Count == 0 ? 0 : Profile.GetPercentOfExpeditionCard(entranceIndex);
        obj_weak.SetActive(cards.Count > 0 && cardPercent < ExpeditionLoot.MinChance);
        obj_starConditionGou.SetActive(cards.Count > 0 && ExpeditionRequirements.AreStarsMet(box, cards) == true);
        obj_cardConditionGou.SetActive(cards.Count > 0 && ExpeditionRequirements.AreCardsMet(box, cards) == true);
        isCanExpedition = ExpeditionRequirements.AreMet(box, cards);
        HighlightNextStep();
    }

    /// <summary>
    /// Highlights the next step: start, send more cards, or draw new ones if none are left. With all slots filled, weak cards can start too.
    /// </summary>
    private void HighlightNextStep()
    {
        var isFull = SentCards.Count == SlotCount;
        var canStart = SentCards.Count > 0 && isCanExpedition && (isFull || cardPercent >= ExpeditionLoot.MinChance);
        btn_go.Show(canStart);
        btn_oneKey.Show(!canStart && !isFull && !obj_empty.ActiveSelf);
        btn_summon.Show(!canStart);
    }

    private void RefreshBox(ExpeditionAttr attr)
    {
        var box = Profile.GetExpeditionBox(entranceIndex);
        obj_box.SetActive(box != null);
        obj_noBox.SetActive(box == null);
        RefreshStars(box?.cardStarCondition ?? []);
        RefreshCards(box?.cardCondition ?? []);
        if (box == null) return;
        ImageUtil.SetSprite(img_box, box == attr.box[^1].boxAttr ? "chest_gold" : "chest_silver");
        ShowBoxReward(box);
    }

    /// <summary>Shows the stars of the last condition, and the number of conditions.</summary>
    private void RefreshStars(ExpeditionCardStarCondition[] conditions)
    {
        var hasConditions = conditions is [.., not ExpeditionCardStarCondition.无];
        txt_starConditionZi.Object.SetActive(hasConditions);
        obj_starConditionNull.SetActive(!hasConditions);
        if (!hasConditions) return;
        txt_starConditionZi.text = Language.Of("{0}星卡", (int)conditions[^1] + 2);
        txt_starConditionNum.text = "X" + Texts.Of(conditions.Count(static condition => condition != ExpeditionCardStarCondition.无));
    }

    private void RefreshCards(ExpeditionCardCondition[] conditions)
    {
        var hasConditions = conditions is not ([] or [ExpeditionCardCondition.无]);
        var isCard = conditions is [var condition] && ExpeditionRequirements.IsCard(condition);
        obj_cardConditionNull.SetActive(!hasConditions);
        cardConditionCard.Object.SetActive(isCard);
        txt_cardConditionZi.Object.SetActive(hasConditions && !isCard);
        if (isCard)
        {
            cardConditionCard.Init((int)conditions[0], 1, "", RewardItem.DefaultSize, scaleToSize: false);
        }
        else if (hasConditions)
        {
            var areEqual = Array.TrueForAll(conditions, condition => condition == conditions[0]);
            txt_cardConditionZi.text = areEqual
                ? Language.Of("{0}属性卡牌", ElementName(conditions[0]))
                : string.Join(Language.Of("、"), conditions.Select(ElementName)) + Language.Of("{0}属性卡牌", "");
            txt_cardConditionZiNum.text = "X" + Texts.Of(areEqual ? conditions.Length : 1);
        }
    }

    private static string ElementName(ExpeditionCardCondition condition) => Language.Of(condition.ToString());

    /// <summary>Animates the yield to its new value.</summary>
    private void AnimateYield()
    {
        Tween.KillAll(txt_ShouYi);
        if (cardPercent == shownPercent) return;
        SoundManager.Play("interface/count_up");
        Tween.Value(() => shownPercent, ShowYield, cardPercent, 0.5f, txt_ShouYi).Eased(Ease.OutCubic).Unscaled();
    }

    private void ShowYield(float percent)
    {
        shownPercent = percent;
        img_ShouYi.fillAmount = percent / 2;
        txt_ShouYi.text = ExpeditionLoot.Percent(percent);
        txt_ShouYi.color = percent is > 0 and < ExpeditionLoot.MinChance ? WeakColor : Palette.Gold;
    }
}
