namespace Game.Screens;

/// <summary>The offers of two packs: one at a certain point of the story, one after a defeat.</summary>
public sealed partial class PVPPreparePanel
{
    private const int PvpGift = (int)ItemIdEnum.薇丝闪耀之光礼包;
    private const int LoseGift = MonthCards.PieceCard;
    private const int PvpGiftStage = 5;

    private static void OfferPvpGift()
    {
        if (Profile.isPushPvpGift || Profile.savePassChapterI != PvpGiftStage || Profile.guideFirstPVP != RankedTutorial.GoBack) return;
        if (ShowGiftBox.Instance!.ShowPvpGift() && !IsOwned(PvpGift)) ShowGiftBox.Offer(PvpGift, static () => Profile.isPushPvpGift = true);
    }

    private void OfferLoseGift()
    {
        if (!isLose) return;
        isLose = false;
        if (!Profile.isFirstLose || !ShowGiftBox.Instance!.ShowPvpLoseGift() || IsOwned(LoseGift)) return;
        ShowGiftBox.Offer(LoseGift, static () => Profile.isFirstLose = false);
    }
}
