using System.Numerics;

namespace Game.Screens;

/// <summary>The bubble beside a tapped card, with its attributes and the possible actions. All cards of a screen share one.</summary>
public sealed class CardBubble : Component
{
    private const float Gap = 8;
    private const float TopBarHeight = 90;

    public CardItem face;
    public CardDetailInfo detailInfo;
    /// <summary>The kind of slot that the card fits, or the hero who has it equipped.</summary>
    public Text txt_place;
    public SceneObject obj_equipBtn;
    public SceneObject obj_unEquipBtn;
    public SceneObject obj_replace;
    public SceneObject obj_upgradeBtn;
    /// <summary>The arrow that points at the card.</summary>
    public Transform obj_pointer;

    private CardItem selectedCard;
    /// <summary>The card's position when it was tapped.</summary>
    private Vector3 selectedPosition;

    private static DataManager Profile => DataManager.Instance;

    public void Show(CardItem card)
    {
        CloseAndGetCard();
        selectedCard = card;
        selectedPosition = card.Transform.Position;
        if (card.index.Count == 0)
        {
            face.Init(card.cardId);
            detailInfo.Refresh(card.cardId);
        }
        else
        {
            face.Init(card.cardId, card.CopyIndex);
            detailInfo.Refresh(card.cardId, card.CopyIndex);
        }
        ShowActions();
        card.obj_selected?.Show();
        Object.Show();
        PositionBeside(card);
    }

    public void OnClickEquip() => CloseAndGetCard().OnClickEquip();
    public void OnClickUnEquip() => CloseAndGetCard().OnClickUnEquip();
    public void OnClickReplace() => CloseAndGetCard().OnClickReplace();
    public void OnClickUp() => CloseAndGetCard().OnClickUpgrade();
    public void CheckNeedCard() => CloseAndGetCard().CheckNeedCard();
    public void OnClickToGoGet() => CloseAndGetCard().OnClickToGoGet();

    /// <summary>Closes the bubble once the card has moved, for example because its list was scrolled.</summary>
    protected override void Update()
    {
        if (selectedCard.OrNull()?.Transform.Position != selectedPosition) Object.Hide();
    }

    protected override void OnDisabled() => selectedCard.OrNull()?.obj_selected?.Hide();

    private CardItem CloseAndGetCard()
    {
        Object.Hide();
        return selectedCard;
    }

    private void ShowActions()
    {
        var isEquipped = selectedCard.equippedBy != 0;
        var canReplace = !isEquipped && !selectedCard.isForExpedition && CardGroupPanel.IsVisible
            && selectedCard.GetInParents<CardGroupInfo>(withHidden: true)?.CheckCard(selectedCard) == true;
        var canEquip = !isEquipped && !canReplace;
        var canUnequip = isEquipped;
        if (selectedCard.isForExpedition)
        {
            var entrance = selectedCard.GetInParents<IExpeditionEntrance>(withHidden: true)!.entranceIndex;
            var canChange = Profile.expeditionData[entrance] is not { isExpediting: true };
            var isAssigned = Profile.IsCardExpediting(entrance, selectedCard.cardId, selectedCard.CopyIndex);
            canEquip = canChange && !isAssigned;
            canUnequip = canChange && isAssigned;
        }
        obj_equipBtn.SetActive(canEquip);
        if (canEquip) NextButton.Highlight(obj_equipBtn, selectedCard.FindSlot().Refusal == null);
        obj_unEquipBtn.SetActive(canUnequip);
        obj_replace.SetActive(canReplace);
        txt_place.text = selectedCard.isForExpedition ? "" : EquipHint(selectedCard);
    }

    private static string EquipHint(CardItem card)
    {
        if (card.equippedBy != 0) return Language.Of("{0}正带着它", UDataSupport.Instance.GetItemName(card.equippedBy));
        var slots = CardSlotManager.Instance!;
        var hero = (int)Profile.CurPlayerId;
        var slotInfos = slots.GetCardSlotInfosByRoleId(hero);
        var element = (CardAndSlotAttr)card.cardItem!.cardType;
        var openSlots = slots.GetEmptyUnLockCardSlots(hero, Profile.GetEmptyCardSlotIndex(hero, slotInfos.Count));
        var hasMatchingSlot = openSlots.Exists(slot => slotInfos[slot].type == element);
        return hasMatchingSlot ? Language.Of("正好放进{0}卡槽", CardWords.Element(element)) : "";
    }

    /// <summary>Places the bubble left of a vertical list, otherwise above the card; always fully on the screen, below the top bar.</summary>
    private void PositionBeside(CardItem card)
    {
        var bubbleRect = Rect!;
        var screenRect = GetInParents<UVisualPanel>(withHidden: true)!.Rect!;
        var half = bubbleRect.Size / 2;
        var anchor = ToLocal(screenRect, card.Transform.Position);
        var list = card.GetInParents<ScrollView>() is { vertical: true } column ? column.Rect : null;
        Vector2 position;
        if (list != null)
        {
            var listCorner = ToLocal(screenRect, list.TransformPoint(new Vector3(list.Min, 0)));
            position = new Vector2(listCorner.X - half.X - Gap * 2, anchor.Y);
        }
        else
        {
            var cardTop = ToLocal(screenRect, card.Transform.TransformPoint(new Vector3(0, card.Rect!.Max.Y, 0)));
            position = new Vector2(anchor.X, cardTop.Y + half.Y + Gap * 2);
        }
        position = Vector2.Clamp(position, screenRect.Min + half + new Vector2(Gap), screenRect.Max - half - new Vector2(Gap, TopBarHeight));
        bubbleRect.Position = screenRect.TransformPoint(new Vector3(position, 0)) with { Z = bubbleRect.Position.Z };
        obj_pointer.LocalPosition = list != null
            ? new Vector3(half.X + Gap, anchor.Y - position.Y, 0)
            : new Vector3(anchor.X - position.X, -half.Y - Gap, 0);
        obj_pointer.LocalAngles = new Vector3(0, 0, list != null ? 0 : -90);
    }

    private static Vector2 ToLocal(Transform area, Vector3 point)
    {
        var localPoint = area.InverseTransformPoint(point);
        return new Vector2(localPoint.X, localPoint.Y);
    }
}
