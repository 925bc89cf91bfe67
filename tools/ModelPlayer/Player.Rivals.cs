using Engine;

namespace ModelPlayer;

/// <summary>Battles against other players: ranked, arena and duel.</summary>
public sealed partial class Player
{
    private const int RankedWins = 3, RankedFights = 5, ArenaFights = 3, ArenaWins = 2, DuelStamina = 50, DuelWins = 4;

    /// <summary>The starting place in the arena.</summary>
    private const int LastPlace = 10_000;

    private void FightRanked()
    {
        for (var fight = 0; fight < RankedFights; fight++) EndRanked(fight < RankedWins);
    }

    /// <summary>Every battle gives medals, with more for a win and for reaching a new division.</summary>
    private void EndRanked(bool isWon)
    {
        minutes += MinutesOfAFight;
        const int score = (int)ItemIdEnum.PVP得分;
        var pvp = profile.pvpHelper;
        Get(Medal, isWon ? Dice.Int(20, 26) : Dice.Int(0, 6));
        profile.PVPTotalTimes++;
        pvp.ContinuousSuccessTimes = isWon ? pvp.ContinuousSuccessTimes + 1 : 0;
        var change = pvp.CalculateScore(isWon);
        if (change > 0) Store.AddItemCount(score, change);
        else Store.UseItemCount(score, -change);
        pvp.CurDivision = pvp.CheckDivision(Store.GetItemCount(score));
        if (pvp.CurAwardDivision >= pvp.CurDivision) return;
        pvp.CurAwardDivision = pvp.CurDivision;
        Get(Medal, pvp.CheckDivisionAward());
    }

    /// <summary>The arena's three daily missions.</summary>
    private void FightInArena()
    {
        minutes += ArenaFights * MinutesOfAFight;
        for (var win = 0; win < ArenaWins; win++) RiseInArena();
        Get(Diamond, 3 * 30);
        Get(Iron, 3 * 100);
    }

    private void Duel()
    {
        stamina -= DuelStamina;
        minutes += (DuelWins + 1) * MinutesOfAFight;
        foreach (var reward in profile.listJueDouRewards.Take(DuelWins).SelectMany(win => win.rewards)) Get(reward.itemId, reward.num);
    }

    /// <summary>Wins against the proposed opponents, who are ranked slightly higher.</summary>
    private void RiseInArena()
    {
        var own = new LeitaiRankData();
        own.CurRank = (int)(Math.Clamp(own.CurRank, 10, LastPlace) * Dice.Float(0.85f, 0.95f));
    }
}
