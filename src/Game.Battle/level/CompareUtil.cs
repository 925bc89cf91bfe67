namespace Game.Battle;

/// <summary>Sorts by position along the lane, or by the number in a name.</summary>
public static class CompareUtil
{
    public static int ProxyObjectNameSorter(DataSerializableProxyBehavior a, DataSerializableProxyBehavior b)
        => NumberOf(a.Name).CompareTo(NumberOf(b.Name));

    public static int TransformCompare(Transform a, Transform b) => a.Position.Z.CompareTo(b.Position.Z);

    /// <summary>The number before the first "-"; 0 if there is none.</summary>
    internal static int NumberOf(string name) => int.TryParse(name.Split('-')[0], out var number) ? number : 0;
}
