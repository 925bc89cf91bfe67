using System.Numerics;

namespace Game;

public sealed class MovePathPropData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public TransformData[] pathPoints = [];
    public float duation;
    public float delay;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("pathPoints", ref pathPoints);
        data.Serialize("duation", ref duation);
        data.Serialize("delay", ref delay);
    }
}

/// <summary>Something that passes by when a wave begins.</summary>
public sealed class MovePathProp : Component
{
    private Vector3[] realPoints = [];
    private Transform? prefabTF;
    private float duation;
    private float delay;
    private float moveTm = float.PositiveInfinity;

    public void Deserialize(MovePathPropData data)
    {
        (duation, delay) = (data.duation, data.delay);
        prefabTF = data.prefabInfo == null ? null : SpawnManager.GetBuildObjectInEdit(data.prefabInfo.buildName, Transform)?.Transform;
        if (prefabTF != null) data.prefabInfo!.transformData?.PlaceInWorld((Transform)prefabTF);
        realPoints = MyBezier.GetBezier(MyBezier.PutPoints(Transform, data.pathPoints));
    }

    public void StartWave() => moveTm = Time.Now + delay;

    protected override void Update()
    {
        if (Time.Now < moveTm) return;
        moveTm = float.PositiveInfinity;
        SetPathMove();
    }

    public void SetPathMove()
    {
        if (prefabTF == null) return;
        prefabTF.Position = realPoints[0];
        Tween.Path(prefabTF, realPoints, duation).Eased(Ease.Linear);
    }
}
