namespace Game.Screens;

/// <summary>Two packs that are offered at one moment each.</summary>
public sealed partial class PVPPreparePanel
{
    private const int PvpGift = 262;
    private const int LoseGift = 287;
    private const int ChapterOfPvpGift = 5;

    private static void OfferPvpGift()
    {
        if (Profile.isPushPvpGift || Profile.savePassChapterI != ChapterOfPvpGift || Profile.guideFirstPVP != 3) return;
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
