using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The cards on the table. They turn over one by one, by themselves or when they are touched.</summary>
public sealed partial class PickCardPanel
{
    private const int RareStars = 4;
    private const float MusicVolume = 0.3f;
    /// <summary>
    /// Seconds between two cards that turn by themselves: after the first one has been shown, or in fast mode after it has begun to turn.
    /// </summary>
    private const float SecondsBetweenCards = 0.15f, SecondsBetweenFastCards = 0.35f;

    /// <summary>From the click until the cards are dealt.</summary>
    public float showCardDelay = 0.5f;
    public PickCardItem simpleCard;
    public PickCardItem[] fiveCard = [];
    /// <summary>Makes the cards turn by themselves sooner. Only shown while cards lie on the table.</summary>
    public Toggle tgl_isDerectShow;
    public SceneObject obj_fast;
    /// <summary>How many draws are left, beside the button that draws once more.</summary>
    public Text txt_chouJiangQuanRemainTimesAgain;
    public Text txt_diamondRemainTimesAgain;
    /// <summary>The button that turns the next card over, pressed by Space.</summary>
    public SceneObject obj_next;
    public SceneObject obj_skip;
    /// <summary>The light behind a rare card.</summary>
    public CanvasGroup rays;
    public SceneObject sparks;
    public SceneObject obj_five;
    /// <summary>The ring on the floor, below the cards.</summary>
    public Transform ring;
    public Image ringLight;

    private PickCardItem[] dealtCards = [];
    private SceneObject againButton;

    private PickCardItem? NextCard => Array.Find(dealtCards, card => !card.isClickCard);
    private int TurnedCount => dealtCards.Count(card => card.isClickCard);

    public void OnClickNext() => NextCard?.OnClickCard();

    /// <summary>Turns all cards over at once, with the light and the sound of the best one.</summary>
    public void OnClickSkip()
    {
        if (!obj_next.ActiveSelf) return;
        var bestCard = dealtCards.Where(card => !card.card.IsOpen).MaxBy(card => card.star);
        foreach (var card in dealtCards) card.ShowAtOnce();
        if (bestCard != null) Celebrate(bestCard);
    }

    /// <summary>Called when a card has been turned over. After the last one, shows the buttons to go on.</summary>
    public void ShowCardCloseBtn()
    {
        if (isCanClick || !Array.TrueForAll(dealtCards, card => card.IsShown)) return;
        StopRoutine(nameof(TurnAutomatically));
        isCanClick = true;
        SoundManager.self.LowerMusic(1);
        obj_next.Hide();
        obj_skip.Hide();
        againButton.Show();
        var isFiveCardDraw = againButton == obj_fiveCardAgainBtn;
        var remainingDraws = isFiveCardDraw ? txt_diamondRemainTimesAgain : txt_chouJiangQuanRemainTimesAgain;
        remainingDraws.Object.Show();
        obj_cardShowCloseBtn.Show();
        if (isFiveCardDraw) ShowBonus();
        // The light moves to the best card.
        Tween.Position(rays.Transform, dealtCards.MaxBy(card => card.star)!.Transform.Position, 0.4f).Eased(Ease.InOutCubic).Unscaled();
        RefreshDraws();
    }

    /// <summary>Plays the sound and the effects of a card: rare ones get the light, and the best also a choir and a title.</summary>
    public void Celebrate(PickCardItem card)
    {
        SoundManager.Play(card.star switch
        {
            > RareStars => "ac_openCard5",
            > 2 => "ac_openCard34",
            _ => "ac_openCard12",
        });
        if (card.star < RareStars) return;
        if (!isCanClick) SoundManager.self.LowerMusic(MusicVolume);
        Tween.KillAll(rays.Transform);
        rays.Transform.Position = card.Transform.Position;
        Tween.KillAll(rays);
        Tween.Fade(rays, card.star > RareStars ? 1 : 0.55f, 0.3f).Unscaled();
        sparks.Replay();
        if (card.star == RareStars) return;
        SoundManager.Play("draw.choir");
        obj_five.Show();
    }

    private void ShowSimpleCard()
    {
        var card = Profile.GetSimplePickCard();
        Claims.Give(card, 1);
        DealCards([simpleCard], [card], obj_simpleCardAgainBtn);
    }

    private void ShowFiveCard()
    {
        GrantBonus();
        var cards = Profile.GetFivePickCard();
        foreach (var card in cards) Claims.Give(card, 1);
        // The guaranteed card is the last in the list: rotate the list, so that it doesn't always lie in the same slot.
        var offset = Dice.Int(0, fiveCard.Length);
        DealCards(fiveCard, [.. cards[offset..], .. cards[..offset]], obj_fiveCardAgainBtn);
    }

    private void DealCards(PickCardItem[] slots, int[] cards, SceneObject againButton)
    {
        isCanClick = false;
        SoundManager.self.LowerMusic(MusicVolume);
        SoundManager.self.SetEffectAC(ac_pickCard);
        this.againButton = againButton;
        ClearTable();
        OpenRing(slots.Length > 1 ? 1 : 0.5f);
        obj_menu.Hide();
        HideDrawAgain();
        obj_fast.Show();
        dealtCards = slots;
        for (var i = 0; i < slots.Length; i++) slots[i].Init(cards[i], showCardDelay + i * 0.12f);
        obj_next.Show();
        obj_skip.Show();
        StartRoutine(nameof(TurnAutomatically));
    }

    /// <summary>
    /// Turns the cards over one by one. The first one waits some time for a click; after a click by the player the next one waits again.
    /// </summary>
    private IEnumerator TurnAutomatically()
    {
        // Whether the previous card was turned without a click.
        var isAuto = false;
        while (NextCard is { } next)
        {
            var isFast = tgl_isDerectShow.IsOn;
            if (isAuto && !isFast) yield return Wait.Until(() => Array.TrueForAll(dealtCards, card => !card.isClickCard || card.IsShown));
            var previousTurnedCount = TurnedCount;
            float waitSeconds;
            if (isAuto) waitSeconds = isFast ? SecondsBetweenFastCards : SecondsBetweenCards;
            else waitSeconds = isFast ? next.derectShowCardTime : next.showCardTime;
            var endTime = Time.UnscaledNow + waitSeconds;
            yield return Wait.Until(() => Time.UnscaledNow >= endTime || TurnedCount > previousTurnedCount);
            isAuto = TurnedCount == previousTurnedCount;
            if (isAuto) next.OnClickCard();
        }
    }

    /// <summary>Lays five cards face down while the menu is open.</summary>
    private void LayFaceDown()
    {
        ClearTable();
        Tween.KillAll(ringLight);
        Tween.Fade(ringLight, 0, 0.3f).Unscaled();
        foreach (var card in fiveCard) card.ShowBack();
    }

    /// <summary>
    /// Opens the ring, with a light as wide as the dealt cards. It stays open until the menu returns, so that another draw doesn't open it
    /// again.
    /// </summary>
    private void OpenRing(float width)
    {
        Tween.KillAll(ringLight);
        Tween.Fade(ringLight, 0.5f, showCardDelay).Unscaled();
        ringLight.Transform.LocalScale = new Vector3(width, 1, 1);
        if (!obj_menu.ActiveSelf) return;
        ring.LocalScale = new Vector3(0.4f);
        Tween.Scale(ring, 1, showCardDelay).Eased(Ease.OutBack).Unscaled();
    }

    private void ClearTable()
    {
        StopRoutine(nameof(TurnAutomatically));
        simpleCard.Object.Hide();
        foreach (var card in fiveCard) card.Object.Hide();
        Tween.KillAll(rays);
        rays.alpha = 0;
        foreach (var part in (SceneObject[])[obj_five, sparks, obj_next, obj_skip, obj_additionGetReward]) part.Hide();
    }

    private IEnumerator FreeNormalDaoJiShi(int seconds)
        => FreeDrawClock.CountDown(seconds, static () => Profile.TimeUntilFreeCard, Texts.ShortClock, txt_freeNormalDaoJiShi, RefreshFreeNormal);

    private IEnumerator FreeSpeciualDaoJiShi(int seconds)
        => FreeDrawClock.CountDown(seconds, static () => Profile.TimeUntilFreeFiveCards, Texts.Clock, txt_freeSpeciualDaoJiShi, RefreshFreeSpeciual);
}
