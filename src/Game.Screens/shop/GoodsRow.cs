using System.Numerics;

namespace Game.Screens;

/// <summary>A row of goods. If there are many, they are shown smaller and in two rows, so that all of them fit.</summary>
public sealed class GoodsRow : Component
{
    private const float Cell = 96;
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
        items.Fill(item, row.Transform, goods, static (shown, good) => shown.Init(good, "", true));
        var (all, half) = (Math.Max(goods.Count, 1), Math.Max((goods.Count + 1) / 2, 1));
        var isInTwo = ScaleOf(all, 1) < ScaleOf(half, 2);
        row.columns = isInTwo ? half : all;
        var place = (UIRect)row.Transform;
        place.Size = place.Size with { Y = Length(isInTwo ? 2 : 1) };
        place.LocalScale = new Vector3(ScaleOf(row.columns, isInTwo ? 2 : 1));
    }

    private float ScaleOf(int columns, int rows)
    {
        var size = ((UIRect)Transform).Size;
        return MathF.Min(1, MathF.Min(size.X / Length(columns), size.Y / Length(rows)));
    }

    private static float Length(int cells) => cells * (Cell + Gap) - Gap;
}
