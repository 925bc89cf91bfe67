using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The public fields of a component or record class, cached once per class.</summary>
internal sealed class FieldTable
{
    private const BindingFlags AuthoredFields = BindingFlags.Instance | BindingFlags.Public;

    private static readonly ConcurrentDictionary<Type, FieldTable> CachedTables = new();

    private readonly Dictionary<string, AuthoredField> byName = [];

    public AuthoredField[] All { get; }
    public bool CanInstantiate { get; }

    private FieldTable(Type type)
    {
        var nullability = new NullabilityInfoContext();
        var fields = new List<AuthoredField>();
        foreach (var info in type.GetFields(AuthoredFields))
        {
            if (info.IsInitOnly) continue;
            var field = new AuthoredField(info, nullability);
            fields.Add(field);
            // A field that hides one of a base class is listed before it, and wins.
            byName.TryAdd(field.Name, field);
        }
        All = [.. fields];
        CanInstantiate = type.IsValueType || (!type.IsAbstract && type.GetConstructor(Type.EmptyTypes) != null);
    }

    public static FieldTable Of(Type type) => CachedTables.GetOrAdd(type, static t => new FieldTable(t));

    public static bool HasFields(Type type) => type.GetFields(AuthoredFields).Length > 0;

    public AuthoredField? Find(string name) => byName.GetValueOrDefault(name);
}
