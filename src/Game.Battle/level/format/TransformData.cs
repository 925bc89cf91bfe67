using System.Numerics;

namespace Game.Battle;

/// <summary>Position, rotation in degrees and scale of an object.</summary>
public sealed class TransformData : IDataSerializable
{
    public Vector3 localPosition;
    public Vector3 localRotation;
    public Vector3 localScale;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("localPosition", ref localPosition);
        data.Serialize("localRotation", ref localRotation);
        data.Serialize("localScale", ref localScale);
    }
}

/// <summary>An object made from a template, and its position.</summary>
public sealed class PrefabInfoData : IDataSerializable
{
    public string buildName = "";
    public TransformData? transformData;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("buildName", ref buildName);
        data.Serialize("transformData", ref transformData);
    }
}
