using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The fusion itself. Cost, used cards and new card are settled at once; the animation only shows the result.</summary>
public sealed partial class CardPolymerizationPanel
{
    private const float FallSeconds = 1.6f;
    private const float PauseSeconds = 0.15f;
    private const float FlipSeconds = 0.14f;
    private const float ParkSeconds = 0.35f;

    /// <summary>Covers the screen while the new card is shown.</summary>
    public SceneObject obj_ShowCard;
    public CardFace result;
    public Text txt_result;
    public SceneObject obj_back;
    public SceneObject polymerizationEffect;
    /// <summary>The used cards, which fall into the middle.</summary>
    public CardFace[] falling = [];
    public Transform obj_whirl;
    /// <summary>The card from the last fusion, at the side.</summary>
    public SceneObject obj_CardPos;
    public CardFace parked;

    private bool isRevealed;

    public bool IsShowingCard => obj_ShowCard.ActiveSelf;

    public void OnClickToPolymerization()
    {
        if (IsShowingCard) return;
        if (!IsFull || Price == 0) Polymerization();
        else if (Stars < (int)CardStar.四星) UseCostForPolymerization();
        else PushPanel.Ask("包含四星以上卡牌，是否融合？", UseCostForPolymerization);
    }

    public void UseCostForPolymerization()
    {
        if (!EnsureFull()) return;
        if (Store.UseItemCount(DiamondId, Price)) Polymerization();
        else TopUp.For(DiamondId, Price, UseCostForPolymerization);
    }

    public void Polymerization()
    {
        if (!EnsureFull()) return;
        var rule = GetRules_CardsFit().Select(match => speciualRules[match.ruleIndex])
            .FirstOrDefault(static rule => rule.needCardIds.Length == SlotCount);
        getCardId = rule?.getCardId ?? Profile.GetRandomCardByStar(Math.Min(Stars + 1, MaxStars), isSimpleCard: true);
        Card[] usedCards = [.. cardLstForPolymerization];
        cardLstForPolymerization.Clear();
        for (var i = 0; i < SlotCount; i++) falling[i].Show(usedCards[i].cardId, usedCards[i].star);
        foreach (var card in usedCards)
        {
            Store.UseCard(card.cardId, card.index, card.cardPos);
            USDKUtils.ULogSender.send307ConsumeLog(UPayReason.购买物品, getCardId, costCount: 1, card.cardId,
                Store.GetItemCount(card.cardId), levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
        }
        Claims.Give(getCardId, 1);
        Profile.CountMission(MissionEveryDay.卡牌融合);
        RefreshSlots();
        RestartRoutine(nameof(PlayFusion), usedCards);
    }

    /// <summary>Plays the animation: the four cards spiral into the middle, then after a short silence the new one turns over.</summary>
    public IEnumerator PlayFusion(Card[] usedCards)
    {
        isRevealed = false;
        obj_ShowCard.Show();
        obj_actions.Hide();
        obj_CardPos.Hide();
        result.Object.Hide();
        obj_back.Hide();
        txt_result.text = "";
        polymerizationEffect.Hide();
        SoundManager.Play("fusion.fall");
        var center = obj_back.Transform.LocalPosition;
        for (var i = 0; i < SlotCount; i++) AnimateFall(falling[i].Transform, cardSlot[usedCards[i].cardPos].Transform.Position, center);
        Tween.LocalRotation(obj_whirl, new Vector3(0, 0, -540), FallSeconds, RotationMode.Added).Eased(Ease.InOutCubic).Unscaled();
        yield return Wait.Seconds(FallSeconds + PauseSeconds);
        foreach (var card in falling) card.Object.Hide();

        SoundManager.Play("fusion.turn");
        polymerizationEffect.Show();
        Flip(obj_back.Transform, fromWidth: 1, toWidth: 0);
        yield return Wait.Seconds(FlipSeconds);
        obj_back.Hide();
        result.Object.Show();
        result.ShowAnimated(getCardId, ConfigData.Instance.cardConfigData[getCardId][1].stars);
        Flip(result.Transform, fromWidth: 0, toWidth: 1);
        yield return Wait.Seconds(FlipSeconds);
        txt_result.text = Store.GetItemName(getCardId);
        isRevealed = true;
        if (Profile.guideCardPoly == FusionTutorial.LookAtCard) Hint.Show(guideShowCard, () => Profile.guideCardPoly = FusionTutorial.Done);
    }

    /// <summary>Moves the new card to the side. Does nothing before the card has turned over.</summary>
    public void OnClickToMoveCardToCardPos()
    {
        if (!isRevealed) return;
        isRevealed = false;
        polymerizationEffect.Hide();
        result.StopAnimation();
        txt_result.text = "";
        var startPosition = result.Transform.Position;
        var startScale = result.Transform.LocalScale;
        Tween.Scale(result.Transform, parked.Transform.LocalScale, ParkSeconds).Eased(Ease.InCubic).Unscaled();
        Tween.Position(result.Transform, parked.Transform.Position, ParkSeconds).Eased(Ease.InCubic).Unscaled().OnDone(() =>
        {
            result.Transform.Position = startPosition;
            result.Transform.LocalScale = startScale;
            ShowCardOnCardPos();
        });
    }

    public void ShowCardOnCardPos()
    {
        obj_ShowCard.Hide();
        obj_actions.Show();
        RefreshParked();
    }

    /// <summary>Opens the upgrade screen for the card from the last fusion, which is the newest of its kind.</summary>
    public void OnClickToCardUpLvPanel()
    {
        if (Profile.GetCardIndexDic(isEquip: true).GetValueOrDefault(getCardId) is not [.., var newestIndex]) return;
        HidePanelSelf();
        CardUpgradePanel.Show(getCardId, newestIndex);
    }

    /// <summary>Shows the card from the last fusion, if the player still has it.</summary>
    private void RefreshParked()
    {
        var isParked = getCardId != 0 && Store.GetItemCount(getCardId) > 0;
        obj_CardPos.SetActive(isParked);
        if (isParked) parked.Show(getCardId, ConfigData.Instance.cardConfigData[getCardId][1].stars);
    }

    private bool EnsureFull()
    {
        RemoveUnavailableCards();
        if (IsFull) return true;
        RefreshSlots();
        Tip.Show("卡牌不足，请装满卡槽");
        return false;
    }

    private void AnimateFall(Transform card, Vector3 startPosition, Vector3 center)
    {
        card.Object.Show();
        card.Position = startPosition;
        card.LocalAngles = default;
        card.LocalScale = new Vector3(1.3f, 1.3f, 1);
        var startOffset = card.LocalPosition - center;
        var currentProgress = 0f;
        Tween.Value(() => currentProgress, progress =>
        {
            currentProgress = progress;
            var offset = Vector3.Transform(startOffset * (1 - progress), Matrix4x4.CreateRotationZ(-progress * progress * MathF.PI * 1.6f));
            card.LocalPosition = center + offset;
            card.LocalAngles = new Vector3(0, 0, -progress * 400);
            var scale = 1.3f * (1 - progress * 0.92f);
            card.LocalScale = new Vector3(scale, scale, 1);
        }, 1, FallSeconds, card).Eased(Ease.InCubic).Unscaled();
    }

    private static void Flip(Transform card, float fromWidth, float toWidth)
    {
        card.Object.Show();
        var scale = card.LocalScale.Y;
        card.LocalScale = new Vector3(scale * fromWidth, scale, 1);
        Tween.Scale(card, new Vector3(scale * toWidth, scale, 1), FlipSeconds).Eased(toWidth > fromWidth ? Ease.OutCubic : Ease.InCubic).Unscaled();
    }
}
