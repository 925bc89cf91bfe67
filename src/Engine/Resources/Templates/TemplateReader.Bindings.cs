using System.Reflection;
using System.Xml.Linq;

namespace Engine;

/// <summary>Binds names, references and events, which can only be resolved once every object exists.</summary>
internal sealed partial class TemplateReader
{
    private readonly List<Action> references = [];
    private readonly List<(SourceText Name, SceneObject Object)> names = [];
    private readonly List<(object Record, string Name, XObject Where, Scope Scope)> records = [];

    private void CheckEmptyLater(object record, string name, XObject where, Scope scope) => records.Add((record, name, where, scope));

    private void AddName(in SourceText name, SceneObject obj)
    {
        name.Context.Scope.Names.TryAdd(name.Text, obj);
        names.Add((name, obj));
    }

    private void BindReferences()
    {
        foreach (var bind in references) bind();
    }

    /// <summary>Assigns each named object to the field of the same name on the nearest component above that has one.</summary>
    private void BindNames()
    {
        var bound = new HashSet<(Component, AuthoredField)>();
        foreach (var (name, obj) in names)
        {
            if (FindFieldAbove(name, obj) is not var (component, field)) continue;
            var isFirst = !bound.Contains((component, field));
            // A field that an attribute sets explicitly keeps its value.
            if (isFirst && IsWritten(component, field)) continue;
            bound.Add((component, field));
            MarkWritten(component, field);
            var part = PartOf(obj, field.ItemType);
            var target = $"{component.GetType().Name}.{field.Name}";
            if (part == null) LogError(name, $"{target} needs a {field.ItemType.Name}, {name.Text} has none");
            else if (field.IsMany) EntriesOf(component, field).Add(part);
            else if (isFirst) field.Set(component, part);
            else LogError(name, $"{target} holds one {name.Text}, and there are several");
        }
    }

    private static (Component Component, AuthoredField Field)? FindFieldAbove(in SourceText name, SceneObject obj)
    {
        var root = name.Context.Scope.Root;
        for (var at = obj; at != root && at.Transform.Parent != null;)
        {
            at = at.Transform.Parent.Object;
            foreach (var component in at.Components)
            {
                if (FieldTable.Of(component.GetType()).Find(name.Text) is { Kind: FieldKind.Reference } field) return (component, field);
            }
        }
        return null;
    }

    /// <summary>
    /// Finds an object of the same file by its name, or by a path below a named one; otherwise the shared object of another template.
    /// </summary>
    private static object? FindReference(Type type, in SourceText given)
    {
        var path = given.Text;
        if (path == "") return null;
        var obj = path == "." ? given.Context.Object : FindNamed(given.Context.Scope, path);
        if (obj == null && Content.Has(path)) obj = Content.Template(path);
        var part = obj == null ? null : PartOf(obj, type);
        if (obj == null) LogError(given, $"there is neither an object nor a template {path}");
        else if (part == null) LogError(given, $"{path} has no {type.Name}");
        return part;
    }

    private static SceneObject? FindNamed(Scope scope, string path)
    {
        if (scope.Names.TryGetValue(path, out var whole)) return whole;
        var slash = path.IndexOf('/');
        return slash > 0 && scope.Names.TryGetValue(path[..slash], out var first) ? first.Find(path[(slash + 1)..]) : null;
    }

    private static object? PartOf(SceneObject obj, Type type)
    {
        if (type == typeof(SceneObject)) return obj;
        if (type.IsInstanceOfType(obj.Transform)) return obj.Transform;
        return obj.Components.Find(type.IsInstanceOfType);
    }

    private static ActionListBase BindCalls(object owner, Type type, in SourceText given)
    {
        var list = (ActionListBase)Activator.CreateInstance(type)!;
        var calls = new List<BoundCall>();
        foreach (var text in given.Text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (!NamedCall.TryParse(text, out var call)) LogError(given, $"\"{text}\" is no call of a method");
            else if (FindTarget(owner, call, list.ArgumentType, given) is { } target) calls.Add(target);
            else LogError(given, $"no component above has a public method that answers {text}");
        }
        list.Bound = [.. calls];
        return list;
    }

    /// <summary>The nearest component with a fitting method, from the element's own object upwards.</summary>
    private static BoundCall? FindTarget(object owner, NamedCall call, Type? handedOver, in SourceText given)
    {
        for (var at = given.Context.Object; at != null; at = at == given.Context.Scope.Root ? null : at.Transform.Parent?.Object)
        {
            foreach (var component in at.Components)
            {
                if (component == owner || call.Find(component.GetType(), handedOver, out var argument) is not { } method) continue;
                return new BoundCall(component, method, argument, call.Argument == null && TakesArgument(method));
            }
        }
        return null;
    }

    private static bool TakesArgument(MethodInfo method) => method.GetParameters().Length > 0;
}
