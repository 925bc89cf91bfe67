namespace Game.Screens;

/// <summary>The chances at the card table, taken from the same data as the draws.</summary>
public sealed class CardOdds : Component
{
    public SummonChanceRow row;
    public Transform tf_single;
    public Transform tf_five;
    public Text txt_guaranteed;

    private readonly List<SummonChanceRow> singleRows = [];
    private readonly List<SummonChanceRow> fiveRows = [];

    public void Show()
    {
        Object.Show();
        Fill(singleRows, tf_single, Chances.SingleCard);
        Fill(fiveRows, tf_five, Chances.FiveCardsWithGuarantee);
        txt_guaranteed.text = Language.Of("五张里总有一张三星；每{0}次必有一张四星，最多还要{1}次", CardDraws.DrawsToGreatCard, CardDraws.DrawsUntilGreatCard);
    }

    private void Fill(List<SummonChanceRow> rows, Transform parent, Chances chances)
        => rows.Fill(row, parent, chances.Rows, static (chanceRow, chance) => chanceRow.Show(Language.Of("{0}星卡牌", chance.Outcome), chance.Chance));
}
