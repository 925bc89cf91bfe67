namespace Engine;

/// <summary>
/// Copies a tree of objects with their public fields, transforms and flags. Records and lists are copied too, resources are shared.
/// </summary>
internal sealed class Copier
{
    private static Copier? spareCopier;

    /// <summary>Objects, components, transforms and records with their copies.</summary>
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> components = [];

    /// <summary>Copies an object with its children. The copy still has to enter the world.</summary>
    public static SceneObject Copy(SceneObject original)
    {
        var copier = Rent();
        var copy = copier.CopyTree(original, parent: null);
        copier.Finish();
        return copy;
    }

    /// <summary>Copies an object without its children. The components keep their default values for now.</summary>
    public static SceneObject CopyOutline(SceneObject original)
    {
        var copier = Rent();
        var copy = copier.CopyWithoutChildren(original, parent: null);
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
        var children = original.Transform.ChildList.ConvertAll(child => copier.CopyTree(child.Object, parent: null));
        copier.Finish();
        return children;
    }

    private static Copier Rent() => Interlocked.Exchange(ref spareCopier, null) ?? new Copier();

    private void Finish()
    {
        foreach (var (from, to) in components) CopyFields(from, to);
        copies.Clear();
        components.Clear();
        spareCopier = this;
    }

    /// <summary>A copy of an object that belongs to no tree, with its public fields.</summary>
    public static T CopyRecord<T>(T original) where T : class => (T)new Copier().CopyRecord((object)original);

    private SceneObject CopyTree(SceneObject from, Transform? parent)
    {
        from.Complete();
        var copy = CopyWithoutChildren(from, parent);
        foreach (var child in from.Transform.ChildList) CopyTree(child.Object, copy.Transform);
        return copy;
    }

    private SceneObject CopyWithoutChildren(SceneObject from, Transform? parent)
    {
        var copy = SceneObject.CreateDetached(from.Name, from.Transform is UIRect, from.ActiveSelf);
        copy.Tag = from.Tag;
        copy.Layer = from.Layer;
        copy.Transform.CopyPlacement(from.Transform, parent);
        copies.Add(from, copy);
        copies.Add(from.Transform, copy.Transform);
        foreach (var component in from.Components)
        {
            if (component.IsDestroyed) continue;
            var componentCopy = (Component)Activator.CreateInstance(component.GetType())!;
            copy.AttachWithoutHooks(componentCopy);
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
            if (field.Kind == FieldKind.Unwritable && !field.IsShared) continue;
            var value = field.Get(from);
            if (value != null && !field.IsShared) value = field.IsCollection ? CopyCollection(field, value) : CopyValue(field, value);
            field.Set(to, value);
        }
    }

    private object CopyCollection(AuthoredField field, object collection)
    {
        if (field.IsItemShared && collection is Array array) return array.Clone();
        var list = (System.Collections.IList)collection;
        var copiedItems = new object?[list.Count];
        for (var i = 0; i < copiedItems.Length; i++) copiedItems[i] = list[i] is { } item ? CopyValue(field, item) : null;
        return field.CreateCollection(copiedItems);
    }

    private object CopyValue(AuthoredField field, object value)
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
        if (copies.TryGetValue(value, out var existingCopy)) return existingCopy;
        if (!table.CanInstantiate) return value;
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
        if (from.BoundCalls.Length > 0) copy.BoundCalls = Array.ConvertAll(from.BoundCalls, RetargetToCopy);
        return copy;
    }
}
