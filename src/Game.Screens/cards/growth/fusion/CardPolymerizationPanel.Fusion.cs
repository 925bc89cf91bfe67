using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The fusion itself. Cost, used cards and new card are settled at once; the animation only shows the result.</summary>
public sealed partial class CardPolymerizationPanel
{
    private const float FallSeconds = 1.6f;
    private const float Silence = 0.15f;
    private const float TurnSeconds = 0.14f;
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

    private bool isTurned;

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
        if (!AreAllThere()) return;
        if (Store.UseItemCount(Diamond, Price)) Polymerization();
        else TopUp.For(Diamond, Price, UseCostForPolymerization);
    }

    public void Polymerization()
    {
        if (!AreAllThere()) return;
        var rule = GetRules_CardsFit().Select(fit => speciualRules[fit.ruleIndex]).FirstOrDefault(static rule => rule.needCardIds.Length == Places);
        getCardId = rule?.getCardId ?? Profile.GetRandomCardByStar(Math.Min(Stars + 1, TopStars), true);
        Card[] spent = [.. cardLstForPolymerization];
        cardLstForPolymerization.Clear();
        for (var i = 0; i < Places; i++) falling[i].Show(spent[i].cardId, spent[i].star);
        foreach (var card in spent)
        {
            Store.UseCard(card.cardId, card.index, card.cardPos);
            USDKUtils.ULogSender.send307ConsumeLog(
                UPayReason.购买物品, getCardId, 1, card.cardId, Store.GetItemCount(card.cardId), 1, USDKUtils.UCommon.TopChargePageId);
        }
        Claims.Give(getCardId, 1);
        Profile.CountMission(MissionEveryDay.卡牌融合);
        RefreshPlaces();
        RestartRoutine(nameof(PlayFusion), spent);
    }

    /// <summary>Plays the animation: the four cards spiral into the middle, then after a short silence the new one turns over.</summary>
    public IEnumerator PlayFusion(Card[] spent)
    {
        isTurned = false;
        obj_ShowCard.Show();
        obj_actions.Hide();
        obj_CardPos.Hide();
        result.Object.Hide();
        obj_back.Hide();
        txt_result.text = "";
        polymerizationEffect.Hide();
        SoundManager.Play("fusion.fall");
        var middle = obj_back.Transform.LocalPosition;
        for (var i = 0; i < Places; i++) Fall(falling[i].Transform, cardSlot[spent[i].cardPos].Transform.Position, middle);
        Tween.LocalRotation(obj_whirl, new Vector3(0, 0, -540), FallSeconds, RotationMode.Added).Eased(Ease.InOutCubic).Unscaled();
        yield return Wait.Seconds(FallSeconds + Silence);
        foreach (var card in falling) card.Object.Hide();

        SoundManager.Play("fusion.turn");
        polymerizationEffect.Show();
        Turn(obj_back.Transform, 1, 0);
        yield return Wait.Seconds(TurnSeconds);
        obj_back.Hide();
        result.Object.Show();
        result.ShowMoving(getCardId, ConfigData.Instance.cardConfigData[getCardId][1].stars);
        Turn(result.Transform, 0, 1);
        yield return Wait.Seconds(TurnSeconds);
        txt_result.text = Store.GetItemName(getCardId);
        isTurned = true;
        if (Profile.guideCardPoly == FusionTutorial.LookAtCard) Hint.Show(guideShowCard, () => Profile.guideCardPoly = FusionTutorial.Done);
    }

    /// <summary>Moves the new card to the side. Does nothing before the card has turned over.</summary>
    public void OnClickToMoveCardToCardPos()
    {
        if (!isTurned) return;
        isTurned = false;
        polymerizationEffect.Hide();
        result.StopMoving();
        txt_result.text = "";
        var (from, size) = (result.Transform.Position, result.Transform.LocalScale);
        Tween.Scale(result.Transform, parked.Transform.LocalScale, ParkSeconds).Eased(Ease.InCubic).Unscaled();
        Tween.Position(result.Transform, parked.Transform.Position, ParkSeconds).Eased(Ease.InCubic).Unscaled().OnDone(() =>
        {
            (result.Transform.Position, result.Transform.LocalScale) = (from, size);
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
        if (Profile.GetCardIndexDic(true).GetValueOrDefault(getCardId) is not [.., var newest]) return;
        HidePanelSelf();
        CardUpgradePanel.Show(getCardId, newest);
    }

    /// <summary>Shows the card from the last fusion, if the player still has it.</summary>
    private void RefreshParked()
    {
        var isParked = getCardId != 0 && Store.GetItemCount(getCardId) > 0;
        obj_CardPos.SetActive(isParked);
        if (isParked) parked.Show(getCardId, ConfigData.Instance.cardConfigData[getCardId][1].stars);
    }

    private bool AreAllThere()
    {
        DropMissing();
        if (IsFull) return true;
        RefreshPlaces();
        Tip.Show("卡牌不足，请装满卡槽");
        return false;
    }

    private void Fall(Transform card, Vector3 from, Vector3 middle)
    {
        card.Object.Show();
        card.Position = from;
        card.LocalAngles = default;
        card.LocalScale = new Vector3(1.3f, 1.3f, 1);
        var start = card.LocalPosition - middle;
        var way = 0f;
        Tween.Value(() => way, share =>
        {
            way = share;
            var turned = Vector3.Transform(start * (1 - share), Matrix4x4.CreateRotationZ(-share * share * MathF.PI * 1.6f));
            card.LocalPosition = middle + turned;
            card.LocalAngles = new Vector3(0, 0, -share * 400);
            var size = 1.3f * (1 - share * 0.92f);
            card.LocalScale = new Vector3(size, size, 1);
        }, 1, FallSeconds, card).Eased(Ease.InCubic).Unscaled();
    }

    private static void Turn(Transform card, float from, float to)
    {
        card.Object.Show();
        var size = card.LocalScale.Y;
        card.LocalScale = new Vector3(size * from, size, 1);
        Tween.Scale(card, new Vector3(size * to, size, 1), TurnSeconds).Eased(to > from ? Ease.OutCubic : Ease.InCubic).Unscaled();
    }
}
