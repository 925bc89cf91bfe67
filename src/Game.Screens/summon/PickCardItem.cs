using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>A card on the table. It is dealt face down, and turned over by a click or after some time.</summary>
public sealed class PickCardItem : Component
{
    private const int RareStars = 4;
    private const float TurningScale = 1.3f;
    private const float DealSeconds = 0.35f;

    public DrawnCard card;
    public float showCardTime = 2;
    public float derectShowCardTime = 1;

    private Vector2 tablePosition;
    private Vector3 tilt;
    private float clickableTime;

    public int cardId { get; private set; }
    public int star => card.Stars;
    /// <summary>Whether the card has begun to turn.</summary>
    public bool isClickCard { get; private set; }
    public bool IsShown { get; private set; }

    private static PickCardPanel Table => PickCardPanel.Instance!;

    protected override void OnCreated()
    {
        tablePosition = Rect!.AnchoredPosition;
        tilt = Transform.LocalAngles;
    }

    /// <summary>Shows only the back, while the menu is open.</summary>
    public void ShowBack()
    {
        Object.Show();
        ResetPose();
        card.Deal((int)ItemIdEnum.CardStart, 1);
        isClickCard = true;
        IsShown = true;
    }

    public void Init(int cardId, float delay)
    {
        Object.Show();
        ResetPose();
        this.cardId = cardId;
        isClickCard = false;
        IsShown = false;
        card.Deal(cardId, 1);
        // The cards are dealt from below the table.
        Rect!.AnchoredPosition = new Vector2(0, -560);
        clickableTime = Time.UnscaledNow + delay + DealSeconds;
        Tween.AnchoredPosition(Rect, tablePosition, DealSeconds).Eased(Ease.OutCubic).Delayed(delay).Unscaled();
        Tool.RunDelayed(this, () => SoundManager.Play("deck.deal"), delay, isIgnoreTimeScale: false);
    }

    /// <summary>Turns the card over, but not before it has landed.</summary>
    public void OnClickCard()
    {
        if (isClickCard || Time.UnscaledNow < clickableTime) return;
        isClickCard = true;
        StartRoutine(nameof(TurnOver));
    }

    /// <summary>Shows the front without any animation.</summary>
    public void ShowAtOnce()
    {
        if (IsShown) return;
        isClickCard = true;
        StopAllRoutines();
        ResetPose();
        card.Open();
        FinishTurn();
    }

    private IEnumerator TurnOver()
    {
        Transform.SetAsLastSibling();
        Tween.Scale(Transform, TurningScale, 0.25f).Eased(Ease.OutCubic).Unscaled();
        Tween.LocalRotation(Transform, Vector3.Zero, 0.25f).Unscaled();
        // The better the card, the longer light leaks out.
        card.HintGlow(0.35f + star * 0.13f, 0.2f + star * 0.08f);
        SoundManager.Play("draw.leak" + Texts.Of(star));
        if (star >= RareStars) SoundManager.self.LowerMusic(0);
        yield return Wait.Seconds(0.2f + star * 0.12f);
        card.Flip();
        Table.Celebrate(this);
        yield return Wait.Seconds(star >= RareStars ? 1.2f : 0.35f);
        Tween.Scale(Transform, 1, 0.25f).Eased(Ease.InOutCubic).Unscaled();
        Tween.LocalRotation(Transform, tilt, 0.25f).Unscaled();
        FinishTurn();
    }

    private void FinishTurn()
    {
        IsShown = true;
        Table.ShowCardCloseBtn();
    }

    private void ResetPose()
    {
        Tween.KillAll(Transform);
        Rect!.AnchoredPosition = tablePosition;
        Transform.LocalScale = Vector3.One;
        Transform.LocalAngles = tilt;
    }
}
