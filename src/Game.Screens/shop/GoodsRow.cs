using System.Numerics;

namespace Game.Screens;

/// <summary>A row of goods. If there are many, they are shown smaller and in two rows, so that all of them fit.</summary>
public sealed class GoodsRow : Component
{
    private const float CellSize = 96;
    private const float Gap = 8;

    public RewardItem item;
    public GridLayout row;

    private readonly List<RewardItem> items = [];

    public void ShowPack(int pack)
    {
        var contents = DataManager.Instance.GetGiftContents(pack);
        Show(contents.Count == 0 ? [new RewardAttr(pack, 1)] : contents);
    }

    public void Show(List<RewardAttr> goods)
    {
        items.Fill(item, row.Transform, goods, static (icon, good) => icon.Show(good.itemId, good.num));
        var allColumns = Math.Max(goods.Count, 1);
        var halfColumns = Math.Max((goods.Count + 1) / 2, 1);
        var usesTwoRows = GetScale(allColumns, rows: 1) < GetScale(halfColumns, rows: 2);
        row.columns = usesTwoRows ? halfColumns : allColumns;
        var rowRect = (UIRect)row.Transform;
        rowRect.Size = rowRect.Size with { Y = GetLength(usesTwoRows ? 2 : 1) };
        rowRect.LocalScale = new Vector3(GetScale(row.columns, usesTwoRows ? 2 : 1));
    }

    private float GetScale(int columns, int rows)
    {
        var size = ((UIRect)Transform).Size;
        return MathF.Min(1, MathF.Min(size.X / GetLength(columns), size.Y / GetLength(rows)));
    }

    private static float GetLength(int cells) => cells * (CellSize + Gap) - Gap;
}
