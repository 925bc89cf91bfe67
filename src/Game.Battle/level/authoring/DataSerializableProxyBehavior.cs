namespace Game.Battle;

/// <summary>Stands beside a group of a level and keeps its record in the scene, also while the group itself isn't built.</summary>
public sealed class DataSerializableProxyBehavior : EncodedData, IStorage
{
    /// <summary>The class that makes its record.</summary>
    public string factoryReflectionType = "";

    private IDataSerializableFactory? factory;
    private IDataSerializable? dataSerializable;

    public IDataSerializableFactory? Factory => factory ??= Factories.Find(factoryReflectionType);

    public static DataSerializableProxyBehavior CreateSelf(Transform parent, IDataSerializable data, IDataSerializableFactory factory, string name)
    {
        var made = RoadModelConfig.Part<DataSerializableProxyBehavior>(parent, name);
        made.UpdateName();
        (made.dataSerializable, made.factory, made.factoryReflectionType) = (data, factory, factory.GetType().FullName!);
        made.SaveData();
        // Named like its factory.
        if (AssemblyUtil.GetType(factory.GetType().Name.Replace("Factory", "")) is { } group) made.Object.Add(group);
        return made;
    }

    /// <summary>Its number stays; what it holds is named anew.</summary>
    public void UpdateName() => Object.Name = $"{CompareUtil.NumberOf(Name)}-{dataSerializable?.ToString() ?? "null"}";

    public void SaveData() => SaveEncodedData(dataSerializable, Factory);

    /// <summary>Builds the group for an author to change.</summary>
    public void Edit()
    {
        if (Factory is not { } maker || LoadEncodedData(maker) is not { } data) return;
        TransformUtils.RemoveChildren(Transform);
        Deserialize(data);
    }

    public void Deserialize(IDataSerializable data)
    {
        if (data is ColliderGroupData or EnemyGroupData or BuildGroupData) Get<ILevelGroup>()!.Deserialize(data);
    }

    public IDataSerializable? GetProxyData() => dataSerializable ??= Factory is { } maker ? LoadEncodedData(maker) : null;

    /// <summary>Takes over what has become of the group.</summary>
    public IDataSerializable? Serialize()
    {
        if (Factory?.GetInstance() is not (ColliderGroupData or EnemyGroupData or BuildGroupData)) return null;
        var group = Get<ILevelGroup>()!;
        group.CollectChildren();
        return dataSerializable = group.Serialize();
    }
}
