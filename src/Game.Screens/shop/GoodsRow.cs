using System.Numerics;

namespace Game;

/// <summary>What the player gets for his money, side by side: large when it is little, smaller until all of it fits.</summary>
public sealed class GoodsRow : Component
{
    private const float Cell = 96;
    private const float Gap = 8;

    /// <summary>Of more than that the pack itself is shown.</summary>
    public int most = 3;
    public RewardItem item;
    public Transform row;

    private readonly List<RewardItem> items = [];

    public void ShowPack(int pack)
    {
        var contents = DataManager.Instance.GetGiftContents(pack);
        Show(contents.Count is 0 || contents.Count > most ? [new RewardAttr(pack, 1)] : contents);
    }

    public void Show(List<RewardAttr> goods)
    {
        items.Fill(item, row, goods, static (shown, good) => shown.Init(good, "", true));
        var size = ((UIRect)Transform).Size;
        row.LocalScale = new Vector3(MathF.Min(size.Y / Cell, size.X / (goods.Count * (Cell + Gap) - Gap)));
    }
}
