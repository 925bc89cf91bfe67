namespace Game.Battle;

/// <summary>Keeps a record as text, so that a scene can hold it.</summary>
public abstract class EncodedData : Component
{
    public string encodedData = "";

    public void SaveEncodedData(IDataSerializable? data, IDataSerializableFactory? factory)
        => encodedData = data == null ? "" : StringUtil.EncodeTo64(DataSerializer.Serialize(data, factory));

    public IDataSerializable? LoadEncodedData(IDataSerializableFactory factory)
        => encodedData == "" ? null : DataSerializer.Deserialize(StringUtil.DecodeFrom64ToByteArray(encodedData)!, factory);
}
