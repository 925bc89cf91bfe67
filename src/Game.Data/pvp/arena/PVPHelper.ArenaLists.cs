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

    /// <summary>
    /// The best players, by rank. Completes the service's list with generated players, and replaces entries that don't fit the player's own rank
    /// or the rivals.
    /// </summary>
    public List<InfoOfUser> GetBestPlayers()
    {
        leitaiJsonRank ??= new JsonRank();
        var bestPlayers = leitaiJsonRank.data ??= [];
        if (bestPlayers.Count < MinListLength)
        {
            while (bestPlayers.Count < FilledListLength) bestPlayers.Add(GeneratedPlayer(bestPlayers.Count + 1));
        }
        for (var i = 0; i < bestPlayers.Count; i++)
        {
            if (bestPlayers[i].uid == USDKUtils.UUser.UID && bestPlayers[i].rank != ArenaRank) ReplacePlayer(bestPlayers, i);
        }
        // No generated player may have the same rank as a rival.
        foreach (var rival in leitaiNearUser?.data ?? [])
        {
            var index = bestPlayers.FindIndex(player => player.uid == ArenaRivals.GeneratedUid && player.rank == rival.rank);
            if (index < 0) continue;
            champions[rival.rank] = rival;
            bestPlayers[index] = rival;
        }
        return bestPlayers;
    }

    /// <summary>The rivals that the player can challenge, the best first. Completes the service's list with generated ones.</summary>
    public List<InfoOfUser> GetChallengers()
    {
        leitaiNearUser ??= new JsonRank();
        var rivals = leitaiNearUser.data ??= [];
        if (rivals.Count < MinListLength)
        {
            while (rivals.Count < FilledListLength) rivals.Add(WithUniqueName(GenerateLocalUser(rivals.Count, isRank: false), rivals));
        }
        for (var i = 0; i < rivals.Count; i++)
        {
            if (rivals[i].roleInfo == null) rivals[i] = WithUniqueName(GenerateLocalUser(i, isRank: false), rivals);
        }
        return rivals;
    }

    /// <summary>How many ranks a win against this rival gains; 0 or less if the rival is ranked lower.</summary>
    public int RanksGainedAgainst(InfoOfUser rival) => (ArenaRank == LeitaiRankData.NoRank ? LowestRank : ArenaRank) - rival.rank;

    /// <summary>Replaces an outdated entry of the player with a player from further down, or with a generated one.</summary>
    private void ReplacePlayer(List<InfoOfUser> bestPlayers, int index)
    {
        const int offset = 2;
        var rank = bestPlayers[index].rank;
        if (index + offset >= bestPlayers.Count)
        {
            bestPlayers[index] = GeneratedPlayer(rank);
            return;
        }
        var movedPlayer = bestPlayers[index + offset];
        champions.Remove(movedPlayer.rank);
        bestPlayers[index + offset] = GeneratedPlayer(movedPlayer.rank);
        movedPlayer.rank = rank;
        bestPlayers[index] = movedPlayer;
    }

    private InfoOfUser GeneratedPlayer(int rank)
    {
        if (champions.TryGetValue(rank, out var cachedPlayer)) return cachedPlayer;
        var player = WithUniqueName(GenerateLocalUser(0, isRank: true), leitaiNearUser?.data ?? []);
        player.rank = rank;
        // A player with a higher rank must have more power.
        if (champions.GetValueOrDefault(rank - 1) is { } higherPlayer)
        {
            var maxPower = higherPlayer.powerLeitai - higherPlayer.powerLeitai / 50;
            player.powerLeitai = Math.Min(player.powerLeitai, maxPower);
        }
        champions[rank] = player;
        return player;
    }

    /// <summary>Gives a generated player a name that no other one here has.</summary>
    private InfoOfUser WithUniqueName(InfoOfUser player, IEnumerable<InfoOfUser> otherPlayers)
    {
        string[] freeNames = [.. nickNames.Except(otherPlayers.Concat(champions.Values).Select(static otherPlayer => otherPlayer.nickname ?? ""))];
        if (player.uid == ArenaRivals.GeneratedUid && freeNames.Length > 0) player.nickname = freeNames[Dice.Int(0, freeNames.Length)];
        return player;
    }
}
