using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Builds objects from template files. First all objects and components are created with their plain values, then references, events and
/// names are bound, and last, fields that stayed empty are filled or reported. Each error is logged with its file and line, and reading
/// continues.
/// </summary>
internal sealed partial class TemplateReader
{
    private const int MaxUseDepth = 32;

    /// <summary>One use of a template file, with the values passed to it. Names are looked up within it.</summary>
    private sealed record Scope(TemplateFile File, IReadOnlyDictionary<string, SourceText> Arguments, int Depth)
    {
        public SceneObject? Root { get; set; }
        public Dictionary<string, SceneObject> Names { get; } = [];
    }

    /// <summary>An element's scope, and the object that was built from the element.</summary>
    private sealed record ElementContext(Scope Scope)
    {
        public SceneObject? Object { get; set; }
    }

    /// <summary>
    /// A text and where it was written. Object names in it are resolved there, however many templates it is passed through.
    /// </summary>
    private readonly record struct SourceText(string Text, XObject Node, ElementContext Context);

    private readonly List<(Component Component, XObject Node, Scope Scope)> components = [];

    /// <summary>
    /// Builds a template, on any thread. Its root is passed to <paramref name="rootReady"/> before references are bound, so that templates
    /// may refer to each other.
    /// </summary>
    public static SceneObject? ReadTemplate(TemplateFile file, Action<SceneObject> rootReady)
    {
        var reader = new TemplateReader();
        var root = reader.Build(file.Root, new Scope(file, new Dictionary<string, SourceText>(), Depth: 0), parent: null);
        if (root == null) return null;
        // A template without a name attribute is named after its file.
        if (file.Root.Attribute("name") == null) root.Name = Path.GetFileNameWithoutExtension(file.Name);
        rootReady(root);
        reader.Finish();
        return root;
    }

    /// <summary>Builds the root objects of a scene, still outside the world.</summary>
    public static List<SceneObject> ReadScene(TemplateFile file)
    {
        var reader = new TemplateReader();
        var scope = new Scope(file, new Dictionary<string, SourceText>(), Depth: 0);
        var roots = new List<SceneObject>();
        foreach (var element in file.Root.Elements())
        {
            if (reader.Build(element, scope, parent: null) is { } root) roots.Add(root);
        }
        reader.Finish();
        foreach (var root in roots) MarkAsInstance(root);
        return roots;
    }

    /// <summary>Fills the fields of an object that isn't a component, from an element in another kind of file.</summary>
    public static void ReadFields(object record, XElement element, TemplateFile file)
    {
        var reader = new TemplateReader();
        var scope = new Scope(file, new Dictionary<string, SourceText>(), Depth: 0);
        reader.ReadFields(record, element, new ElementContext(scope));
        reader.records.Add((record, record.GetType().Name, element, scope));
        reader.Finish();
    }

    private static void MarkAsInstance(SceneObject obj)
    {
        obj.IsTemplate = false;
        foreach (var child in obj.Transform.ChildList) MarkAsInstance(child.Object);
    }

    private void Finish()
    {
        BindReferences();
        BindNames();
        RunDeferredWrites();
        foreach (var (component, node, scope) in components) FillEmptyFields(component, component.GetType().Name, node, scope);
        foreach (var (record, name, node, scope) in records) FillEmptyFields(record, name, node, scope);
        if (Draft.Current is { } draft) draft.MainThreadActions.AddRange(textPlacements);
        else textPlacements.ForEach(static placeText => placeText());
    }

    /// <summary>
    /// Builds an element and everything below it. <paramref name="useAttributes"/> holds the attributes that a Use element sets on the root of its
    /// template, <paramref name="requestedType"/> the component type that it asks for there.
    /// </summary>
    private SceneObject? Build(
        XElement element, Scope scope, SceneObject? parent, Dictionary<string, SourceText>? useAttributes = null, Type? requestedType = null)
    {
        var elementName = element.Name.LocalName;
        if (elementName == "Use") return BuildUse(element, scope, parent, useAttributes);
        var type = requestedType ?? (elementName == "Object" ? null : ComponentType.Find(elementName));
        if (type == null && elementName != "Object")
        {
            LogError(scope, element, $"there is no component {elementName}");
            return null;
        }

        var context = new ElementContext(scope);
        var attributes = AttributesOf(element, context);
        if (useAttributes != null)
        {
            foreach (var (name, value) in useAttributes) attributes[name] = value;
        }
        var isRect = parent?.Transform is UIRect
            || useAttributes?.Keys.Any(name => IsRectAttribute(name, type)) == true
            || NeedsRect(element, depth: 0);

        var hasName = attributes.Remove("name", out var nameSource);
        var obj = SceneObject.CreateDetached(hasName ? nameSource.Text : elementName, isRect, active: true);
        obj.IsTemplate = true;
        context.Object = obj;
        if (parent != null)
        {
            obj.Layer = parent.Layer;
            obj.Transform.SetParent(parent.Transform, keepWorldTransform: false);
        }
        scope.Root ??= obj;

        var mainComponent = type == null ? null : AddComponent(obj, type, element, scope);
        foreach (var extraElement in element.Elements("With").Elements()) AddExtraComponent(extraElement, context);
        WriteMainFields(elementName, obj, mainComponent, attributes, useAttributes);
        // The remaining attributes describe the object itself.
        ApplyObjectAttributes(obj, mainComponent, attributes);
        if (hasName) AddName(nameSource, obj);
        BuildChildren(element, context, mainComponent);
        return obj;
    }

    /// <summary>
    /// Writes the attributes that are fields of the main component, and removes them from <paramref name="attributes"/>, which .NET allows
    /// during the loop. Attributes of a Use element may also belong to the object's other components.
    /// </summary>
    private void WriteMainFields(
        string elementName, SceneObject obj, Component? mainComponent,
        Dictionary<string, SourceText> attributes, Dictionary<string, SourceText>? useAttributes)
    {
        var table = mainComponent == null ? null : FieldTable.Of(mainComponent.GetType());
        foreach (var (name, value) in attributes)
        {
            if (table?.Find(name) is { } field)
            {
                WriteField(mainComponent!, field, value);
                attributes.Remove(name);
                continue;
            }
            if (ObjectAttributes.Contains(name)) continue;
            var isFromUse = useAttributes?.ContainsKey(name) == true;
            if (isFromUse && TryWriteToAnyComponent(obj, name, value)) continue;
            LogError(value, $"{elementName} has no field {name}");
        }
    }

    /// <summary>
    /// Builds the template that a Use element names. Attributes named like a placeholder of the template are its values; the others apply to the
    /// template's root.
    /// </summary>
    private SceneObject? BuildUse(XElement element, Scope scope, SceneObject? parent, Dictionary<string, SourceText>? useAttributes)
    {
        var context = new ElementContext(scope);
        var attributes = AttributesOf(element, context);
        if (!attributes.Remove("template", out var path))
        {
            LogError(scope, element, "Use names no template");
            return null;
        }
        if (scope.Depth == MaxUseDepth)
        {
            LogError(path, $"the template {path.Text} uses itself without end");
            return null;
        }
        if (Content.TemplateFile(path.Text) is not { } file)
        {
            LogError(path, $"there is no readable template {path.Text}");
            // Build an empty object instead, so that code that shows or hides it still finds one.
            var objectAttributes = attributes.Where(attribute => attribute.Key == "name" || ObjectAttributes.Contains(attribute.Key)).ToDictionary();
            return parent == null ? null : Build(new XElement("Object"), scope, parent, objectAttributes);
        }
        if (useAttributes != null)
        {
            foreach (var (name, value) in useAttributes) attributes[name] = value;
        }
        var arguments = new Dictionary<string, SourceText>();
        foreach (var name in file.Parameters)
        {
            if (attributes.Remove(name, out var value)) arguments[name] = value;
        }
        Type? type = null;
        if (attributes.Remove("as", out var typeName))
        {
            type = ComponentType.Find(typeName.Text);
            if (type == null) LogError(typeName, $"there is no component {typeName.Text}");
        }
        var obj = Build(file.Root, new Scope(file, arguments, scope.Depth + 1), parent, attributes, type);
        if (obj == null) return null;
        context.Object = obj;
        scope.Root ??= obj;
        foreach (var extraElement in element.Elements("With").Elements()) AddExtraComponent(extraElement, context);
        BuildChildren(element, context, obj.Components.FirstOrDefault());
        return obj;
    }

    private void BuildChildren(XElement element, ElementContext context, Component? mainComponent)
    {
        foreach (var child in element.Elements())
        {
            var elementName = child.Name.LocalName;
            if (elementName == "With") continue;
            AuthoredField? field = null;
            // An element that names no component may be a field of the main component.
            if (mainComponent != null && ComponentType.Find(elementName) == null) field = FieldTable.Of(mainComponent.GetType()).Find(elementName);
            if (field != null) ReadElement(mainComponent!, field, child, context);
            else Build(child, context.Scope, context.Object);
        }
    }

    /// <summary>Adds a further component to an object; all attributes and elements are its fields.</summary>
    private void AddExtraComponent(XElement element, ElementContext context)
    {
        if (ComponentType.Find(element.Name.LocalName) is not { } type)
        {
            LogError(context.Scope, element, $"there is no component {element.Name.LocalName}");
            return;
        }
        if (AddComponent(context.Object!, type, element, context.Scope) is { } component) ReadFields(component, element, context);
    }

    private Component? AddComponent(SceneObject obj, Type type, XElement element, Scope scope)
    {
        try
        {
            var component = (Component)Activator.CreateInstance(type)!;
            obj.AttachWithoutHooks(component);
            components.Add((component, element, scope));
            return component;
        }
        catch (Exception error) when (error is TargetInvocationException or MissingMethodException)
        {
            LogError(scope, element, $"{type.Name} can't be made: {error.InnerException?.Message ?? error.Message}");
            return null;
        }
    }

    /// <summary>
    /// The attributes of an element, with placeholders replaced by their values. An attribute that is a placeholder without a value counts
    /// as not written.
    /// </summary>
    private static Dictionary<string, SourceText> AttributesOf(XElement element, ElementContext context)
    {
        var count = 0;
        for (var attribute = element.FirstAttribute; attribute != null; attribute = attribute.NextAttribute) count++;
        var attributes = new Dictionary<string, SourceText>(count);
        for (var attribute = element.FirstAttribute; attribute != null; attribute = attribute.NextAttribute)
        {
            if (ExpandPlaceholders(attribute.Value, attribute, context) is { } source) attributes[attribute.Name.LocalName] = source;
        }
        return attributes;
    }

    private static SourceText? ExpandPlaceholders(string text, XObject node, ElementContext context)
    {
        if (Placeholder.Find(text) is not { } first) return new SourceText(text, node, context);
        var arguments = context.Scope.Arguments;
        if (first.Range.Equals(..text.Length))
        {
            // The whole text is one placeholder: its value keeps the source where it was written.
            if (arguments.TryGetValue(first.Name, out var argument)) return argument;
            return first.Default == null ? null : new SourceText(first.Default, node, context);
        }
        var expanded = "";
        var index = 0;
        for (Placeholder? next = first; next is { } placeholder; next = Placeholder.Find(text, index))
        {
            var value = arguments.TryGetValue(placeholder.Name, out var argument) ? argument.Text : placeholder.Default;
            expanded += text[index..placeholder.Range.Start.Value] + value;
            index = placeholder.Range.End.Value;
        }
        return new SourceText(expanded + text[index..], node, context);
    }

    private static void LogError(in SourceText source, string message) => LogError(source.Context.Scope, source.Node, message);

    private static void LogError(Scope scope, XObject node, string message)
        => Log.Error($"{scope.File.Name}({((IXmlLineInfo)node).LineNumber}): {message}");
}
