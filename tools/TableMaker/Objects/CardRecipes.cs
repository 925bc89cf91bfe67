using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>Four certain cards that become another one, and the hint for whoever has found some of them.</summary>
public static class CardRecipes
{
    public static TableFile File(Texts texts) => ObjectFile.File("CardRecipes", Element("CardRecipes").With(texts.Rows("fusions")
        .Select(static row => Element("speciualRules", ("needCardIds", row["cards"]), ("getCardId", row["gives"]), ("hint", row["zh"])))));
}
