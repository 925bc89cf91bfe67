using System.Collections;

namespace Game.Screens;

/// <summary>The tutorial for the first card: it points at the card, then at the button that levels it up.</summary>
public sealed partial class CardItem
{
    private const int FirstCardId = 134;

    private bool IsGuideDue(int step)
        => cardId == FirstCardId && Profile.guideCardGroup == step && Profile.savePassChapterI == FeatureUnlocks.DeckStage
            && CardGroupPanel.IsVisible;

    private void CheckGuide()
    {
        if (!IsGuideDue(DeckTutorial.SelectCard)) return;
        Object.Complete();
        if (bubble == null || GetInParents<CardSlot>(withHidden: true) != null) return;
        Profile.guideCardGroup = DeckTutorial.OpenUpgrade;
        StartRoutine(GuideEndOfFrame());
    }

    /// <summary>Waits until the list is laid out before it points at this card.</summary>
    private IEnumerator GuideEndOfFrame()
    {
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        if (!CardGroupPanel.IsVisible) yield break;
        ScrollIntoView();
        yield return Wait.FrameEnd;
        var step = CardGroupPanel.Instance!.guideZorKelbEquip;
        step.tf_guideTarget = Transform;
        Hint.Show(step);
    }

    /// <summary>Scrolls the list to this card: equipped cards are at its end.</summary>
    private void ScrollIntoView()
    {
        if (GetInParents<ScrollView>() is not { content: { } content } list || content.Height <= list.Rect!.Height) return;
        var heightAbove = content.Max.Y - Transform.LocalPosition.Y - Rect!.Height;
        list.VerticalPosition = 1 - Math.Clamp(heightAbove / (content.Height - list.Rect.Height), 0, 1);
    }

    private void GuideToUpgrade()
    {
        if (!IsGuideDue(DeckTutorial.OpenUpgrade)) return;
        var step = CardGroupPanel.Instance!.guideZorKelbUp;
        step.tf_guideTarget = bubble!.obj_upgradeBtn.Transform;
        Hint.Show(step, static () => Profile.guideCardGroup = DeckTutorial.ChooseMaterials);
    }
}
