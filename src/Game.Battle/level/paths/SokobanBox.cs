namespace Game.Battle;

public sealed class SokobanBoxData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public bool isNeedClimb;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("isNeedClimb", ref isNeedClimb);
    }
}

/// <summary>A box that the hero pushes. When it hits another box it stays there, and can be climbed.</summary>
public sealed class SokobanBox : Component, IStorage<SokobanBoxData>
{
    internal const string BoxTag = "Box";

    public bool isNeedClimb;

    private ContactBox? bc;

    public void Deserialize(SokobanBoxData data)
    {
        PrefabInfoTransition.PrefabData2Info(Transform, data.prefabInfo);
        isNeedClimb = data.isNeedClimb;
    }

    public SokobanBoxData Serialize() => new() { prefabInfo = PrefabInfoTransition.ToData(Transform), isNeedClimb = isNeedClimb };

    public float GetHighPointPos() => Transform.Position.Y + 0.5f * Transform.LocalScale.Y;

    protected override void OnCreated()
    {
        bc = Get<ContactBox>();
        Object.Tag = BoxTag;
    }

    protected override void Update()
    {
        if (bc == null || GameControl.Instance?.curPlayer is not { } hero) return;
        var isPushed = !isNeedClimb && hero.SokobanBox == this;
        if (bc.isTrigger != isPushed) bc.isTrigger = isPushed;
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (other.Tag == BoxTag) isNeedClimb = true;
    }
}
