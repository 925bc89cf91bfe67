namespace Game.Battle;

/// <summary>A part of a level that stands in the scene and is told by a record: set up from one, or written into a new one.</summary>
public interface IStorage
{
    IDataSerializable? Serialize();
    void Deserialize(IDataSerializable data);
}

/// <summary>A part whose kind of record is known: its class writes only these two methods.</summary>
public interface IStorage<TRecord> : IStorage where TRecord : class, IDataSerializable
{
    new TRecord Serialize();
    void Deserialize(TRecord data);

    IDataSerializable? IStorage.Serialize() => Serialize();
    void IStorage.Deserialize(IDataSerializable data) => Deserialize((TRecord)data);
}

/// <summary>One of the groups that a level consists of. What an author has put below it is collected before it is told.</summary>
public interface ILevelGroup : IStorage
{
    void CollectChildren();
}
