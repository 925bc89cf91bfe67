namespace Game.Data;

/// <summary>The arena as the player sees it: whoever is missing from the service's lists is made up.</summary>
public sealed partial class PVPHelper
{
    private const int Fewest = 4;
    private const int Enough = 5;
    /// <summary>The made-up rivals begin here. Who has no place yet rises from it.</summary>
    private const int LastPlace = 10_000;

    /// <summary>The best players whom the game made up, by place: they stay the same for the whole run.</summary>
    private readonly Dictionary<int, InfoOfUser> champions = [];

    /// <summary>The player's place; <see cref="LeitaiRankData.NoRank"/> before his first one.</summary>
    public int ArenaRank => (leitaiJsonRank?.myLeitaiInfo ?? new LeitaiRankData()).CurRank;

    /// <summary>The best players, by place.</summary>
    public List<InfoOfUser> ArenaBest()
    {
        var best = (leitaiJsonRank ??= new JsonRank()).data ??= [];
        if (best.Count < Fewest)
        {
            while (best.Count < Enough) best.Add(MadeUp(best.Count + 1));
        }
        for (var i = 0; i < best.Count; i++)
        {
            if (best[i].uid == USDKUtils.UUser.UID && best[i].rank != ArenaRank) Replace(best, i);
        }
        // Nobody else may hold a rival's place.
        foreach (var rival in leitaiNearUser?.data ?? [])
        {
            var place = best.FindIndex(player => player.uid == ArenaRivals.MadeUp && player.rank == rival.rank);
            if (place >= 0) best[place] = champions[rival.rank] = rival;
        }
        return best;
    }

    /// <summary>Those whom the player may challenge, the best first.</summary>
    public List<InfoOfUser> Challengers()
    {
        var rivals = (leitaiNearUser ??= new JsonRank()).data ??= [];
        if (rivals.Count < Fewest)
        {
            while (rivals.Count < Enough) rivals.Add(Known(GenerateLocalUser(rivals.Count, false), rivals));
        }
        for (var i = 0; i < rivals.Count; i++)
        {
            if (rivals[i].roleInfo == null) rivals[i] = Known(GenerateLocalUser(i, false), rivals);
        }
        return rivals;
    }

    /// <summary>How many places a win against him is worth; none or less against who stands lower.</summary>
    public int PlacesAgainst(InfoOfUser rival) => (ArenaRank == LeitaiRankData.NoRank ? LastPlace : ArenaRank) - rival.rank;

    /// <summary>An old entry of the player himself gives way to somebody from further down.</summary>
    private void Replace(List<InfoOfUser> best, int place)
    {
        const int below = 2;
        var rank = best[place].rank;
        if (place + below >= best.Count)
        {
            best[place] = MadeUp(rank);
            return;
        }
        var moved = best[place + below];
        champions.Remove(moved.rank);
        best[place + below] = MadeUp(moved.rank);
        moved.rank = rank;
        best[place] = moved;
    }

    private InfoOfUser MadeUp(int rank)
    {
        if (champions.TryGetValue(rank, out var known)) return known;
        var player = Known(GenerateLocalUser(0, true), leitaiNearUser?.data ?? []);
        player.rank = rank;
        // Whoever stands higher is the stronger one.
        if (champions.GetValueOrDefault(rank - 1) is { } above) player.powerLeitai = Math.Min(player.powerLeitai, above.powerLeitai - above.powerLeitai / 50);
        return champions[rank] = player;
    }

    /// <summary>By a name that nobody else here has.</summary>
    private InfoOfUser Known(InfoOfUser player, IEnumerable<InfoOfUser> others)
    {
        string[] free = [.. nickNames.Except(others.Concat(champions.Values).Select(static other => other.nickname ?? ""))];
        if (player.uid == ArenaRivals.MadeUp && free.Length > 0) player.nickname = free[Dice.Int(0, free.Length)];
        return player;
    }
}
