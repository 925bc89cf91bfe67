namespace Game.Data;

/// <summary>The final challenge: 20 levels a day, in which heroes keep the life that the last fight left them.</summary>
public sealed partial class DataManager
{
    public const int FinalLevelCount = 20;

    private const int Unread = -1;

    private int finalChallengeRoleId = Unread;
    private List<int>? rivalPlayerList;
    private HeroLife? playerHpDic;
    /// <summary>The day on which the current fight began.</summary>
    private DateTime? finalFightDay;

    public int FinalChallengeRoleId
    {
        get
        {
            if (finalChallengeRoleId == Unread) finalChallengeRoleId = ReadNumber((int)ItemIdEnum.斐恩琉瑟);
            return finalChallengeRoleId;
        }
        set
        {
            finalChallengeRoleId = value;
            SaveNumber(value);
        }
    }

    /// <summary>The heroes who have fallen today.</summary>
    public List<int> RivalPlayerList
    {
        get => rivalPlayerList ??= NumberList.Read("FinalChallengeRivalPlayerList");
        set
        {
            rivalPlayerList = value;
            UPlayerUtils.Save("FinalChallengeRivalPlayerList", string.Join('_', value));
        }
    }

    /// <summary>The remaining life of the heroes today.</summary>
    public HeroLife FinalPlayerHpDic => playerHpDic ??= new HeroLife("FinalPlayerHpDic");

    /// <summary>The level that can be fought now; 20 when all are won.</summary>
    public int NextFinalLevel
    {
        get
        {
            CheckTime();
            return saveFinalChallengeI + 1;
        }
    }

    public void EnterFinalFight() => finalFightDay = GetCurSeverTime().Date;

    /// <summary>
    /// Ends a fight. Returns false if it lasted past midnight: it then belongs to yesterday's run, and the new run starts from the beginning
    /// with all heroes at full life.
    /// </summary>
    public bool LeaveFinalFight()
    {
        CheckTime();
        var isFromToday = finalFightDay is not { } day || GetCurSeverTime().Date <= day;
        finalFightDay = null;
        if (!isFromToday) BeginFinalRun();
        return isFromToday;
    }

    public void WinFinalLevel()
    {
        if (LeaveFinalFight()) SaveFinalLevel(saveFinalChallengeI + 1);
    }

    /// <summary>
    /// Uses a revive stone to bring a fallen hero back with full life. Returns false if the hero hasn't fallen or there is no stone.
    /// </summary>
    public bool ReviveFallen(int hero)
    {
        if (!RivalPlayerList.Contains(hero)) return false;
        if (!UDataSupport.Instance.UseItemCount((int)ItemIdEnum.复活石, 1)) return false;
        RivalPlayerList = [.. RivalPlayerList.Where(fallenHero => fallenHero != hero)];
        FinalPlayerHpDic[hero] = 1;
        return true;
    }

    /// <summary>Saves the highest level won today.</summary>
    public void SaveFinalLevel(int level)
    {
        saveFinalChallengeI = level;
        UPlayerUtils.Save("saveFinalChallengeI", level);
    }

    private void BeginFinalRun()
    {
        RivalPlayerList = [];
        FinalPlayerHpDic.Clear();
        SaveFinalLevel(-1);
    }
}
