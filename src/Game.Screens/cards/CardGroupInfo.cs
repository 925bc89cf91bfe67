using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The editor of a hero's deck: the card slots, the summed attributes, and all cards that the player has.</summary>
public sealed partial class CardGroupInfo : Component
{
    private const float DealStartOffset = 900, DealSeconds = 0.35f, DealIntervalSeconds = 0.07f;
    private const string GainColor = "#00FF00", LossColor = "#FF0000";

    public CardSlot[] cardSlotLst = [];
    public CardItem cardItem;
    public Transform cardItemParent;
    public CardBubble bubble;
    public SceneObject obj_empty;
    public Text? txt_count;
    public Image? roleName;
    public Image? img_type;
    public Text? LMRdes;
    public SceneObject? obj_Onekeyequip;
    public SceneObject? btn_quickUp;
    public SceneObject obj_oneKeyRedPoint;

    public int playerId { get; private set; }
    public List<CardItem> cardItemLst { get; } = [];

    private static DataManager Profile => DataManager.Instance;
    private static CardSlotManager Slots => CardSlotManager.Instance!;
    private bool IsOwned => UDataSupport.Instance.GetItemCount(playerId) > 0;

    /// <summary>Shows the deck of the current hero; <paramref name="opensAttributePage"/> first turns to the page with the attributes.</summary>
    public void RefreshPanel(bool opensAttributePage)
    {
        if (opensAttributePage) ShowPage(isLinkPage: false);
        playerId = (int)Profile.CurPlayerId;
        var hero = UDataManager.GetValueById<UDataItem>(playerId);
        if (LMRdes != null) LMRdes.text = HeroBadge.ClassOf(hero?.roleType ?? 0);
        if (img_type != null) ImageUtil.SetSprite(img_type, PictureNames.HeroClass(hero?.roleType));
        if (roleName != null) ImageUtil.SetSprite(roleName, hero?.nameIcon ?? "");
        Refresh();
        RefreshLink();
        ShowFigurePanel.RefreshFightValue(playerId);
        var isTutorialDue = Profile.guideCardGroup == DeckTutorial.EquipBest && Profile.savePassChapterI == FeatureUnlocks.DeckStage;
        if (isTutorialDue && CardGroupPanel.IsVisible) GuideToOneKey();
    }

    /// <summary>The player may have equipped the best cards before a battle; then the tutorial goes on to its next step.</summary>
    private void GuideToOneKey()
    {
        if (DeckPlan.Of(playerId).Count == 0)
        {
            Profile.guideCardGroup = DeckTutorial.SelectCard;
            RefreshCardStore();
            return;
        }
        var step = CardGroupPanel.Instance!.guideZorKelb;
        step.guideMessage = "瓦伦：点击一键装备可以快速装备合适自身的卡牌。";
        Hint.Show(step);
    }

    /// <summary>Lists every card: first the free ones, then those that heroes have equipped.</summary>
    public void RefreshCardStore()
    {
        Slots.RefreshGroupInfo(cardItemLst, cardItem, cardItemParent);
        var betterCards = DeckPlan.Of(playerId);
        if (obj_Onekeyequip != null)
        {
            // A card of a lower level has more stars, but may add less power.
            var hasLowerLevel = betterCards.Exists(card => Profile.GetEquipedCardByCardPos(playerId, card.cardPos)?.level > card.level);
            NextButton.Highlight(obj_Onekeyequip, betterCards.Count > 0, isRisky: hasLowerLevel);
        }
        if (btn_quickUp != null) NextButton.Highlight(btn_quickUp, betterCards.Count == 0 && DeckPlan.CanLevelUp(playerId));
        foreach (var row in cardItemLst.Where(static row => row.Object.ActiveSelf))
        {
            row.IsBetter = row.equippedBy == 0 && betterCards.Exists(card => card.cardId == row.cardId && row.index.Contains(card.index));
        }
        var count = cardItemLst.Sum(static row => row.Object.ActiveSelf ? row.index.Count : 0);
        obj_empty.SetActive(count == 0);
        if (txt_count != null) txt_count.text = Texts.Of(count);
    }

    public void RefreshCardSlots()
    {
        var slotInfos = Slots.GetCardSlotInfosByRoleId(playerId);
        // Only one empty slot is highlighted: the first that a free card fits.
        var freeCards = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, fromBigToSmall: true);
        var emptySlots = EmptyUnlockedSlots;
        var readyIndex = emptySlots.FindIndex(slot => freeCards.Exists(card => Slots.Accepts(slotInfos[slot], card.cardId)));
        var readySlot = readyIndex >= 0 ? emptySlots[readyIndex] : -1;
        for (var i = 0; i < cardSlotLst.Length; i++)
        {
            cardSlotLst[i].Object.SetActive(i < slotInfos.Count);
            if (i < slotInfos.Count) cardSlotLst[i].Init(i, slotInfos[i].type, slotInfos[i].unLockLevel, isReady: i == readySlot);
        }
        effectList.Clear();
        effectList.AddRange(Slots.GetFinishedCardLinkAttr(playerId) ?? []);
        waitEffect();
    }

    /// <summary>The hero's cards fly in from the left, one after another.</summary>
    public void Deal()
    {
        var delay = 0f;
        foreach (var slot in cardSlotLst)
        {
            if (!slot.Object.ActiveSelf || !slot.cardItem.Object.ActiveSelf) continue;
            var card = slot.cardItem.Transform;
            Tween.KillAll(card);
            card.LocalPosition = new Vector3(-DealStartOffset, 0, 0);
            Tween.LocalPosition(card, Vector3.Zero, DealSeconds).Delayed(delay).Eased(Ease.OutCubic).Unscaled();
            Tool.RunDelayed(slot, static () => SoundManager.Play("deck.deal"), delay, isIgnoreTimeScale: true);
            delay += DealIntervalSeconds;
        }
    }

    public void RefreshRedPoint() => obj_oneKeyRedPoint.SetActive(Slots.IsCanEquipCard(playerId));

    /// <summary>Closes what lies over the deck; false if nothing does.</summary>
    public bool TryClose()
    {
        if (obj_link is { ActiveSelf: true })
        {
            obj_link.Hide();
            return true;
        }
        // Any click closes the bubble anyway, so it counts only for Escape.
        if (!bubble.Object.ActiveSelf || !Input.Pressed(Key.Escape)) return false;
        bubble.Object.Hide();
        return true;
    }

    public void OnClickToGoGet() => cardItem.OnClickToGoGet();

    protected override void OnCreated()
    {
        cardItem.bubble = bubble;
        foreach (var slot in cardSlotLst) slot.cardItem.bubble = bubble;
    }

    protected override void OnEnabled()
    {
        this.Listen<CardEquipedEvent>(CardEquipedEvent.CARD_EQUIPED_EVENT, change =>
        {
            StopAllRoutines();
            if (!change.isOneKey) StartRoutine(ShowFigure(change));
            Refresh();
        });
        this.Listen<CardIndexChangeEvent>(CardIndexChangeEvent.CARD_INDEX_CHANGE_EVENT, change =>
        {
            if (!change.isAdd && ItemRange.IsCard(change.cardId)) Refresh();
        });
        this.Listen(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, Refresh);
        this.Listen<CardEndDragEvent>(CardEndDragEvent.CARD_END_DRAG_EVENT, dropEvent =>
        {
            // Another deck may be open below this one: take only the cards of this one.
            if (dropEvent.cardItem.GetInParents<CardGroupInfo>(withHidden: true) == this) DropCard(dropEvent.cardItem);
        });
    }

    private void Refresh()
    {
        // The actions in the bubble may no longer be possible.
        bubble.Object.Hide();
        RefreshCardStore();
        RefreshCardSlots();
        CheckCardAdd();
        CheckCardLink();
        RefreshRedPoint();
    }

    /// <summary>Shows the attributes that the card added or removed, then the power.</summary>
    private IEnumerator ShowFigure(CardEquipedEvent change)
    {
        yield return Wait.Seconds(0.5f);
        var color = change.isEquiped ? GainColor : LossColor;
        ShowFigurePanel.Show(Profile.GetCardAttrString(CardWords.AttrsOf(change.card), color, color, change.isEquiped));
    }
}
