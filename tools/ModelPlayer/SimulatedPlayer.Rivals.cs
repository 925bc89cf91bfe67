using Engine;

namespace ModelPlayer;

/// <summary>Battles against other players: ranked, arena and duel.</summary>
public sealed partial class SimulatedPlayer
{
    private const int RankedWinsPerDay = 3, RankedFightsPerDay = 5, ArenaFightsPerDay = 3, ArenaWinsPerDay = 2, DuelStamina = 50, DuelWinsPerDay = 4;

    /// <summary>The starting rank in the arena.</summary>
    private const int LastRank = 10_000;

    private void FightRanked()
    {
        for (var fight = 0; fight < RankedFightsPerDay; fight++) FinishRankedFight(isWon: fight < RankedWinsPerDay);
    }

    /// <summary>Every battle gives medals, with more for a win and for reaching a new division.</summary>
    private void FinishRankedFight(bool isWon)
    {
        minutes += MinutesPerFight;
        const int scoreItem = (int)ItemIdEnum.PVP得分;
        var pvp = profile.pvpHelper;
        Receive(Medal, isWon ? Dice.Int(20, 26) : Dice.Int(0, 6));
        profile.PVPTotalTimes++;
        pvp.ContinuousSuccessTimes = isWon ? pvp.ContinuousSuccessTimes + 1 : 0;
        var scoreChange = pvp.CalculateScore(isWon);
        if (scoreChange > 0) Store.AddItemCount(scoreItem, scoreChange);
        else Store.UseItemCount(scoreItem, -scoreChange);
        pvp.CurDivision = pvp.CheckDivision(Store.GetItemCount(scoreItem));
        if (pvp.CurAwardDivision >= pvp.CurDivision) return;
        pvp.CurAwardDivision = pvp.CurDivision;
        Receive(Medal, pvp.CheckDivisionAward());
    }

    /// <summary>The arena's three daily missions.</summary>
    private void FightInArena()
    {
        minutes += ArenaFightsPerDay * MinutesPerFight;
        for (var win = 0; win < ArenaWinsPerDay; win++) ImproveArenaRank();
        Receive(Diamond, 3 * 30);
        Receive(Iron, 3 * 100);
    }

    private void Duel()
    {
        stamina -= DuelStamina;
        minutes += (DuelWinsPerDay + 1) * MinutesPerFight;
        foreach (var reward in profile.listJueDouRewards.Take(DuelWinsPerDay).SelectMany(win => win.rewards)) Receive(reward.itemId, reward.num);
    }

    /// <summary>Wins against the proposed opponents, who are ranked slightly higher.</summary>
    private void ImproveArenaRank()
    {
        var arenaRank = new LeitaiRankData();
        arenaRank.CurRank = (int)(Math.Clamp(arenaRank.CurRank, 10, LastRank) * Dice.Float(0.85f, 0.95f));
    }
}
