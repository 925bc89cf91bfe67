using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The first page: the player puts in cards and books as food, and sees their effect before they are used up.</summary>
public sealed partial class CardUpgradePanel
{
    private const int MaxOneKeyStars = 2;
    private const int OfferedBookCount = 5;
    private const float EffectSeconds = 0.8f;
    private const float FillSpeed = 3;
    private const float PageSeconds = 0.7f;
    private const float PageRise = 260;
    /// <summary>How many levels gained at once have a note of their own; further levels play none.</summary>
    private const int LevelNoteCount = 8;

    public Image img_tiao;
    /// <summary>The part of the bar for the experience that the card already has.</summary>
    public Image img_tiaoNow;
    public CardSlot[] cardSlots = [];
    /// <summary>The light that rises from each filled slot.</summary>
    public Image[] strands = [];
    /// <summary>Pages that rise into the card and fade when food is used, one for each slot.</summary>
    public Image[] pages = [];
    public Text txt_cardLv;
    public Text txt_nextLv;
    public SceneObject obj_next;
    public Text txt_topLv;
    public Text txt_gain;
    public Text txt_rest;
    public CardGain[] gains = [];
    public Text txt_skillName;
    public Text txt_skill;
    public SceneObject obj_levels;
    public SceneObject obj_upLvBtn;
    public Text txt_upLv;
    public NextButton btn_oneKey;
    public NextButton btn_up;
    public SceneObject obj_cardFreeUp;
    public SceneObject upLvEffect;
    public SoundClip? ac_cardeatCard;
    public SoundClip? ac_cardUpLv;
    public GuideInfo guideBack;
    public GuideInfo guideChose;
    public GuideInfo guideUpLv;

    /// <summary>How many levels the card gains from the chosen food.</summary>
    public int upLv { get; private set; }
    /// <summary>The experience of the card and of the chosen food together.</summary>
    public int cardExpForUpgrade { get; private set; }
    /// <summary>The experience that these levels need, and what the level after them needs in addition.</summary>
    public int totalNeedExp { get; private set; }
    public int curLevelNeedExp { get; private set; }
    /// <summary>The experience from the current level to the next; 0 at the top level.</summary>
    public int needExp { get; private set; }

    private int TopLevel => CardGrowth.MaxLevel(cardId);
    private Card Card => Profile.upgradeCard!;

    public void RefreshUpLvPanel()
    {
        RefreshHeader();
        var isAtGate = CardGrowth.NeedsBreakThrough(Card);
        obj_levels.SetActive(!isAtGate);
        obj_gate.SetActive(isAtGate);
        obj_locks.SetActive(isAtGate);
        obj_upLvBtn.SetActive(!isAtGate);
        obj_tuPoBtn.SetActive(isAtGate);
        txt_upLv.text = level < TopLevel ? "升级" : "已满级";
        obj_cardFreeUp.SetActive(!isAtGate && level < TopLevel && FreeVideo.IsOffered(VideoWatchPos.CardFreeUp));
        var skill = CardSkills.Of(cardId, index);
        txt_skillName.text = skill?.Name ?? "";
        txt_skill.text = skill == null ? "" : CardSkillText.Of(skill);
        foreach (var slot in cardSlots) slot.RefreshCardSlot();
        RefreshCardExp();
        if (isAtGate) RefreshGate();
    }

    /// <summary>Calculates what the chosen food will do, and shows it in the texts, the bar and the buttons.</summary>
    public void RefreshCardExp()
    {
        var food = Profile.cardForUpgrade;
        var cardExperience = CardGrowth.Experience(Card);
        cardExpForUpgrade = cardExperience + food.Sum(CardGrowth.MaterialExperience);
        (upLv, totalNeedExp, curLevelNeedExp) = CardGrowth.CountAffordableLevels(Card, cardExpForUpgrade);
        needExp = level < TopLevel ? CardGrowth.Price(cardData.stars, level + 1) : 0;
        // Levels beyond a breakthrough count as paid for, but aren't reached yet.
        var nextLevel = Math.Min(level + upLv, CardGrowth.Gate(Card));
        txt_cardLv.text = Texts.Of(level);
        txt_nextLv.text = Texts.Of(nextLevel);
        obj_next.SetActive(upLv > 0);
        txt_topLv.text = Language.Of("上限{0}", Math.Min(TopLevel, CardGrowth.Gate(Card)));
        txt_gain.text = food.Count > 0 ? "+" + Texts.Of(cardExpForUpgrade - cardExperience) : "";
        if (level >= TopLevel) txt_rest.text = "";
        else if (upLv > 0) txt_rest.text = Language.Of("升级后还剩 {0} 经验", cardExpForUpgrade - totalNeedExp);
        else txt_rest.text = Language.Of("到下一级还差 {0} 经验", curLevelNeedExp - cardExpForUpgrade);
        // Highlight the button for choosing food first, then the one that levels up.
        var isReady = upLv > 0 || food.Count > 0;
        btn_up.Show(isReady && level < TopLevel);
        btn_oneKey.Show(!isReady && level < TopLevel);
        ShowGains(gains, level, nextLevel);
        for (var i = 0; i < strands.Length; i++) ShowStrand(strands[i], Profile.GetCardForUpgradeByCardPos(i) != null);
        img_tiaoNow.fillAmount = BarFraction(cardExperience);
        RestartRoutine(nameof(ShowFillAmount), BarFraction(cardExpForUpgrade));
    }

    public IEnumerator ShowFillAmount(float target)
    {
        while (MathF.Abs(img_tiao.fillAmount - target) > 0.005f)
        {
            img_tiao.fillAmount = float.Lerp(img_tiao.fillAmount, target, Time.UnscaledStep * FillSpeed);
            yield return null;
        }
        img_tiao.fillAmount = target;
    }

    public void OnClickOneKeySelected()
    {
        if (obj_tuPoBtn.ActiveSelf)
        {
            Tip.Show("请先突破卡牌");
            return;
        }
        if (level >= TopLevel)
        {
            Tip.Show("已满级");
            return;
        }
        var candidates = Profile.GetCardLstForUpgrade(CardAndSlotAttr.全, MaxOneKeyStars);
        foreach (var (slot, food) in Profile.GetEmptyCardSlotIndexForUpgrade().Zip(candidates))
        {
            if (level + upLv >= TopLevel) return;
            Profile.AddCardForUpgrade(food.cardId, food.index, slot);
        }
        if (Profile.savePassChapterI == FeatureUnlocks.DeckStage && Profile.guideCardGroup == DeckTutorial.LevelUp)
        {
            Hint.Show(guideUpLv, () => Profile.guideCardGroup = DeckTutorial.LeaveUpgrade);
        }
        if (Profile.cardForUpgrade.Count == 0) OfferBooks();
    }

    public void OnClickToUpgrade()
    {
        if (CardGrowth.NeedsBreakThrough(Card)) return;
        if (level >= TopLevel)
        {
            Tip.Show("已满级");
            return;
        }
        // The experience that the card has stored may suffice without any food.
        if (Profile.cardForUpgrade.Count == 0 && upLv == 0)
        {
            ExperienceBooks.OfferBooks(OfferedBookCount, OnClickOneKeySelected);
            return;
        }
        SoundManager.self.SetEffectAC(ac_cardeatCard);
        Card[] food = [.. Profile.cardForUpgrade];
        Profile.cardForUpgrade.Clear();
        var oldLevel = level;
        foreach (var usedCard in food) Dissolve(pages[usedCard.cardPos]);
        if (CardGrowth.LevelUp(Card, food) > 0) ShowLevelUp(oldLevel);
        RefreshUpLvPanel();
        if (Profile.guideCardGroup == DeckTutorial.LeaveUpgrade) Hint.Show(guideBack, () => Profile.guideCardGroup = DeckTutorial.LeaveDeck);
    }

    /// <summary>For testing: shows the last step of the tutorial on this screen.</summary>
    public void TestGuideBack() => Hint.Show(guideBack, () => Profile.guideCardGroup = DeckTutorial.Done);

    private void RefreshFood(int slot)
    {
        cardSlots[slot].RefreshCardSlot();
        RefreshCardExp();
    }

    private void ShowGains(CardGain[] rows, int fromLevel, int toLevel)
    {
        var levels = ConfigData.Instance.cardConfigData[cardId];
        var oldAttrs = Profile.GetCardAttrLst(levels[fromLevel], index, levels[1]);
        var newAttrs = Profile.GetCardAttrLst(levels[toLevel], index, levels[1]);
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Object.SetActive(i < oldAttrs.Count);
            if (i < oldAttrs.Count) rows[i].Show(oldAttrs[i].attrEnum, oldAttrs[i].value, newAttrs[i].value);
        }
    }

    private float BarFraction(int experience) => needExp == 0 ? 1 : Math.Min(1, (float)experience / needExp);

    private static void ShowStrand(Image strand, bool isOn)
    {
        if (isOn == strand.Object.ActiveSelf) return;
        strand.Object.SetActive(isOn);
        if (!isOn) return;
        strand.fillAmount = 0;
        Tween.Value(() => strand.fillAmount, fill => strand.fillAmount = fill, 1, 0.35f, strand).Eased(Ease.OutCubic).Unscaled();
    }

    /// <summary>A page rises into the card and fades.</summary>
    private static void Dissolve(Image page)
    {
        var pageRect = page.Rect!;
        Tween.KillAll(pageRect, complete: true);
        var startPosition = pageRect.AnchoredPosition;
        page.Object.Show();
        page.color = Color.White;
        Tween.Fade(page, 0, PageSeconds).Eased(Ease.InCubic).Unscaled();
        Tween.AnchoredPosition(pageRect, startPosition + new Vector2(0, PageRise), PageSeconds).Eased(Ease.OutCubic).Unscaled().OnDone(() =>
        {
            pageRect.AnchoredPosition = startPosition;
            page.Object.Hide();
        });
    }

    private void ShowLevelUp(int oldLevel)
    {
        Tip.Show("升级成功", "");
        ShowFigurePanel.ShowFightValue((int)Profile.CurPlayerId, prePower: 0);
        upLvEffect.Replay();
        Tool.RunDelayed(this, upLvEffect.Hide, EffectSeconds, isIgnoreTimeScale: false);
        RestartRoutine(nameof(PlayLevels), Store.GetCardLevel(cardId, index) - oldLevel);
    }

    /// <summary>A higher note for each level.</summary>
    public IEnumerator PlayLevels(int levels)
    {
        for (var i = 1; i <= Math.Min(levels, LevelNoteCount); i++)
        {
            SoundManager.Play("card.level" + Texts.Of(i));
            yield return Wait.Seconds(0.09f);
        }
        SoundManager.self.SetEffectAC(ac_cardUpLv);
    }
}
