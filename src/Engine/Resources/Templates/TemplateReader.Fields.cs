using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads the fields of components and records.</summary>
internal sealed partial class TemplateReader
{
    /// <summary>
    /// The fields that a template sets, so that names aren't bound over them, and a field whose value failed isn't also reported as empty.
    /// </summary>
    private readonly Dictionary<object, List<AuthoredField>> writtenFields = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<object, Dictionary<AuthoredField, List<object?>>> collectionEntries = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// Actions that set arrays, lists and structs once their parts are known. They run from last to first, because later ones are nested in
    /// earlier ones.
    /// </summary>
    private readonly List<Action> deferredWrites = [];
    /// <summary>The records whose empty fields are filled at the end, as those of the components are.</summary>
    private readonly List<(object Record, string Name, XObject Node, Scope Scope)> records = [];

    private void ReadFields(object owner, XElement element, ElementContext context)
    {
        var table = FieldTable.Of(owner.GetType());
        foreach (var (name, source) in AttributesOf(element, context))
        {
            if (table.Find(name) is { } field) WriteField(owner, field, source);
            else if (name == "enabled" && owner is Component component) component.Enabled = Read<bool>(source) ?? true;
            else LogError(source, $"{owner.GetType().Name} has no field {name}");
        }
        foreach (var child in element.Elements())
        {
            if (table.Find(child.Name.LocalName) is { } field) ReadElement(owner, field, child, context);
            else LogError(context.Scope, child, $"{owner.GetType().Name} has no field {child.Name.LocalName}");
        }
    }

    /// <summary>Reads a field that is written as an element: a record, a long text, or one more entry of a list.</summary>
    private void ReadElement(object owner, AuthoredField field, XElement element, ElementContext context)
    {
        MarkWritten(owner, field);
        Action<object?> assign = value => field.Set(owner, value);
        if (field.IsCollection)
        {
            var entries = EntriesOf(owner, field);
            var index = entries.Count;
            entries.Add(null);
            assign = value => entries[index] = value;
        }
        if (field.Kind != FieldKind.Record)
        {
            if (ExpandPlaceholders(element.Value.Trim(), element, context) is { } source) AssignValue(owner, field, source, assign);
            return;
        }
        // An entry of a list is always a new record; a single one may exist by default.
        var defaultRecord = field.IsCollection ? null : field.Get(owner);
        var record = defaultRecord ?? Activator.CreateInstance(field.ItemType)!;
        if (field.ItemType.IsValueType) deferredWrites.Add(() => assign(record));
        else assign(record);
        ReadFields(record, element, context);
        if (!field.ItemType.IsValueType) records.Add((record, $"{owner.GetType().Name}.{field.Name}", element, context.Scope));
    }

    /// <summary>The entries of an array or list that are known so far. They are put into the field when all are.</summary>
    private List<object?> EntriesOf(object owner, AuthoredField field)
    {
        if (!collectionEntries.TryGetValue(owner, out var entriesByField))
        {
            entriesByField = [];
            collectionEntries[owner] = entriesByField;
        }
        if (entriesByField.TryGetValue(field, out var entries)) return entries;
        entries = [];
        entriesByField[field] = entries;
        deferredWrites.Add(() => field.Set(owner, field.CreateCollection(entries)));
        return entries;
    }

    private bool TryWriteToAnyComponent(SceneObject obj, string name, in SourceText source)
    {
        foreach (var component in obj.Components)
        {
            if (FieldTable.Of(component.GetType()).Find(name) is not { } field) continue;
            WriteField(component, field, source);
            return true;
        }
        return false;
    }

    private void WriteField(object owner, AuthoredField field, SourceText source)
    {
        MarkWritten(owner, field);
        // The fast path: most fields are plain values.
        if (field is { IsCollection: false, Kind: FieldKind.Value } && FieldText.TryParse(field.ItemType, source.Text, out var value))
        {
            field.Set(owner, value);
            return;
        }
        WriteComplexField(owner, field, source);
    }

    private void WriteComplexField(object owner, AuthoredField field, SourceText source)
    {
        if (!field.IsCollection)
        {
            AssignValue(owner, field, source, value => field.Set(owner, value));
            return;
        }
        var parts = Split(source.Text, field);
        var entries = new object?[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var index = i;
            AssignValue(owner, field, source with { Text = parts[i] }, value => entries[index] = value);
        }
        deferredWrites.Add(() => field.Set(owner, field.CreateCollection(entries)));
    }

    private static string[] Split(string text, AuthoredField field)
    {
        const StringSplitOptions options = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        // Entries that may contain commas themselves are always separated by semicolons.
        var mayContainCommas = field.ItemType == typeof(Vector2) || field.ItemType == typeof(Vector3) || field.ItemType == typeof(Vector4)
            || field.Kind == FieldKind.Actions;
        var separator = mayContainCommas || text.Contains(';') ? ';' : ',';
        return text.Split(separator, options);
    }

    private void AssignValue(object owner, AuthoredField field, SourceText source, Action<object?> assign)
    {
        switch (field.Kind)
        {
            case FieldKind.Value:
                if (FieldText.TryParse(field.ItemType, source.Text, out var value)) assign(value);
                else LogError(source, $"\"{source.Text}\" does not fit {owner.GetType().Name}.{field.Name} ({field.ItemType.Name})");
                break;
            case FieldKind.Resource:
                if (source.Text == "") break;
                var resource = Content.FindQuietly(field.ItemType, source.Text);
                if (resource == null) LogError(source, $"{owner.GetType().Name}.{field.Name}: there is no {field.ItemType.Name} {source.Text}");
                assign(resource);
                break;
            case FieldKind.Reference:
                referenceBindings.Add(() => assign(FindReference(field.ItemType, source)));
                break;
            case FieldKind.Actions:
                referenceBindings.Add(() => assign(BindCalls(owner, field.ItemType, source)));
                break;
            default:
                LogError(source, $"{owner.GetType().Name}.{field.Name} can't be written as a text");
                break;
        }
    }

    private void RunDeferredWrites()
    {
        for (var i = deferredWrites.Count - 1; i >= 0; i--) deferredWrites[i]();
    }

    private void MarkWritten(object owner, AuthoredField field)
    {
        if (!writtenFields.TryGetValue(owner, out var fields))
        {
            fields = [];
            writtenFields[owner] = fields;
        }
        fields.Add(field);
    }

    private bool IsWritten(object owner, AuthoredField field) => writtenFields.TryGetValue(owner, out var fields) && fields.Contains(field);

    /// <summary>
    /// Replaces null in texts, lists, events and records with empty ones. References and resources can't be filled: logs an error for those
    /// that are null and may not be.
    /// </summary>
    private void FillEmptyFields(object owner, string name, XObject node, Scope scope)
    {
        foreach (var field in FieldTable.Of(owner.GetType()).All)
        {
            if (field.IsNullable || field.Type.IsValueType || IsWritten(owner, field) || field.Get(owner) != null) continue;
            if (field.IsCollection) field.Set(owner, field.CreateCollection([]));
            else if (field.Type == typeof(string)) field.Set(owner, "");
            else if (field.Kind is FieldKind.Actions or FieldKind.Record) field.Set(owner, Activator.CreateInstance(field.Type));
            else if (field.Kind is FieldKind.Reference or FieldKind.Resource) LogError(scope, node, $"{name}.{field.Name} is empty");
        }
    }
}
