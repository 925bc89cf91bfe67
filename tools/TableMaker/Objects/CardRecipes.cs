using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>Fusion recipes: four specific cards that become another one, and a hint for players who have some of them.</summary>
public static class CardRecipes
{
    public static TableFile File(Texts texts) => ObjectFile.File("CardRecipes", Element("CardRecipes").With(texts.Rows("fusions")
        .Select(static row => Element("speciualRules", ("needCardIds", row["cards"]), ("getCardId", row["gives"]), ("hint", row["zh"])))));
}
