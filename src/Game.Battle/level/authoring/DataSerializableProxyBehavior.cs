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
        var made = RoadModelConfig.Part<DataSerializableProxyBehavior>(parent, name);
        made.UpdateName();
        made.dataSerializable = data;
        made.factory = factory;
        made.factoryReflectionType = factory.GetType().FullName!;
        made.SaveData();
        // The class of the group is named like its factory.
        if (AssemblyUtil.GetType(factory.GetType().Name.Replace("Factory", "")) is { } group) made.Object.Add(group);
        return made;
    }

    /// <summary>Keeps the number in the name and renews the description of the record.</summary>
    public void UpdateName() => Object.Name = $"{CompareUtil.NumberOf(Name)}-{dataSerializable?.ToString() ?? "null"}";

    public void SaveData() => SaveEncodedData(dataSerializable, Factory);

    /// <summary>Builds the group, so that an author can change it.</summary>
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

    /// <summary>Updates the record from the current state of the group.</summary>
    public IDataSerializable? Serialize()
    {
        if (Factory?.GetInstance() is not (ColliderGroupData or EnemyGroupData or BuildGroupData)) return null;
        var group = Get<ILevelGroup>()!;
        group.CollectChildren();
        return dataSerializable = group.Serialize();
    }
}
