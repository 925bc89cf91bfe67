using System.Collections;

namespace Game;

/// <summary>The cards on the table. They turn over one by one, by themselves or when they are touched.</summary>
public sealed partial class PickCardPanel
{
    private const int Rare = 4;
    private const float MusicVolume = 0.3f;

    /// <summary>From the click until the cards are dealt.</summary>
    public float showCardDelay = 0.5f;
    public PickCardItem simpleCard;
    public PickCardItem[] fiveCard = [];
    /// <summary>Shortens the time until the next card turns by itself.</summary>
    public Toggle tgl_isDerectShow;
    /// <summary>Turns the next card, for Space.</summary>
    public SceneObject obj_next;
    public SceneObject obj_skip;
    /// <summary>Light behind a card that is worth a picture.</summary>
    public CanvasGroup rays;
    public SceneObject sparks;
    public SceneObject obj_five;

    private PickCardItem[] dealt = [];
    private SceneObject again;

    public void OnClickNext() => Array.Find(dealt, card => !card.isClickCard)?.OnClickCard();

    public void OnClickSkip()
    {
        if (obj_next.ActiveSelf) foreach (var card in dealt) card.ShowAtOnce();
    }

    /// <summary>A card has been turned over. After the last one the player can go on.</summary>
    public void ShowCardCloseBtn()
    {
        if (isCanClick || !Array.TrueForAll(dealt, card => card.IsShown)) return;
        StopRoutine(nameof(TurnByThemselves));
        isCanClick = true;
        obj_next.Hide();
        obj_skip.Hide();
        again.Show();
        obj_cardShowCloseBtn.Show();
        if (again == obj_fiveCardAgainBtn) ShowBonus();
        RefreshDraws();
    }

    /// <summary>Whoever is worth it gets the light, and the best ones the title.</summary>
    public void Celebrate(PickCardItem card)
    {
        if (card.star < Rare) return;
        rays.Transform.Position = card.Transform.Position;
        Tween.KillAll(rays);
        Tween.Fade(rays, card.star > Rare ? 1 : 0.55f, 0.3f).Unscaled();
        sparks.Hide();
        sparks.Show();
        if (card.star > Rare) obj_five.Show();
    }

    private void ShowSimpleCard()
    {
        var card = Profile.GetSimplePickCard();
        Grant(card, 1);
        Deal([simpleCard], [card], obj_simpleCardAgainBtn);
    }

    private void ShowFiveCard()
    {
        GrantBonus();
        var cards = Profile.GetFivePickCard();
        foreach (var card in cards) Grant(card, 1);
        // The guaranteed card comes last; it mustn't always lie in the same place.
        var offset = Dice.Int(0, fiveCard.Length);
        Deal(fiveCard, [.. cards[offset..], .. cards[..offset]], obj_fiveCardAgainBtn);
    }

    private static void Grant(int item, int count)
    {
        Store.AddItemCount(item, count);
        USDKUtils.ULogSender.send307ProductLog((int)ProductType.游戏内玩法产出, Texts.Of(item), Texts.Of(count), Texts.Of(Store.GetItemCount(item)));
    }

    private void Deal(PickCardItem[] places, int[] cards, SceneObject again)
    {
        isCanClick = false;
        SoundManager.self.LowerMusic(MusicVolume);
        SoundManager.self.SetEffectAC(ac_pickCard);
        this.again = again;
        ClearTable();
        obj_menu.Hide();
        foreach (var part in (SceneObject[])[obj_simpleCardAgainBtn, obj_fiveCardAgainBtn, obj_cardShowCloseBtn]) part.Hide();
        dealt = places;
        for (var i = 0; i < places.Length; i++) places[i].Init(cards[i], showCardDelay + i * 0.12f);
        obj_next.Show();
        obj_skip.Show();
        StartRoutine(nameof(TurnByThemselves));
    }

    private IEnumerator TurnByThemselves()
    {
        while (Array.Find(dealt, card => !card.isClickCard) is { } next)
        {
            var turned = dealt.Count(card => card.isClickCard);
            var end = Time.UnscaledNow + (tgl_isDerectShow.IsOn ? next.derectShowCardTime : next.showCardTime);
            // A card that was touched meanwhile begins the time anew.
            yield return Wait.Until(() => Time.UnscaledNow >= end || dealt.Count(card => card.isClickCard) > turned);
            if (dealt.Count(card => card.isClickCard) == turned) next.OnClickCard();
        }
    }

    /// <summary>Five backs wait for somebody to draw.</summary>
    private void LayBacks()
    {
        ClearTable();
        foreach (var card in fiveCard) card.Rest();
    }

    private void ClearTable()
    {
        StopRoutine(nameof(TurnByThemselves));
        simpleCard.Object.Hide();
        foreach (var card in fiveCard) card.Object.Hide();
        Tween.KillAll(rays);
        rays.alpha = 0;
        foreach (var part in (SceneObject[])[obj_five, sparks, obj_next, obj_skip, obj_additionGetReward]) part.Hide();
    }

    private IEnumerator FreeNormalDaoJiShi(int seconds) => FreeDrawClock.Run(seconds, txt_freeNormalDaoJiShi, RefreshFreeNormal);
    private IEnumerator FreeSpeciualDaoJiShi(int seconds) => FreeDrawClock.Run(seconds, txt_freeSpeciualDaoJiShi, RefreshFreeSpeciual);
}
