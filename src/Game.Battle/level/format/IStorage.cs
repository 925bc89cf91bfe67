namespace Game.Battle;

/// <summary>A part of a level in the scene, which can be created from a record and written back to one.</summary>
public interface IStorage
{
    IDataSerializable? Serialize();
    void Deserialize(IDataSerializable data);
}

/// <summary>The typed version: a class only has to implement these two methods.</summary>
public interface IStorage<TRecord> : IStorage where TRecord : class, IDataSerializable
{
    new TRecord Serialize();
    void Deserialize(TRecord data);

    IDataSerializable? IStorage.Serialize() => Serialize();
    void IStorage.Deserialize(IDataSerializable data) => Deserialize((TRecord)data);
}

/// <summary>
/// One of the groups that a level consists of. <see cref="CollectChildren"/> picks up what an author placed below it, before the export.
/// </summary>
public interface ILevelGroup : IStorage
{
    void CollectChildren();
}
