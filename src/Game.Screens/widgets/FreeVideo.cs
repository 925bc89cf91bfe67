namespace Game.Screens;

/// <summary>
/// The free videos, limited per day: in the lobby and on the map for diamonds first, then gold; beside the heroes for a hero piece.
/// </summary>
public static class FreeVideo
{
    private static DataManager Profile => DataManager.Instance;
    public static bool HasDiamonds => Profile.curWatchVideo_getDiamond < Profile.watchVideo_getDiamond;
    public static bool HasCoins => Profile.curWatchVideo_getCoin < Profile.watchVideo_getCoin;

    /// <summary>Whether the service has a video for this position.</summary>
    public static bool IsOffered(VideoWatchPos position) => UIHelp.isIOS || Profile.AdIndex.Contains((int)position);

    /// <summary>Updates the mark and its text. Both are hidden when no video is left.</summary>
    public static void Refresh(SceneObject mark, Text label)
    {
        mark.SetActive(HasDiamonds || HasCoins);
        label.Object.SetActive(HasDiamonds || HasCoins);
        if (HasDiamonds) label.text = "免费10钻石";
        else if (HasCoins) label.text = "免费5000金币";
    }

    public static void Watch(Action onWatched)
    {
        if (!HasDiamonds && !HasCoins)
        {
            Tip.Show("今日领取次数已达上限，明日再来！");
            return;
        }
        Profile.ShowAdAndVideo((int)VideoWatchPos.SelectRoleVideo, () =>
        {
            if (HasDiamonds) UIInit.Instance!.GetDiamondByWatchVideo();
            else if (HasCoins) UIInit.Instance!.GetCoinByWatchVideo();
            else DravoLog.Error("代码有误，请检查");
            onWatched();
        });
    }

    /// <summary>Draws a piece of one of the first heroes.</summary>
    public static int RandomPiece() => Dice.Int((int)ItemIdEnum.斐恩琉瑟碎片, (int)ItemIdEnum.斐恩渥铎碎片);

    public static void WatchForPiece()
    {
        if (Profile.curWatchVideo_getRolePiece >= Profile.watchVideo_getRolePiece)
        {
            Tip.Show("今日领取次数已达上限，明日再来！");
            return;
        }
        Profile.ShowAdAndVideo((int)VideoWatchPos.LackLMRPiece, () =>
        {
            Profile.curWatchVideo_getRolePiece++;
            var piece = RandomPiece();
            Claims.Give(piece, 1);
            GetNewPanel.Show(new RewardAttr[] { new(piece, 1) }, null);
        });
    }
}
