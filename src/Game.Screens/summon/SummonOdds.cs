namespace Game.Screens;

/// <summary>The chances of a door, calculated from its pool.</summary>
public sealed class SummonOdds : Component
{
    public bool isPremium;
    public SummonChanceRow row;
    public Transform tf_rows;
    public SummonChanceRow cell;
    public Transform tf_cells;
    public Text txt_guaranteed;
    /// <summary>How many pieces replace a hero that the player already owns. Only the premium door brings heroes.</summary>
    public SceneObject obj_duplicates;
    public Text txt_duplicates;

    private readonly List<SummonChanceRow> rows = [];
    private readonly List<SummonChanceRow> cells = [];

    public void Show(SummonPools pools)
    {
        Object.Show();
        var chances = pools.ChancesOf(isPremium);
        var itemChances = chances.Where(chance => chance.Lot != null).ToLookup(GetKindName);
        rows.Fill(row, tf_rows,
        [
            .. chances.Where(chance => chance.Lot == null).Select(chance => (Name: Language.Of("{0}星卡牌", chance.Stars), chance.Share)),
            .. itemChances.Select(kind => (Name: Language.Of(kind.Key), Share: kind.Sum(chance => chance.Share))),
        ], (chanceRow, chance) => chanceRow.Show(chance.Name, chance.Share));
        cells.Fill(cell, tf_cells, chances.Where(chance => chance.Lot != null), (chanceRow, chance) => chanceRow.Show(chance.Lot!, chance.Share));
        obj_duplicates.SetActive(isPremium);
        txt_duplicates.text = Language.Of("3★ {0}片，4★ {1}片，5★ {2}片",
            SummonPools.PiecesOfHero(3), SummonPools.PiecesOfHero(4), SummonPools.PiecesOfHero(5));
        txt_guaranteed.text = isPremium ? Language.Of("每{0}次必得一张四星卡，还差{1}次", pools.baoDi3, pools.DrawsUntilGuaranteedCard)
            : Language.Of("每{0}张卡里有一张二星，每{1}张里有一张三星", pools.baoDi3, pools.baoDi4);
    }

    private static string GetKindName(SummonChance chance)
    {
        if (RosterHero.Find(chance.Lot!.itemId) != null) return "英雄本人";
        return DataManager.Instance.IsPiece(chance.Lot.itemId) ? "英雄碎片" : "材料";
    }
}
