namespace Game;

/// <summary>The final challenge: one hero after another, each with the life that the last fight left him.</summary>
public sealed partial class DataManager
{
    private const int NotRead = -1;

    private int finalChallengeRoleId = NotRead;
    private List<int>? rivalPlayerList;
    private HeroLife? playerHpDic;

    public int FinalChallengeRoleId
    {
        get => finalChallengeRoleId == NotRead ? finalChallengeRoleId = Kept((int)ItemIdEnum.斐恩琉瑟) : finalChallengeRoleId;
        set => Keep(finalChallengeRoleId = value);
    }

    /// <summary>The rivals met today.</summary>
    public List<int> RivalPlayerList
    {
        get => rivalPlayerList ??= SaveText.List(UPlayerUtils.GetString("FinalChallengeRivalPlayerList", ""), 1, numbers => numbers[0], '_');
        set
        {
            rivalPlayerList = value;
            UPlayerUtils.Save("FinalChallengeRivalPlayerList", string.Join('_', value));
        }
    }

    /// <summary>What is left of the heroes' life today.</summary>
    public HeroLife FinalPlayerHpDic => playerHpDic ??= new HeroLife("FinalPlayerHpDic");
}
