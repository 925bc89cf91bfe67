using System.Numerics;

namespace Game.Screens;

/// <summary>What the player gets for his money: large when it is little, smaller and in two rows until all of it fits.</summary>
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
