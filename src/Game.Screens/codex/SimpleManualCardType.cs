namespace Game.Screens;

/// <summary>The cards of one element in the overview, fanned out like a hand of cards.</summary>
public sealed class SimpleManualCardType : Component
{
    private const float FanSeconds = 0.25f;

    public CardAndSlotAttr cardsAttr;
    public Text type;
    public Text count;
    public UIRect gridTf;

    private readonly List<SimpleManualCard> cards = [];

    public void Init(SimpleManualCard card)
    {
        type.text = cardsAttr.ToString();
        var ids = DataManager.Instance.dir_cardsGroupByAttr[cardsAttr];
        cards.Fill(card, gridTf, ids, static (row, id) => row.Init(id));
        count.text = $"{DataManager.Instance.GetHavedCardByCardAndSlotAttr(cardsAttr).Count}<color=#8EA5F0>/{ids.Count}</color>";
    }

    /// <summary>Spreads the cards from a single stack over the whole width, however many there are.</summary>
    public void FanOut(float delay)
    {
        var step = cards.Count < 2 ? 0 : (gridTf.Width - cards[0].Rect!.Width) / (cards.Count - 1);
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i].Rect!;
            Tween.KillAll(card);
            card.AnchoredPosition = card.AnchoredPosition with { X = 0 };
            Tween.AnchoredPosition(card, Axis.X, i * step, FanSeconds).Delayed(delay).Eased(Ease.OutCubic).Unscaled();
        }
    }
}
