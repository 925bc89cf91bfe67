namespace Game.Screens;

/// <summary>Fills a list with rows that are copied from a template. Existing rows are used again, surplus ones are hidden.</summary>
public static class Rows
{
    public static void Fill<TRow, T>(this List<TRow> rows, TRow template, Transform parent, IEnumerable<T> items, Action<TRow, T> show)
        where TRow : Component
        => rows.Stack(template, parent, items, static (_, _) => false, show, static (_, _) => { });

    /// <summary>
    /// Fills a list, with a single row for neighbours that are alike. For an <see cref="ILazyRow"/>, <paramref name="show"/> only assigns
    /// the data.
    /// </summary>
    public static void Stack<TRow, T>(this List<TRow> rows, TRow template, Transform parent, IEnumerable<T> items,
        Func<T, T, bool> areAlike, Action<TRow, T> show, Action<TRow, T> merge) where TRow : Component
    {
        var isLazy = typeof(TRow).IsAssignableTo(typeof(ILazyRow));
        var usedCount = 0;
        T? previousItem = default;
        foreach (var item in items)
        {
            if (usedCount > 0 && areAlike(item, previousItem!))
            {
                merge(rows[usedCount - 1], item);
            }
            else
            {
                if (usedCount == rows.Count)
                {
                    var isDrawnNow = !isLazy || usedCount < LazyRows.InitialRowCount;
                    var copy = isDrawnNow ? template.Object.Copy(parent) : template.Object.CopyOutline(parent);
                    rows.Add(copy.Get<TRow>()!);
                }
                rows[usedCount].Object.Show();
                show(rows[usedCount], item);
                usedCount++;
            }
            previousItem = item;
        }
        for (var i = usedCount; i < rows.Count; i++) rows[i].Object.Hide();
        if (isLazy) parent.Object.GetOrAdd<LazyRows>().Draw(rows, usedCount);
    }

    /// <summary>Shows items in the slots that a screen already has. Slots that aren't needed are hidden.</summary>
    public static void Show<TSlot, T>(this IReadOnlyList<TSlot> slots, IReadOnlyList<T> items, Action<TSlot, T> show) where TSlot : Component
    {
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.SetActive(i < items.Count);
            if (i < items.Count) show(slots[i], items[i]);
        }
    }
}
