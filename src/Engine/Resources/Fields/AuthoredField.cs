using System.Reflection;

namespace Engine;

internal enum FieldKind
{
    /// <summary>Written as one text: numbers, colors, vectors.</summary>
    Value,
    /// <summary>An object, its transform or one of its components.</summary>
    Reference,
    /// <summary>Sprites, sounds, models: named by path and shared.</summary>
    Resource,
    /// <summary>An event with its handlers.</summary>
    Actions,
    /// <summary>A class or struct with public fields of its own.</summary>
    Record,
    /// <summary>
    /// Can't be written in a template. Copies share the value, unless it is a .NET library class such as a dictionary or a delegate.
    /// </summary>
    Unwritable,
}

/// <summary>A public field of a component or record, and how templates and copies treat it.</summary>
internal sealed class AuthoredField
{
    private readonly FieldInfo info;

    public string Name => info.Name;
    public Type Type => info.FieldType;
    /// <summary>The type of one entry, for arrays and lists; else the type itself.</summary>
    public Type ItemType { get; }
    public bool IsCollection => ItemType != Type;
    /// <summary>The kind of the value, or of one entry.</summary>
    public FieldKind Kind { get; }
    public bool IsNullable { get; }
    /// <summary>Whether copies take over the value, or each entry of a list, without copying it.</summary>
    public bool IsItemShared { get; }
    public bool IsShared => IsItemShared && !IsCollection;

    public AuthoredField(FieldInfo info, NullabilityInfoContext nullability)
    {
        this.info = info;
        var type = info.FieldType;
        if (type.IsArray) ItemType = type.GetElementType()!;
        else if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) ItemType = type.GetGenericArguments()[0];
        else ItemType = type;
        Kind = KindOf(ItemType);
        IsItemShared = Kind switch
        {
            FieldKind.Value => !HasMutableFields(ItemType),
            FieldKind.Resource => true,
            FieldKind.Unwritable => !IsSystemType(ItemType),
            _ => false,
        };
        // Assigning a struct copies it, unless one of its fields needs a copy of its own.
        if (!IsItemShared && ItemType.IsValueType) IsItemShared = Array.TrueForAll(FieldTable.Of(ItemType).All, f => f.IsShared);
        IsNullable = !type.IsValueType && nullability.Create(info).WriteState != NullabilityState.NotNull;
    }

    public object? Get(object owner) => info.GetValue(owner);

    public void Set(object owner, object? value) => info.SetValue(owner, value);

    /// <summary>Puts items into an array or list of the field's type.</summary>
    public object CreateCollection(IReadOnlyList<object?> items)
    {
        var array = Array.CreateInstance(ItemType, items.Count);
        for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
        return Type.IsArray ? array : Activator.CreateInstance(Type, array)!;
    }

    private static FieldKind KindOf(Type type)
    {
        if (type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component))) return FieldKind.Reference;
        if (type.IsAssignableTo(typeof(Transform))) return FieldKind.Reference;
        if (ContentKinds.Has(type)) return FieldKind.Resource;
        if (type.IsAssignableTo(typeof(ActionListBase))) return FieldKind.Actions;
        if (FieldText.CanParse(type)) return FieldKind.Value;
        if (type.IsInterface && !IsSystemType(type)) return FieldKind.Reference;
        if (IsSystemType(type) || type.IsAbstract || type.IsArray || !FieldTable.HasFields(type)) return FieldKind.Unwritable;
        var canInstantiate = type.IsValueType || type.GetConstructor(Type.EmptyTypes) != null;
        return canInstantiate ? FieldKind.Record : FieldKind.Unwritable;
    }

    /// <summary>
    /// Whether a value that is written as one text is an object with public fields. Each copy then needs its own, so that changes don't
    /// reach the others.
    /// </summary>
    private static bool HasMutableFields(Type type) => type.IsClass && !IsSystemType(type) && FieldTable.HasFields(type);

    private static bool IsSystemType(Type type) => type.Namespace?.StartsWith("System") == true || type.IsAssignableTo(typeof(Delegate));
}
