namespace Game.Battle;

public sealed class OrganSetActiveData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public bool isShow;
    public DoRotateData? doRotate;
    public DoMoveData? doMove;
    public RepeatAnimatorData? repeat;
    public OrganDamageData? damage;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("isShow", ref isShow);
        data.Serialize("doRotate", ref doRotate);
        data.Serialize("doMove", ref doMove);
        data.Serialize("repeat", ref repeat);
        data.Serialize("damage", ref damage);
    }
}

/// <summary>An object that is shown or hidden when its mechanism is triggered.</summary>
public sealed class OrganSetActive : Component, IOrganCtl, IStorage<OrganSetActiveData>
{
    /// <summary>Whether the object is visible before the mechanism is triggered.</summary>
    public bool isShow;

    /// <summary>The object is hidden until all its values are set, because its parts use them as soon as they are shown.</summary>
    public void Deserialize(OrganSetActiveData data)
    {
        Object.Hide();
        PrefabInfoTransition.PrefabData2Info(Transform, data.prefabInfo);
        isShow = data.isShow;
        if (data.doRotate != null) Get<DoRotate>()?.Deserialize(data.doRotate);
        if (data.doMove != null) Get<DoMove>()?.Deserialize(data.doMove);
        if (data.repeat != null) Get<RepeatAnimator>()?.Deserialize(data.repeat);
        if (data.damage != null) Object.GetInChildren<OrganDamage>(true)?.Deserialize(data.damage);
        Object.SetActive(isShow);
    }

    public OrganSetActiveData Serialize() => new()
    {
        prefabInfo = PrefabInfoTransition.ToData(Transform),
        isShow = isShow,
        doRotate = Get<DoRotate>()?.Serialize(),
        doMove = Get<DoMove>()?.Serialize(),
        repeat = Get<RepeatAnimator>()?.Serialize(),
        damage = Object.GetInChildren<OrganDamage>(true)?.Serialize(),
    };

    public void Solve() => Object.SetActive(!isShow);
}
