using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Shows ten cards. They land in a row and are turned over one by one; at the end the rare ones come forward, heroes last. The best one
/// stays in the ring.
/// </summary>
public sealed partial class SummonReveal
{
    private const float SecondsBetweenCards = 0.1f;
    private const float RowY = -161;
    private const float ForwardScale = 2.3f;
    private const float ForwardY = 94;
    /// <summary>The distance between two cards in the row, and beside a hero, who needs the room of two.</summary>
    private const float CardDistance = 118, CardDistanceBesideHero = 109;
    private const float HeroX = 57;
    private const int CardsLeftOfHero = 5;
    private const float HeroGap = 168;

    private IEnumerator PlayTen()
    {
        isStepSkipped = false;
        for (var i = 0; i < won.Length; i++)
        {
            Land(i);
            yield return Pause(SecondsBetweenCards);
        }
        yield return Pause(0.35f);
        for (var i = 0; i < won.Length; i++)
        {
            if (IsRare(won[i])) continue;
            Turn(i);
            yield return Pause(SecondsBetweenCards * 1.4f);
        }
        yield return Pause(0.3f);
        foreach (var i in Rares())
        {
            isStepSkipped = false;
            yield return StartRoutine(won[i].Hero > 0 ? StepForward(i) : ComeForward(i));
            // Leave time to look at this one before the next comes.
            if (i == Rares().Last()) continue;
            yield return Pause(won[i].Hero > 0 ? 2 : 1.4f);
            if (won[i].Hero == 0) GoBack(i);
        }
    }

    private IEnumerator StepForward(int i)
    {
        hero.Hide();
        words.Object.Hide();
        Tween.Fade(rays, 0, 0.2f).Unscaled();
        ArrangeAround(i);
        yield return Pause(0.4f);
        yield return StartRoutine(ShowHero(won[i], HeroX));
        // The hero's card must lie face up among the others when the next one comes.
        fiveCard[i].Open();
    }

    /// <summary>Returns the rare finds in the order in which they are shown: heroes last, and of those the new ones.</summary>
    private IEnumerable<int> Rares() => Enumerable.Range(0, won.Length).Where(i => IsRare(won[i]))
        .OrderBy(i => won[i].Hero > 0).ThenBy(i => Array.Exists(won, find => find.Hero > 0 && find.Item == won[i].Hero)).ThenBy(i => StarsOf(won[i]));

    private void Land(int i)
    {
        var card = fiveCard[i];
        card.Object.Show();
        card.Deal(won[i].Item, won[i].Count);
        card.Rect!.AnchoredPosition = new Vector2(0, 78);
        card.Transform.LocalScale = new Vector3(0.2f);
        Tween.Anchored(card.Rect, PlaceInRow(i), 0.32f).Eased(Ease.OutCubic).Unscaled();
        Tween.Scale(card.Transform, 1, 0.32f).Eased(Ease.OutBack).Unscaled();
        if (!isStepSkipped) SoundManager.Play("summon.card" + Texts.Of(i + 1));
    }

    private void Turn(int i)
    {
        fiveCard[i].Turn();
        fiveCard[i].Raise(BeamOf(won[i]));
        if (!isStepSkipped) SoundManager.Play("ac_pickCard");
    }

    private IEnumerator ComeForward(int i)
    {
        PutForward(i, 0.35f);
        yield return Pause(0.4f);
        yield return StartRoutine(TurnSlowly(fiveCard[i], won[i]));
    }

    /// <summary>Brings a card forward; the others close the gap below.</summary>
    private void PutForward(int i, float seconds)
    {
        fiveCard[i].Transform.SetAsLastSibling();
        fiveCard[i].Raise(0);
        Move(i, new Vector2(0, ForwardY), ForwardScale, seconds);
        for (var other = 0; other < won.Length; other++)
        {
            if (other != i) Move(other, new Vector2((other - (other > i ? 1 : 0) - 4) * CardDistance, RowY), 1, seconds);
        }
    }

    private void GoBack(int i)
    {
        words.Object.Hide();
        Tween.Fade(rays, 0, 0.3f).Unscaled();
        for (var place = 0; place < won.Length; place++) Move(place, PlaceInRow(place), 1, 0.3f);
        fiveCard[i].Raise(BeamOf(won[i]));
    }

    private void Move(int i, Vector2 place, float scale, float seconds)
    {
        // The card may still be moving to another place.
        Tween.KillAll(fiveCard[i].Transform);
        Tween.Anchored(fiveCard[i].Rect!, place, seconds).Eased(Ease.InOutCubic).Unscaled();
        Tween.Scale(fiveCard[i].Transform, scale, seconds).Eased(Ease.InOutCubic).Unscaled();
    }

    private static float BeamOf(Summoned find) => 80 + StarsOf(find) * 44;

    private static Vector2 PlaceInRow(int i) => new((i - 4.5f) * CardDistance, RowY);

    /// <summary>Makes room for a hero between the other cards. The hero's own card is hidden, because the plate stands in its place.</summary>
    private void ArrangeAround(int heroPlace)
    {
        var place = 0;
        Tween.Anchored(tf_gate, Axis.X, HeroX, 0.4f).Eased(Ease.InOutCubic).Unscaled();
        for (var i = 0; i < won.Length; i++)
        {
            fiveCard[i].Object.SetActive(i != heroPlace);
            if (i == heroPlace) continue;
            var (side, away) = place < CardsLeftOfHero ? (-1, CardsLeftOfHero - 1 - place) : (1, place - CardsLeftOfHero);
            Move(i, new Vector2(HeroX + side * (HeroGap + away * CardDistanceBesideHero), RowY), 1, 0.4f);
            place++;
        }
    }

    private void SettleRow()
    {
        for (var i = 0; i < won.Length; i++)
        {
            var card = fiveCard[i];
            if (!card.Object.ActiveSelf)
            {
                card.Deal(won[i].Item, won[i].Count);
                card.Rect!.AnchoredPosition = PlaceInRow(i);
                card.Transform.LocalScale = Vector3.One;
            }
            card.Object.Show();
            if (!card.IsOpen) card.Open();
            card.Raise(BeamOf(won[i]));
        }
        var best = Rares().LastOrDefault(-1);
        if (best < 0) return;
        if (won[best].Hero > 0) ArrangeAround(best);
        else PutForward(best, 0.2f);
        Stay(won[best], HeroX);
    }
}
