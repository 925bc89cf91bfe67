namespace Game.Data;

/// <summary>What each pay id brings.</summary>
public sealed partial class MissionorderInterface
{
    // Packs without a name in ItemIdEnum.
    internal const int FirstLevelPack = 280, SecondLevelPack = 281, ThirdLevelPack = 282, DailySupplies = 284;

    /// <summary>Diamonds by pay id, from 1 on.</summary>
    private static readonly int[] Diamonds = [100, 462, 1826, 3168, 6248, 12760, 50];

    /// <summary>The packs that are delivered as often as they were ordered, by pay id.</summary>
    private static readonly Dictionary<int, int> PackByPayId = new()
    {
        [15] = (int)ItemIdEnum.等离子精魄礼包, [18] = (int)ItemIdEnum.体力礼包, [19] = (int)ItemIdEnum.神器升级礼包,
        [20] = (int)ItemIdEnum.强化石礼包, [21] = (int)ItemIdEnum.高级经验卡包, [23] = (int)ItemIdEnum.神秘卡牌礼包, [27] = (int)ItemIdEnum.凯沃礼包,
        [29] = (int)ItemIdEnum.天命石礼包, [30] = FirstLevelPack, [31] = SecondLevelPack, [32] = ThirdLevelPack,
        [33] = DailySupplies, [34] = (int)ItemIdEnum.成长礼包, [35] = (int)ItemIdEnum.塔维洛斯正义执行礼包, [37] = (int)ItemIdEnum.超越无限礼包,
    };

    private void Deliver(int payId, int count)
    {
        switch (payId)
        {
            case >= 1 and <= 7: AddDiamond(payId, count * Diamonds[payId - 1]); break;
            case 8: GiveOnce(payId, (int)ItemIdEnum.罗克黑暗之子礼包); break;
            case 9: GiveOnce(payId, (int)ItemIdEnum.薇丝闪耀之光礼包); break;
            case 14: GiveCoins(payId, count * 300000); break;
            case 16: GiveHero(payId, (int)ItemIdEnum.斐恩渥铎); break;
            case 17: GiveMonthCard(payId); break;
            case 24: GiveCoins(payId, count * 100); break;
            case 25: AddDiamond(payId, count); break;
            case 26:
                CheckYuansu(count);
                AddReward(payId);
                break;
            case 28:
                GivePack(payId, (int)ItemIdEnum.斐恩新春礼包, count);
                DataManager.Instance.IsBuySpring = 1;
                break;
            case 36: GiveHero(payId, (int)ItemIdEnum.霍瑞); break;
            case 38: GiveHeroCard(payId); break;
            case 40: GivePack(payId, (int)ItemIdEnum.斐恩全角色大礼包, 1); break;
            case 41: GivePack(payId, (int)ItemIdEnum.罗克夏日冰火礼包, 1); break;
            case 43: GivePack(payId, (int)ItemIdEnum.卢玛隆罗克篇礼包, 1); break;
            case 45: GivePack(payId, (int)ItemIdEnum.菲洛特礼包, 1); break;
            case 46: GivePack(payId, (int)ItemIdEnum.希沃礼包, 1); break;
            default:
                if (PackByPayId.TryGetValue(payId, out var pack)) GivePack(payId, pack, count);
                break;
        }
    }

    private void GivePack(int payId, int pack, int count)
    {
        CheckGift(pack, count);
        AddReward(payId);
    }

    private void GiveOnce(int payId, int pack)
    {
        if (UDataSupport.Instance.GetItemCount(pack) == 0) GivePack(payId, pack, 1);
    }

    private static void GiveCoins(int payId, int coins)
    {
        UDataSupport.Instance.AddCoin(coins);
        Record(payId, (int)ItemIdEnum.金币, coins);
    }

    private static void GiveHero(int payId, int heroId)
    {
        if (UDataSupport.Instance.GetItemCount(heroId) > 0) return;
        UDataSupport.Instance.AddItemCount(heroId, 1);
        Record(payId, heroId, 1);
    }

    private static void GiveMonthCard(int payId)
    {
        MonthCards.StartDiamondCard();
        DataManager.Instance.MissionOrderYue = 1;
        Record(payId, MonthCards.DiamondCard, 1);
        Record(payId, (int)ItemIdEnum.钻石, MonthCards.FirstDayDiamonds);
    }

    /// <summary>Gives a card that brings pieces of a hero every day, and the hero itself right away.</summary>
    private static void GiveHeroCard(int payId)
    {
        const int hero = (int)ItemIdEnum.斐恩伊卡;
        MonthCards.StartPieceCard();
        UDataSupport.Instance.AddItemCount(hero, 1);
        Record(payId, hero, 1);
    }
}
