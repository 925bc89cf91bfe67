using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>Five relics with ten nodes of five levels each: fifty steps per relic.</summary>
public static class Relics
{
    public const int First = 10, FirstNode = 20, NodeCount = 50, NodesPerRelic = 10, MaxLevel = 5;

    public static int Relic(int node) => First + (node - FirstNode) / NodesPerRelic;

    /// <summary>The step of a node's level, counted through the whole relic.</summary>
    public static int Step(int node, int level) => MaxLevel * ((node - FirstNode) % NodesPerRelic) + level;

    public static int Gems(int step) => 12 + 8 * step;
    public static int Crystals(int step) => 12 * step;

    public static TableFile All()
    {
        var table = new XmlTable("Hallow_Data", "id", "level");
        for (var node = FirstNode; node < FirstNode + NodeCount; node++)
        {
            for (var level = 0; level <= MaxLevel; level++)
            {
                // A locked node uses the row of its first level: it has no effect, but names the attribute that the relic raises.
                var step = Step(node, Math.Max(level, 1));
                table.Row([("id", node), ("level", level), .. Attributes(Relic(node), Budget(step) - Budget(Step(node, 0)))]);
            }
        }
        return table.File();
    }

    /// <summary>The combat power that a relic adds up to a step.</summary>
    private static double Budget(int step) => 160 * Math.Pow(step, 1.25);

    private static (string, object?)[] Attributes(int relic, double budget)
    {
        object attributeBonus = Curve.Round(budget / 1.6, 1), bonus = Curve.Round(budget / 4, 1);
        // The sword and the trident raise the main attributes, the claw armour, the others health.
        return relic switch
        {
            10 or 13 => [("str", attributeBonus), ("agi", attributeBonus), ("intel", attributeBonus)],
            12 => [("arm", bonus)],
            _ => [("life", bonus)],
        };
    }
}
