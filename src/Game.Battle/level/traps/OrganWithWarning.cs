using System.Numerics;

namespace Game.Battle;

public sealed class OrganWithWarningData : IDataSerializable
{
    public PrefabInfoData? prefabInfo;
    public OrganDamageData? damage;

    public void Serialize(DataSerializer data)
    {
        data.Serialize("prefabInfo", ref prefabInfo);
        data.Serialize("damage", ref damage);
    }
}

/// <summary>A trap that marks the ground under the hero, then strikes there.</summary>
public sealed class OrganWithWarning : Component, IStorage<OrganWithWarningData>
{
    public SceneObject? animatorObj;
    public float delayShowTm;
    public float lifeTm;
    public string warningName = "";

    private float showTm;
    private float endTm;

    public void Deserialize(OrganWithWarningData data)
    {
        PrefabInfoTransition.PrefabData2Info(Transform, data.prefabInfo);
        if (data.damage != null) Object.GetInChildren<OrganDamage>(true)?.Deserialize(data.damage);
    }

    public OrganWithWarningData Serialize()
        => new() { prefabInfo = PrefabInfoTransition.ToData(Transform), damage = Object.GetInChildren<OrganDamage>(true)?.Serialize() };

    protected override void OnEnabled()
    {
        this.Listen(EventTags.CloseSwitchDoor, Object.Hide);
        showTm = Time.Now + delayShowTm;
        endTm = Time.Now + lifeTm;
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        Transform.Position = RoleBase.GetPoint(hero.Transform.Position);
        // The mark lasts as long as the trap. Most marks wouldn't end by themselves.
        var pool = DataManager.Instance.fightPool;
        var mark = pool.Spawn(warningName, Transform.Position, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: false);
        if (mark == null) return;
        mark.Object.GetOrAdd<AutoHide>().life = lifeTm;
        mark.Object.Show();
    }

    protected override void OnDisabled() => animatorObj?.Hide();

    protected override void Update()
    {
        if (animatorObj == null) return;
        if (Time.Now >= showTm && !animatorObj.ActiveSelf)
        {
            animatorObj.Show();
            Object.GetInChildren<Animator>()?.Play("Move");
        }
        if (Time.Now >= endTm) Object.Hide();
    }
}
