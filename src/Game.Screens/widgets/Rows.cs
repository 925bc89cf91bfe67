namespace Game.Screens;

/// <summary>Fills a list with rows that are copied from a template. Existing rows are used again, surplus ones are hidden.</summary>
public static class Rows
{
    public static void Fill<TRow, T>(this List<TRow> rows, TRow template, Transform parent, IEnumerable<T> things, Action<TRow, T> show)
        where TRow : Component
        => rows.Stack(template, parent, things, static (_, _) => false, show, static (_, _) => { });

    /// <summary>
    /// Fills a list, with a single row for neighbours that are alike. For an <see cref="ILazyRow"/>, <paramref name="show"/> only assigns
    /// the data.
    /// </summary>
    public static void Stack<TRow, T>(this List<TRow> rows, TRow template, Transform parent, IEnumerable<T> things,
        Func<T, T, bool> areAlike, Action<TRow, T> show, Action<TRow, T> add) where TRow : Component
    {
        var isLate = typeof(TRow).IsAssignableTo(typeof(ILazyRow));
        var used = 0;
        T? before = default;
        foreach (var thing in things)
        {
            if (used > 0 && areAlike(thing, before!)) add(rows[used - 1], thing);
            else
            {
                if (used == rows.Count)
                {
                    var isNear = !isLate || used < LazyRows.AtOnce;
                    rows.Add((isNear ? template.Object.Copy(parent) : template.Object.CopyOutline(parent)).Get<TRow>()!);
                }
                rows[used].Object.Show();
                show(rows[used++], thing);
            }
            before = thing;
        }
        for (var i = used; i < rows.Count; i++) rows[i].Object.Hide();
        if (isLate) parent.Object.GetOrAdd<LazyRows>().Draw(rows, used);
    }

    /// <summary>Shows things in the places that a screen already has. Places that aren't needed are hidden.</summary>
    public static void Show<TPlace, T>(this IReadOnlyList<TPlace> places, IReadOnlyList<T> things, Action<TPlace, T> show) where TPlace : Component
    {
        for (var i = 0; i < places.Count; i++)
        {
            places[i].Object.SetActive(i < things.Count);
            if (i < things.Count) show(places[i], things[i]);
        }
    }
}
