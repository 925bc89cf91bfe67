using System.Globalization;
using System.Reflection;

namespace Preview;

/// <summary>
/// Accesses fields, properties and methods of the running game by name: "Player.curHp" refers to the latest hero, "Player#0.curHp" to the first.
/// </summary>
internal static class Members
{
    private static readonly Assembly[] Assemblies =
        [typeof(UPanelManager).Assembly, typeof(DataManager).Assembly, typeof(ShowFigurePanel).Assembly, typeof(GameControl).Assembly];

    public static void Set(string path, string value)
    {
        var (type, owner, name) = Find(path);
        if (type.GetProperty(name) is { } property) property.SetValue(owner, Parse(value, property.PropertyType));
        else type.GetField(name)!.SetValue(owner, Parse(value, type.GetField(name)!.FieldType));
    }

    public static void Call(string path, string[] values)
    {
        var (type, owner, name) = Find(path);
        var method = type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance | BindingFlags.FlattenHierarchy)
            .Where(method => method.Name == name && method.GetParameters().Length >= values.Length).MinBy(method => method.GetParameters().Length)
            ?? throw new ArgumentException($"no {path} with {values.Length} values");
        var parameters = method.GetParameters();
        method.Invoke(method.IsStatic ? null : owner, [.. parameters.Select(ValueOf)]);

        object? ValueOf(ParameterInfo parameter, int i)
        {
            if (i < values.Length) return Parse(values[i], parameter.ParameterType);
            return parameter.HasDefaultValue ? parameter.DefaultValue : null;
        }
    }

    private static object? Parse(string value, Type type)
    {
        if (value == "null") return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type.IsEnum ? Enum.Parse(type, value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }

    private static (Type Type, object? Owner, string Name) Find(string path)
    {
        var dot = path.LastIndexOf('.');
        var nameAndIndex = path[..dot].Split('#');
        var name = nameAndIndex[0];
        int? index = nameAndIndex.Length > 1 ? int.Parse(nameAndIndex[1], CultureInfo.InvariantCulture) : null;
        var type = Assemblies.Select(assembly => assembly.GetType($"{assembly.GetName().Name}.{name}"))
            .FirstOrDefault(type => type != null) ?? throw new ArgumentException($"no class {name}");
        Component[] components = typeof(Component).IsAssignableFrom(type)
            ? [.. World.All<Component>().Where(component => type.IsInstanceOfType(component) && component.Object.ActiveInTree)] : [];
        var owner = index == null ? components.LastOrDefault() : components.ElementAtOrDefault(index.Value);
        return (type, owner, path[(dot + 1)..]);
    }
}
