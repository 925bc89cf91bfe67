namespace Game.Battle;

/// <summary>Keeps the record of a level's group in the scene, even while the group itself isn't built.</summary>
public sealed class DataSerializableProxyBehavior : EncodedData, IStorage
{
    /// <summary>Name of the factory class for the record.</summary>
    public string factoryReflectionType = "";

    private IDataSerializableFactory? factory;
    private IDataSerializable? dataSerializable;

    public IDataSerializableFactory? Factory => factory ??= Factories.Find(factoryReflectionType);

    public static DataSerializableProxyBehavior CreateSelf(Transform parent, IDataSerializable data, IDataSerializableFactory factory, string name)
    {
        var proxy = RoadModelConfig.CreatePart<DataSerializableProxyBehavior>(parent, name);
        proxy.UpdateName();
        proxy.dataSerializable = data;
        proxy.factory = factory;
        proxy.factoryReflectionType = factory.GetType().FullName!;
        proxy.SaveData();
        // The class of the group is named like its factory.
        if (AssemblyUtil.GetType(factory.GetType().Name.Replace("Factory", "")) is { } groupType) proxy.Object.Add(groupType);
        return proxy;
    }

    /// <summary>Keeps the number in the name and renews the description of the record.</summary>
    public void UpdateName() => Object.Name = $"{CompareUtil.NumberOf(Name)}-{dataSerializable?.ToString() ?? "null"}";

    public void SaveData() => SaveEncodedData(dataSerializable, Factory);

    /// <summary>Builds the group, so that an author can change it.</summary>
    public void Edit()
    {
        if (Factory is not { } recordFactory || LoadEncodedData(recordFactory) is not { } data) return;
        TransformUtils.RemoveChildren(Transform);
        Deserialize(data);
    }

    public void Deserialize(IDataSerializable data)
    {
        if (data is ColliderGroupData or EnemyGroupData or BuildGroupData) Get<ILevelGroup>()!.Deserialize(data);
    }

    public IDataSerializable? GetProxyData() => dataSerializable ??= Factory is { } recordFactory ? LoadEncodedData(recordFactory) : null;

    /// <summary>Updates the record from the current state of the group.</summary>
    public IDataSerializable? Serialize()
    {
        if (Factory?.GetInstance() is not (ColliderGroupData or EnemyGroupData or BuildGroupData)) return null;
        var group = Get<ILevelGroup>()!;
        group.CollectChildren();
        dataSerializable = group.Serialize();
        return dataSerializable;
    }
}
