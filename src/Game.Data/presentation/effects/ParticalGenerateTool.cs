namespace Game.Data;

/// <summary>Spawns its effects when it is shown for the first time, and uses the same ones again later.</summary>
public sealed class ParticalGenerateTool : Component
{
    public LoopParticleInfos[] parInfos = [];
    /// <summary>A single effect and its slot, for an event of an animation.</summary>
    public LoopParticleInfos parIns = new();
    public int s;
    /// <summary>Placed effects that <see cref="GetParObjectsInfo"/> turns into entries.</summary>
    public SceneObject[] parObjs = [];

    /// <summary>
    /// The effect that was spawned for each entry, and its parent. While it is hidden, the pool may give it to others, which changes its
    /// parent.
    /// </summary>
    private readonly List<(SceneObject? Instance, Transform? Home)> obj_creats = [];

    protected override void OnEnabled() => CreateParticle();

    public void CreateParticle()
    {
        for (var i = 0; i < parInfos.Length; i++) CreateParticle(parInfos[i], i);
    }

    public void CreateSingle() => CreateParticle(parIns, s);

    public SceneObject? CreateParticle(LoopParticleInfos info, int i)
    {
        if (!DeviceQualitySettings.MatchTargetLvel(info.level)) return null;
        while (obj_creats.Count <= i) obj_creats.Add(default);
        var (existing, parent) = obj_creats[i];
        if (existing.Exists() && existing.Transform.Parent == parent) return existing;
        var spawned = DataManager.Instance.fightPool.Spawn(
            info.particleName, info.loclPos, info.localRot, Transform, isAutoShow: false, isAdd: false);
        if (spawned == null) return null;
        spawned.SetParent(info.parTrans);
        info.Place((Transform)spawned);
        // Show it only at its final position, because effects look for the ground below them when they start.
        spawned.Object.Show();
        obj_creats[i] = (spawned.Object, info.parTrans);
        return spawned.Object;
    }

    public void GetParObjectsInfo()
    {
        parInfos = Array.ConvertAll(parObjs, obj =>
        {
            var info = LoopParticleInfos.Of(obj.Transform);
            info.particleName = obj.Name;
            info.parTrans = obj.Transform.Parent;
            return info;
        });
        parObjs = [];
    }
}
