namespace Fights;

/// <summary>Summarises many fights of one level in one line.</summary>
internal static class FightTable
{
    public const string Header = "level     won  lost stuck   minutes (quickest to longest)   lowest life   hits   power";

    public static string Row(string level, FightRecord[] fights)
    {
        var minutes = fights.Select(fight => fight.Minutes).ToArray();
        return $"{level,-8}{Count(FightResult.Won),5}{Count(FightResult.Lost),6}{Count(FightResult.Stuck),6}"
            + $"{minutes.Average(),10:0.0} ({minutes.Min():0.0} to {minutes.Max():0.0})"
            + $"{fights.Average(fight => fight.LowestLife),24:P0}{fights.Average(fight => fight.Hits),10:0}{fights[0].Power,8:0.00}";

        int Count(FightResult result) => fights.Count(fight => fight.Result == result);
    }
}
