namespace Game.Battle;

/// <summary>Marks a piece of scenery that needs no baked light: an effect, a thing that moves.</summary>
public sealed class NotBuild : Component, IStorage<PrefabInfoData>
{
    public void Deserialize(PrefabInfoData data) => PrefabInfoTransition.PrefabData2Info(Transform, data);
    public PrefabInfoData Serialize() => PrefabInfoTransition.ToData(Transform);
}
