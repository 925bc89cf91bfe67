namespace Game.Data;

/// <summary>The lists of the arena, as they are shown. Players that the service's lists lack are generated.</summary>
public sealed partial class PVPHelper
{
    private const int MinListLength = 4;
    private const int FilledListLength = 5;
    /// <summary>The lowest rank of generated rivals. A player without a rank starts from it.</summary>
    private const int LowestRank = 11_500;

    /// <summary>The generated top players by rank. They stay the same for the whole run.</summary>
    private readonly Dictionary<int, InfoOfUser> champions = [];

    /// <summary>The player's rank; <see cref="LeitaiRankData.NoRank"/> before the first one.</summary>
    public int ArenaRank => (leitaiJsonRank?.myLeitaiInfo ?? new LeitaiRankData()).CurRank;

    /// <summary>The best players, by rank.</summary>
    public List<InfoOfUser> ArenaBest()
    {
        var best = (leitaiJsonRank ??= new JsonRank()).data ??= [];
        if (best.Count < MinListLength)
        {
            while (best.Count < FilledListLength) best.Add(GeneratedPlayer(best.Count + 1));
        }
        for (var i = 0; i < best.Count; i++)
        {
            if (best[i].uid == USDKUtils.UUser.UID && best[i].rank != ArenaRank) Replace(best, i);
        }
        // No generated player may have the same rank as a rival.
        foreach (var rival in leitaiNearUser?.data ?? [])
        {
            var place = best.FindIndex(player => player.uid == ArenaRivals.GeneratedUid && player.rank == rival.rank);
            if (place >= 0) best[place] = champions[rival.rank] = rival;
        }
        return best;
    }

    /// <summary>The rivals that the player can challenge, the best first.</summary>
    public List<InfoOfUser> Challengers()
    {
        var rivals = (leitaiNearUser ??= new JsonRank()).data ??= [];
        if (rivals.Count < MinListLength)
        {
            while (rivals.Count < FilledListLength) rivals.Add(WithUniqueName(GenerateLocalUser(rivals.Count, false), rivals));
        }
        for (var i = 0; i < rivals.Count; i++)
        {
            if (rivals[i].roleInfo == null) rivals[i] = WithUniqueName(GenerateLocalUser(i, false), rivals);
        }
        return rivals;
    }

    /// <summary>How many ranks a win against this rival gains; 0 or less if the rival is ranked lower.</summary>
    public int PlacesAgainst(InfoOfUser rival) => (ArenaRank == LeitaiRankData.NoRank ? LowestRank : ArenaRank) - rival.rank;

    /// <summary>Replaces an outdated entry of the player with a player from further down, or with a generated one.</summary>
    private void Replace(List<InfoOfUser> best, int place)
    {
        const int below = 2;
        var rank = best[place].rank;
        if (place + below >= best.Count)
        {
            best[place] = GeneratedPlayer(rank);
            return;
        }
        var moved = best[place + below];
        champions.Remove(moved.rank);
        best[place + below] = GeneratedPlayer(moved.rank);
        moved.rank = rank;
        best[place] = moved;
    }

    private InfoOfUser GeneratedPlayer(int rank)
    {
        if (champions.TryGetValue(rank, out var known)) return known;
        var player = WithUniqueName(GenerateLocalUser(0, true), leitaiNearUser?.data ?? []);
        player.rank = rank;
        // A player with a higher rank must have more power.
        if (champions.GetValueOrDefault(rank - 1) is { } above) player.powerLeitai = Math.Min(player.powerLeitai, above.powerLeitai - above.powerLeitai / 50);
        return champions[rank] = player;
    }

    /// <summary>Gives a generated player a name that no other one here has.</summary>
    private InfoOfUser WithUniqueName(InfoOfUser player, IEnumerable<InfoOfUser> others)
    {
        string[] free = [.. nickNames.Except(others.Concat(champions.Values).Select(static other => other.nickname ?? ""))];
        if (player.uid == ArenaRivals.GeneratedUid && free.Length > 0) player.nickname = free[Dice.Int(0, free.Length)];
        return player;
    }
}
