namespace Game.Screens;

/// <summary>The box that an expedition may bring, and its conditions for the cards.</summary>
public sealed partial class ExpeditionDetailPanel
{
    private static readonly Color Weak = new(1, 0.45f, 0.45f);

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
        var (cards, box) = (Sent, Profile.GetExpeditionBox(entranceIndex));
        cardPercent = cards.Count == 0 ? 0 : Profile.GetPercentOfExpeditionCard(entranceIndex);
        obj_weak.SetActive(cards.Count > 0 && cardPercent < ExpeditionLoot.MinChance);
        obj_starConditionGou.SetActive(cards.Count > 0 && ExpeditionRequirements.AreStarsMet(box, cards) == true);
        obj_cardConditionGou.SetActive(cards.Count > 0 && ExpeditionRequirements.AreCardsMet(box, cards) == true);
        isCanExpedition = ExpeditionRequirements.AreMet(box, cards);
        ShowNext();
    }

    /// <summary>
    /// Highlights the next step: start, send more cards, or draw new ones if none are left. With all slots filled, weak cards can start too.
    /// </summary>
    private void ShowNext()
    {
        var isFull = Sent.Count == SlotCount;
        var canGo = Sent.Count > 0 && isCanExpedition && (isFull || cardPercent >= ExpeditionLoot.MinChance);
        btn_go.Show(canGo);
        btn_oneKey.Show(!canGo && !isFull && !obj_empty.ActiveSelf);
        btn_summon.Show(!canGo);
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
    private void RefreshStars(ExpeditionCardStarCondition[] asked)
    {
        var isAsked = asked is [.., not ExpeditionCardStarCondition.无];
        txt_starConditionZi.Object.SetActive(isAsked);
        obj_starConditionNull.SetActive(!isAsked);
        if (!isAsked) return;
        txt_starConditionZi.text = Language.Of("{0}星卡", (int)asked[^1] + 2);
        txt_starConditionNum.text = "X" + Texts.Of(asked.Count(static one => one != ExpeditionCardStarCondition.无));
    }

    private void RefreshCards(ExpeditionCardCondition[] asked)
    {
        var isAsked = asked is not ([] or [ExpeditionCardCondition.无]);
        var isCard = asked is [var only] && ExpeditionRequirements.IsCard(only);
        obj_cardConditionNull.SetActive(!isAsked);
        cardConditionCard.Object.SetActive(isCard);
        txt_cardConditionZi.Object.SetActive(isAsked && !isCard);
        if (isCard) cardConditionCard.Init((int)asked[0], 1, "", RewardItem.UsualSize, false);
        else if (isAsked)
        {
            var areAlike = Array.TrueForAll(asked, one => one == asked[0]);
            txt_cardConditionZi.text = areAlike ? Language.Of("{0}属性卡牌", WordOf(asked[0]))
                : string.Join(Language.Of("、"), asked.Select(WordOf)) + Language.Of("{0}属性卡牌", "");
            txt_cardConditionZiNum.text = "X" + Texts.Of(areAlike ? asked.Length : 1);
        }
    }

    private static string WordOf(ExpeditionCardCondition asked) => Language.Of(asked.ToString());

    /// <summary>Animates the yield to its new value.</summary>
    private void RollYield()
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
        txt_ShouYi.color = percent is > 0 and < ExpeditionLoot.MinChance ? Weak : Palette.Gold;
    }
}
