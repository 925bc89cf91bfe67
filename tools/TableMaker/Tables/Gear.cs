using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>The six pieces of gear that a hero wears. Their values are displayed, but have no effect.</summary>
public static class Gear
{
    public const int First = 520, PieceCount = 6;

    public static TableFile All()
    {
        var table = new XmlTable("Equip_Data", "id", "level");
        for (var piece = First; piece < First + PieceCount; piece++)
        {
            for (var level = 1; level <= Items.MaxGearLevel; level++)
            {
                var bonus = 5 * level;
                table.Row(("id", piece), ("level", level), ("stars", (level - 1) / 20 + 1), ("lifeAdd", bonus), ("strAdd", bonus),
                    ("criAdd", bonus), ("agiAdd", bonus), ("intelAdd", bonus), ("armAdd", bonus), ("levelLimit", Items.MaxGearLevel));
            }
        }
        return table.File();
    }
}
