namespace Engine;

/// <summary>Binds names, references and events, which can only be resolved once every object exists.</summary>
internal sealed partial class TemplateReader
{
    private readonly List<Action> referenceBindings = [];
    private readonly List<(SourceText Name, SceneObject Object)> namedObjects = [];

    private void AddName(in SourceText name, SceneObject obj)
    {
        name.Context.Scope.Names.TryAdd(name.Text, obj);
        namedObjects.Add((name, obj));
    }

    private void BindReferences()
    {
        foreach (var bind in referenceBindings) bind();
    }

    /// <summary>Assigns each named object to the field of the same name on the nearest component above that has one.</summary>
    private void BindNames()
    {
        var boundFields = new HashSet<(Component, AuthoredField)>();
        foreach (var (name, obj) in namedObjects)
        {
            if (FindFieldAbove(name, obj) is not var (component, field)) continue;
            var isFirst = !boundFields.Contains((component, field));
            // A field that an attribute sets explicitly keeps its value.
            if (isFirst && IsWritten(component, field)) continue;
            boundFields.Add((component, field));
            MarkWritten(component, field);
            var reference = ResolveReference(obj, field.ItemType);
            var fieldPath = $"{component.GetType().Name}.{field.Name}";
            if (reference == null) LogError(name, $"{fieldPath} needs a {field.ItemType.Name}, {name.Text} has none");
            else if (field.IsCollection) EntriesOf(component, field).Add(reference);
            else if (isFirst) field.Set(component, reference);
            else LogError(name, $"{fieldPath} holds one {name.Text}, and there are several");
        }
    }

    private static (Component Component, AuthoredField Field)? FindFieldAbove(in SourceText name, SceneObject obj)
    {
        var root = name.Context.Scope.Root;
        var current = obj;
        while (current != root && current.Transform.Parent != null)
        {
            current = current.Transform.Parent.Object;
            foreach (var component in current.Components)
            {
                if (FieldTable.Of(component.GetType()).Find(name.Text) is { Kind: FieldKind.Reference } field) return (component, field);
            }
        }
        return null;
    }

    /// <summary>
    /// Finds an object of the same file by its name, or by a path below a named one; otherwise the shared object of another template.
    /// </summary>
    private static object? FindReference(Type type, in SourceText source)
    {
        var path = source.Text;
        if (path == "") return null;
        var obj = path == "." ? source.Context.Object : FindNamed(source.Context.Scope, path);
        if (obj == null && Content.Has(path)) obj = Content.Template(path);
        var reference = obj == null ? null : ResolveReference(obj, type);
        if (obj == null) LogError(source, $"there is neither an object nor a template {path}");
        else if (reference == null) LogError(source, $"{path} has no {type.Name}");
        return reference;
    }

    private static SceneObject? FindNamed(Scope scope, string path)
    {
        if (scope.Names.TryGetValue(path, out var namedObject)) return namedObject;
        var slash = path.IndexOf('/');
        return slash > 0 && scope.Names.TryGetValue(path[..slash], out var ancestor) ? ancestor.Find(path[(slash + 1)..]) : null;
    }

    private static object? ResolveReference(SceneObject obj, Type type)
    {
        if (type == typeof(SceneObject)) return obj;
        if (type.IsInstanceOfType(obj.Transform)) return obj.Transform;
        return obj.Components.Find(type.IsInstanceOfType);
    }

    private static ActionListBase BindCalls(object owner, Type type, in SourceText source)
    {
        var actions = (ActionListBase)Activator.CreateInstance(type)!;
        var calls = new List<BoundCall>();
        foreach (var text in source.Text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (!NamedCall.TryParse(text, out var call)) LogError(source, $"\"{text}\" is no call of a method");
            else if (FindBoundCall(owner, call, actions.ArgumentType, source) is { } boundCall) calls.Add(boundCall);
            else LogError(source, $"no component above has a public method that answers {text}");
        }
        actions.BoundCalls = [.. calls];
        return actions;
    }

    /// <summary>The nearest component with a fitting method, from the element's own object up to the root of its template.</summary>
    private static BoundCall? FindBoundCall(object owner, NamedCall call, Type? eventValueType, in SourceText source)
    {
        for (var current = source.Context.Object; current != null; current = current.Transform.Parent?.Object)
        {
            foreach (var component in current.Components)
            {
                if (component == owner || call.FindMethod(component.GetType(), eventValueType, out var argument) is not { } method) continue;
                var takesEventValue = call.Argument == null && method.GetParameters().Length > 0;
                return new BoundCall(component, method, argument, takesEventValue);
            }
            if (current == source.Context.Scope.Root) return null;
        }
        return null;
    }
}
