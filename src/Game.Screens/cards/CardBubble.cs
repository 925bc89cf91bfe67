using System.Numerics;

namespace Game.Screens;

/// <summary>The bubble beside a tapped card, with its attributes and the possible actions. All cards of a screen share one.</summary>
public sealed class CardBubble : Component
{
    private const float Gap = 8;
    private const float TopBar = 90;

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

    private CardItem chosen;
    /// <summary>The card's position when it was tapped.</summary>
    private Vector3 placeOfChosen;

    private static DataManager Profile => DataManager.Instance;

    public void Show(CardItem card)
    {
        Close();
        (chosen, placeOfChosen) = (card, card.Transform.Position);
        if (card.index.Count == 0)
        {
            face.Init(card.cardId);
            detailInfo.Refresh(card.cardId);
        }
        else
        {
            face.Init(card.cardId, card.Copy, -1, false, false, false, false);
            detailInfo.Refresh(card.cardId, card.Copy);
        }
        ShowActions();
        card.obj_selected?.Show();
        Object.Show();
        PlaceBeside(card);
    }

    public void OnClickEquip() => Close().OnClickEquip();
    public void OnClickUnEquip() => Close().OnClickUnEquip();
    public void OnClickReplace() => Close().OnClickReplace();
    public void OnClickUp() => Close().OnClickUpgrade();
    public void CheckNeedCard() => Close().CheckNeedCard();
    public void OnClickToGoGet() => Close().OnClickToGoGet();

    /// <summary>Closes the bubble once the card has moved, for example because its list was scrolled.</summary>
    protected override void Update()
    {
        if (chosen.OrNull()?.Transform.Position != placeOfChosen) Object.Hide();
    }

    protected override void OnDisabled() => chosen.OrNull()?.obj_selected?.Hide();

    private CardItem Close()
    {
        Object.Hide();
        return chosen;
    }

    private void ShowActions()
    {
        var isWorn = chosen.wearer != 0;
        var replaces = !isWorn && !chosen.isForExpedition && CardGroupPanel.IsSeen && chosen.GetInParents<CardGroupInfo>(true)?.CheckCard(chosen) == true;
        var (canSend, canCallBack) = (!isWorn && !replaces, isWorn);
        if (chosen.isForExpedition)
        {
            var entrance = chosen.GetInParents<IExpeditionEntrance>(true)!.entranceIndex;
            var isReady = Profile.expeditionData[entrance] is not { isExpediting: true };
            var isIn = Profile.IsCardExpediting(entrance, chosen.cardId, chosen.Copy);
            canSend = isReady && !isIn;
            canCallBack = isReady && isIn;
        }
        obj_equipBtn.SetActive(canSend);
        if (canSend) NextButton.Highlight(obj_equipBtn, chosen.FindSlot().Refusal == null);
        obj_unEquipBtn.SetActive(canCallBack);
        obj_replace.SetActive(replaces);
        txt_place.text = chosen.isForExpedition ? "" : PlaceOf(chosen);
    }

    private static string PlaceOf(CardItem card)
    {
        if (card.wearer != 0) return Language.Of("{0}正带着它", UDataSupport.Instance.GetItemName(card.wearer));
        var (slots, hero) = (CardSlotManager.Instance!, (int)Profile.CurPlayerId);
        var rules = slots.GetCardSlotInfosByRoleId(hero);
        var element = (CardAndSlotAttr)card.cardItem!.cardType;
        return slots.GetEmptyUnLockCardSlots(hero, Profile.GetEmptyCardSlotIndex(hero, rules.Count)).Exists(slot => rules[slot].type == element)
            ? Language.Of("正好放进{0}卡槽", CardWords.Element(element)) : "";
    }

    /// <summary>Places the bubble left of a vertical list, otherwise above the card; always fully on the screen, below the top bar.</summary>
    private void PlaceBeside(CardItem card)
    {
        var (own, screen) = (Rect!, GetInParents<UVisualPanel>(true)!.Rect!);
        var half = own.Size / 2;
        var at = In(screen, card.Transform.Position);
        var list = card.GetInParents<ScrollView>() is { vertical: true } column ? column.Rect : null;
        var place = list != null
            ? new Vector2(In(screen, list.TransformPoint(new Vector3(list.Min, 0))).X - half.X - Gap * 2, at.Y)
            : new Vector2(at.X, In(screen, card.Transform.TransformPoint(new Vector3(0, card.Rect!.Max.Y, 0))).Y + half.Y + Gap * 2);
        place = Vector2.Clamp(place, screen.Min + half + new Vector2(Gap), screen.Max - half - new Vector2(Gap, TopBar));
        own.Position = screen.TransformPoint(new Vector3(place, 0)) with { Z = own.Position.Z };
        obj_pointer.LocalPosition = list != null ? new Vector3(half.X + Gap, at.Y - place.Y, 0) : new Vector3(at.X - place.X, -half.Y - Gap, 0);
        obj_pointer.LocalAngles = new Vector3(0, 0, list != null ? 0 : -90);
    }

    private static Vector2 In(Transform area, Vector3 place) => area.InverseTransformPoint(place) is var at ? new Vector2(at.X, at.Y) : default;
}
