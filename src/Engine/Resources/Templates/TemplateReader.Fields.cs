using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads the fields of components and records.</summary>
internal sealed partial class TemplateReader
{
    /// <summary>
    /// The fields that a template sets, so that names aren't bound over them, and a field whose value failed isn't also reported as empty.
    /// </summary>
    private readonly Dictionary<object, List<AuthoredField>> written = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<object, Dictionary<AuthoredField, List<object?>>> gathered = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// Actions that set arrays, lists and structs once their parts are known. They run from last to first, because later ones are nested in
    /// earlier ones.
    /// </summary>
    private readonly List<Action> deferredWrites = [];

    private void ReadFields(object owner, XElement element, ElementContext context)
    {
        var table = FieldTable.Of(owner.GetType());
        foreach (var (name, given) in AttributesOf(element, context))
        {
            if (table.Find(name) is { } field) Write(owner, field, given);
            else if (name == "enabled" && owner is Component component) component.Enabled = Read<bool>(given) ?? true;
            else LogError(given, $"{owner.GetType().Name} has no field {name}");
        }
        foreach (var child in element.Elements())
        {
            if (table.Find(child.Name.LocalName) is { } field) ReadElement(owner, field, child, context);
            else LogError(context.Scope, child, $"{owner.GetType().Name} has no field {child.Name.LocalName}");
        }
    }

    /// <summary>A field written as an element: a record, a long text, or one more entry of a list.</summary>
    private void ReadElement(object owner, AuthoredField field, XElement element, ElementContext context)
    {
        MarkWritten(owner, field);
        Action<object?> put = value => field.Set(owner, value);
        if (field.IsMany)
        {
            var entries = EntriesOf(owner, field);
            var index = entries.Count;
            entries.Add(null);
            put = value => entries[index] = value;
        }
        if (field.Kind != FieldKind.Record)
        {
            if (Expand(element.Value.Trim(), element, context) is { } given) Put(owner, field, given, put);
            return;
        }
        var record = (field.IsMany ? null : field.Get(owner)) ?? Activator.CreateInstance(field.ItemType)!;
        if (field.ItemType.IsValueType) deferredWrites.Add(() => put(record));
        else put(record);
        ReadFields(record, element, context);
        if (!field.ItemType.IsValueType) CheckEmptyLater(record, $"{owner.GetType().Name}.{field.Name}", element, context.Scope);
    }

    private List<object?> EntriesOf(object owner, AuthoredField field)
    {
        if (!gathered.TryGetValue(owner, out var fields)) gathered[owner] = fields = [];
        if (fields.TryGetValue(field, out var entries)) return entries;
        fields[field] = entries = [];
        deferredWrites.Add(() => field.Set(owner, field.Gather(entries)));
        return entries;
    }

    private bool WriteToOthers(SceneObject obj, string name, in SourceText given)
    {
        foreach (var component in obj.Components)
        {
            if (FieldTable.Of(component.GetType()).Find(name) is not { } field) continue;
            Write(component, field, given);
            return true;
        }
        return false;
    }

    private void Write(object owner, AuthoredField field, SourceText given)
    {
        MarkWritten(owner, field);
        // The fast path: most fields are plain values.
        if (field is { IsMany: false, Kind: FieldKind.Value } && FieldText.TryParse(field.ItemType, given.Text, out var plain)) field.Set(owner, plain);
        else WriteOther(owner, field, given);
    }

    private void WriteOther(object owner, AuthoredField field, SourceText given)
    {
        if (!field.IsMany)
        {
            Put(owner, field, given, value => field.Set(owner, value));
            return;
        }
        var parts = Split(given.Text, field);
        var entries = new object?[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var index = i;
            Put(owner, field, given with { Text = parts[i] }, value => entries[index] = value);
        }
        deferredWrites.Add(() => field.Set(owner, field.Gather(entries)));
    }

    private static string[] Split(string text, AuthoredField field)
    {
        const StringSplitOptions trimmed = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        var hasCommas = field.ItemType == typeof(Vector2) || field.ItemType == typeof(Vector3) || field.ItemType == typeof(Vector4)
            || field.Kind == FieldKind.Actions;
        return text.Split(hasCommas || text.Contains(';') ? ';' : ',', trimmed);
    }

    private void Put(object owner, AuthoredField field, SourceText given, Action<object?> put)
    {
        switch (field.Kind)
        {
            case FieldKind.Value:
                if (FieldText.TryParse(field.ItemType, given.Text, out var value)) put(value);
                else LogError(given, $"\"{given.Text}\" does not fit {owner.GetType().Name}.{field.Name} ({field.ItemType.Name})");
                break;
            case FieldKind.Resource:
                if (given.Text == "") break;
                var resource = Content.FindQuietly(field.ItemType, given.Text);
                if (resource == null) LogError(given, $"{owner.GetType().Name}.{field.Name}: there is no {field.ItemType.Name} {given.Text}");
                put(resource);
                break;
            case FieldKind.Reference:
                references.Add(() => put(FindReference(field.ItemType, given)));
                break;
            case FieldKind.Actions:
                references.Add(() => put(BindCalls(owner, field.ItemType, given)));
                break;
            default:
                LogError(given, $"{owner.GetType().Name}.{field.Name} can't be written as a text");
                break;
        }
    }

    private void RunDeferredWrites()
    {
        for (var i = deferredWrites.Count - 1; i >= 0; i--) deferredWrites[i]();
    }

    private void MarkWritten(object owner, AuthoredField field)
    {
        if (!written.TryGetValue(owner, out var fields)) written[owner] = fields = [];
        fields.Add(field);
    }

    private bool IsWritten(object owner, AuthoredField field) => written.TryGetValue(owner, out var fields) && fields.Contains(field);

    /// <summary>
    /// Replaces null in texts, lists, events and records with empty ones; logs an error for references and resources that are null and may
    /// not be.
    /// </summary>
    private void CheckEmpty(object owner, string name, XObject where, Scope scope)
    {
        foreach (var field in FieldTable.Of(owner.GetType()).All)
        {
            if (field.IsNullable || field.Type.IsValueType || IsWritten(owner, field) || field.Get(owner) != null) continue;
            if (field.IsMany) field.Set(owner, field.Gather([]));
            else if (field.Type == typeof(string)) field.Set(owner, "");
            else if (field.Kind is FieldKind.Actions or FieldKind.Record) field.Set(owner, Activator.CreateInstance(field.Type));
            else if (field.Kind is FieldKind.Reference or FieldKind.Resource) LogError(scope, where, $"{name}.{field.Name} is empty");
        }
    }
}
