using Engine;

namespace ModelPlayer;

/// <summary>His fights against others: ranked ones, in the arena and in the duel.</summary>
public sealed partial class Player
{
    private const int RankedWins = 3, RankedFights = 5, ArenaFights = 3, ArenaWins = 2, DuelStamina = 50, DuelWins = 4;

    /// <summary>Who has no place in the arena yet rises from the last one.</summary>
    private const int LastPlace = 10_000;

    private void FightRanked()
    {
        for (var fight = 0; fight < RankedFights; fight++) EndRanked(fight < RankedWins);
    }

    /// <summary>Medals come for every battle, more for a win, and for each division that he reaches for the first time.</summary>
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

    /// <summary>Its three missions of the day.</summary>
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

    /// <summary>He beats those whom the arena proposes, who stand a little above him.</summary>
    private void RiseInArena()
    {
        var own = new LeitaiRankData();
        own.CurRank = (int)(Math.Clamp(own.CurRank, 10, LastPlace) * Dice.Float(0.85f, 0.95f));
    }
}
