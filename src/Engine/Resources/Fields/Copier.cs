namespace Engine;

/// <summary>
/// Copies a tree of objects with their public fields, transforms and flags. Records and lists are copied too, resources are shared.
/// </summary>
internal sealed class Copier
{
    private static Copier? spare;

    /// <summary>Objects, components, transforms and records with their copies.</summary>
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> components = [];

    /// <summary>Copies an object with its children. The copy still has to enter the world.</summary>
    public static SceneObject Copy(SceneObject original)
    {
        var copier = Rent();
        var copy = copier.CopyTree(original, null);
        copier.Finish();
        return copy;
    }

    /// <summary>Copies an object without its children. The components keep their default values for now.</summary>
    public static SceneObject CopyOutline(SceneObject original)
    {
        var copier = Rent();
        var copy = copier.CopyAlone(original, null);
        copier.components.Clear();
        copier.Finish();
        return copy;
    }

    /// <summary>
    /// Fills the component fields of an outline, and returns copies of the children, which still have to enter the world.
    /// </summary>
    public static List<SceneObject> Complete(SceneObject outline, SceneObject original)
    {
        var copier = Rent();
        copier.copies.Add(original, outline);
        copier.copies.Add(original.Transform, outline.Transform);
        foreach (var (from, to) in original.Components.Where(static component => !component.IsDestroyed).Zip(outline.Components))
        {
            copier.copies.Add(from, to);
            copier.components.Add((from, to));
        }
        var children = original.Transform.ChildList.ConvertAll(child => copier.CopyTree(child.Object, null));
        copier.Finish();
        return children;
    }

    private static Copier Rent() => Interlocked.Exchange(ref spare, null) ?? new Copier();

    private void Finish()
    {
        foreach (var (from, to) in components) CopyFields(from, to);
        copies.Clear();
        components.Clear();
        spare = this;
    }

    /// <summary>A copy of an object that belongs to no tree, with its public fields.</summary>
    public static T CopyRecord<T>(T original) where T : class => (T)new Copier().CopyRecord((object)original);

    private SceneObject CopyTree(SceneObject from, Transform? parent)
    {
        from.Complete();
        var copy = CopyAlone(from, parent);
        foreach (var child in from.Transform.ChildList) CopyTree(child.Object, copy.Transform);
        return copy;
    }

    private SceneObject CopyAlone(SceneObject from, Transform? parent)
    {
        var copy = SceneObject.Detached(from.Name, from.Transform is UIRect, from.ActiveSelf);
        copy.Tag = from.Tag;
        copy.Layer = from.Layer;
        copy.Transform.TakePlace(from.Transform, parent);
        copies.Add(from, copy);
        copies.Add(from.Transform, copy.Transform);
        foreach (var component in from.Components)
        {
            if (component.IsDestroyed) continue;
            var componentCopy = (Component)Activator.CreateInstance(component.GetType())!;
            copy.AttachQuietly(componentCopy);
            copies.Add(component, componentCopy);
            components.Add((component, componentCopy));
        }
        return copy;
    }

    private void CopyFields(Component from, Component to)
    {
        if (!from.Enabled) to.Enabled = false;
        CopyFields(from, to, FieldTable.Of(from.GetType()));
    }

    private void CopyFields(object from, object to, FieldTable table)
    {
        foreach (var field in table.All)
        {
            if (field.Kind == FieldKind.Unwritten && !field.IsShared) continue;
            var value = field.Get(from);
            field.Set(to, field.IsShared || value == null ? value : field.IsMany ? CopyMany(field, value) : CopyOne(field, value));
        }
    }

    private object CopyMany(AuthoredField field, object items)
    {
        if (field.IsItemShared && items is Array array) return array.Clone();
        var list = (System.Collections.IList)items;
        var copiedItems = new object?[list.Count];
        for (var i = 0; i < copiedItems.Length; i++) copiedItems[i] = list[i] is { } item ? CopyOne(field, item) : null;
        return field.Gather(copiedItems);
    }

    private object CopyOne(AuthoredField field, object value)
    {
        switch (field.Kind)
        {
            case FieldKind.Reference:
                return copies.GetValueOrDefault(value, value);
            case FieldKind.Actions:
                return CopyActions((ActionListBase)value);
            case FieldKind.Record or FieldKind.Value:
                return CopyRecord(value);
            default:
                return value;
        }
    }

    private object CopyRecord(object value)
    {
        var table = FieldTable.Of(value.GetType());
        if (value is ValueType)
        {
            // A boxed struct is already a copy.
            CopyFields(value, value, table);
            return value;
        }
        // A record that is referenced twice is copied once. This also ends circular references.
        if (copies.TryGetValue(value, out var known)) return known;
        if (!table.CanBeMade) return value;
        var copy = Activator.CreateInstance(value.GetType())!;
        copies.Add(value, copy);
        CopyFields(value, copy, table);
        return copy;
    }

    private BoundCall RetargetToCopy(BoundCall call)
        => copies.TryGetValue(call.Target, out var copy) ? call with { Target = (Component)copy } : call;

    private ActionListBase CopyActions(ActionListBase from)
    {
        var copy = (ActionListBase)Activator.CreateInstance(from.GetType())!;
        if (from.Bound.Length > 0)
        {
            copy.Bound = Array.ConvertAll(from.Bound, RetargetToCopy);
        }
        return copy;
    }
}
