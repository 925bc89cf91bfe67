namespace Game.Data;

/// <summary>The two month cards, which pay diamonds or pieces of a hero. The player never has more than one of each.</summary>
public static class MonthCards
{
    public const int DiamondCard = (int)ItemIdEnum.月卡;
    public const int PieceCard = (int)ItemIdEnum.卢玛隆王者月卡礼包;
    /// <summary>The diamonds for the first day, which are paid right away.</summary>
    public const int FirstDayDiamonds = 120;

    private static UDataSupport Store => UDataSupport.Instance;

    public static void StartDiamondCard()
    {
        ResetToOne(DiamondCard);
        DataManager.Instance.StartMonthCard();
        Store.AddDiamond(FirstDayDiamonds);
    }

    /// <summary>Starts a new month. Its first pieces can be taken right away, even if today's were taken already.</summary>
    public static void StartPieceCard()
    {
        var profile = DataManager.Instance;
        ResetToOne(PieceCard);
        var now = profile.GetCurSeverTime();
        profile.lastGetRolePieceTime = now;
        profile.lastBuyRolePieceTime = now;
        profile.isMissionOrderGet = true;
        profile.isHaveBuyRolePiece = true;
        profile.isFirstBuyRolePiece = false;
    }

    private static void ResetToOne(int card)
    {
        Store.UseItemCount(card, Store.GetItemCount(card));
        Store.AddItemCount(card, 1);
    }
}
