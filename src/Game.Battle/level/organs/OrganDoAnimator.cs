namespace Game.Battle;

/// <summary>A door that opens.</summary>
public sealed class OrganDoAnimator : Component, IOrganCtl, IStorage<PrefabInfoData>
{
    public void Deserialize(PrefabInfoData data) => PrefabInfoTransition.PrefabData2Info(Transform, data);
    public PrefabInfoData Serialize() => PrefabInfoTransition.ToData(Transform);

    public void Solve() => GetInChildren<Animator>()?.Play("Open");
}
