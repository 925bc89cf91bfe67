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
    /// <summary>The distance between two cards in the row, and beside a hero, who needs the space of two.</summary>
    private const float CardDistance = 118, CardDistanceBesideHero = 109;
    private const float HeroX = 57;
    private const int CardsLeftOfHero = 5;
    private const float HeroGap = 168;

    private IEnumerator PlayTen()
    {
        isStepSkipped = false;
        for (var i = 0; i < results.Length; i++)
        {
            LandCard(i);
            yield return Pause(SecondsBetweenCards);
        }
        yield return Pause(0.35f);
        for (var i = 0; i < results.Length; i++)
        {
            if (IsRare(results[i])) continue;
            FlipCard(i);
            yield return Pause(SecondsBetweenCards * 1.4f);
        }
        yield return Pause(0.3f);
        foreach (var i in GetRareIndices())
        {
            isStepSkipped = false;
            yield return StartRoutine(results[i].Hero > 0 ? PresentHero(i) : PresentCard(i));
            // Leave time to look at this one before the next comes.
            if (i == GetRareIndices().Last()) continue;
            yield return Pause(results[i].Hero > 0 ? 2 : 1.4f);
            if (results[i].Hero == 0) MoveBack(i);
        }
    }

    private IEnumerator PresentHero(int i)
    {
        hero.Hide();
        words.Object.Hide();
        Tween.Fade(rays, 0, 0.2f).Unscaled();
        ArrangeAround(i);
        yield return Pause(0.4f);
        yield return StartRoutine(ShowHero(results[i], HeroX));
        // The hero's card must lie face up among the others when the next one comes.
        fiveCard[i].Open();
    }

    /// <summary>Returns the rare finds in the order in which they are shown: heroes last, and of those the new ones.</summary>
    private IEnumerable<int> GetRareIndices()
    {
        return Enumerable.Range(0, results.Length).Where(i => IsRare(results[i]))
            .OrderBy(i => results[i].Hero > 0)
            .ThenBy(i => IsNewHero(results[i].Hero))
            .ThenBy(i => StarsOf(results[i]));

        // For a hero that the player already owned, the item is a piece.
        bool IsNewHero(int hero) => Array.Exists(results, result => result.Hero > 0 && result.Item == hero);
    }

    private void LandCard(int i)
    {
        var card = fiveCard[i];
        card.Object.Show();
        card.Deal(results[i].Item, results[i].Count);
        card.Rect!.AnchoredPosition = new Vector2(0, 78);
        card.Transform.LocalScale = new Vector3(0.2f);
        Tween.AnchoredPosition(card.Rect, GetRowPosition(i), 0.32f).Eased(Ease.OutCubic).Unscaled();
        Tween.Scale(card.Transform, 1, 0.32f).Eased(Ease.OutBack).Unscaled();
        if (!isStepSkipped) SoundManager.Play("summon.card" + Texts.Of(i + 1));
    }

    private void FlipCard(int i)
    {
        fiveCard[i].Flip();
        fiveCard[i].RaiseBeam(GetBeamHeight(results[i]));
        if (!isStepSkipped) SoundManager.Play("ac_pickCard");
    }

    private IEnumerator PresentCard(int i)
    {
        MoveForward(i, seconds: 0.35f);
        yield return Pause(0.4f);
        yield return StartRoutine(TurnSlowly(fiveCard[i], results[i]));
    }

    /// <summary>Brings a card forward; the others close the gap below.</summary>
    private void MoveForward(int i, float seconds)
    {
        fiveCard[i].Transform.SetAsLastSibling();
        fiveCard[i].RaiseBeam(0);
        MoveCard(i, new Vector2(0, ForwardY), ForwardScale, seconds);
        for (var otherIndex = 0; otherIndex < results.Length; otherIndex++)
        {
            if (otherIndex == i) continue;
            // The nine other cards are centered, so the fifth of them is in the middle.
            var slot = otherIndex > i ? otherIndex - 1 : otherIndex;
            MoveCard(otherIndex, new Vector2((slot - 4) * CardDistance, RowY), scale: 1, seconds);
        }
    }

    private void MoveBack(int i)
    {
        words.Object.Hide();
        Tween.Fade(rays, 0, 0.3f).Unscaled();
        for (var index = 0; index < results.Length; index++) MoveCard(index, GetRowPosition(index), scale: 1, seconds: 0.3f);
        fiveCard[i].RaiseBeam(GetBeamHeight(results[i]));
    }

    private void MoveCard(int i, Vector2 position, float scale, float seconds)
    {
        // The card may still be moving to another position.
        Tween.KillAll(fiveCard[i].Transform);
        Tween.AnchoredPosition(fiveCard[i].Rect!, position, seconds).Eased(Ease.InOutCubic).Unscaled();
        Tween.Scale(fiveCard[i].Transform, scale, seconds).Eased(Ease.InOutCubic).Unscaled();
    }

    private static float GetBeamHeight(Summoned result) => 80 + StarsOf(result) * 44;

    private static Vector2 GetRowPosition(int i) => new((i - 4.5f) * CardDistance, RowY);

    /// <summary>Makes room for a hero between the other cards. The hero's own card is hidden, because the plate stands in its place.</summary>
    private void ArrangeAround(int heroIndex)
    {
        var slot = 0;
        Tween.AnchoredPosition(tf_gate, Axis.X, HeroX, 0.4f).Eased(Ease.InOutCubic).Unscaled();
        for (var i = 0; i < results.Length; i++)
        {
            fiveCard[i].Object.SetActive(i != heroIndex);
            if (i == heroIndex) continue;
            var isLeft = slot < CardsLeftOfHero;
            var side = isLeft ? -1 : 1;
            var distance = isLeft ? CardsLeftOfHero - 1 - slot : slot - CardsLeftOfHero;
            MoveCard(i, new Vector2(HeroX + side * (HeroGap + distance * CardDistanceBesideHero), RowY), scale: 1, seconds: 0.4f);
            slot++;
        }
    }

    private void SettleRow()
    {
        for (var i = 0; i < results.Length; i++)
        {
            var card = fiveCard[i];
            if (!card.Object.ActiveSelf)
            {
                card.Deal(results[i].Item, results[i].Count);
                card.Rect!.AnchoredPosition = GetRowPosition(i);
                card.Transform.LocalScale = Vector3.One;
            }
            card.Object.Show();
            if (!card.IsOpen) card.Open();
            card.RaiseBeam(GetBeamHeight(results[i]));
        }
        var bestIndex = GetRareIndices().LastOrDefault(-1);
        if (bestIndex < 0) return;
        if (results[bestIndex].Hero > 0) ArrangeAround(bestIndex);
        else MoveForward(bestIndex, seconds: 0.2f);
        KeepInRing(results[bestIndex], HeroX);
    }
}
