using System.Numerics;

namespace Game.Battle;

/// <summary>Adds effects that are only shown from a certain quality level on.</summary>
public sealed class ParticleQualityTool : Component
{
    public LoopParticleTool.LoopParticleInfo[] parInfos = [];
    /// <summary>Placed effects that <see cref="GetParObjectsInfo"/> turns into entries.</summary>
    public SceneObject[] parObjs = [];

    private readonly List<Transform> spawnedEffects = [];

    protected override void OnEnabled() => CreateParticle();

    /// <summary>Returns the effects to the pool, or they would pile up each time this is shown.</summary>
    protected override void OnDisabled()
    {
        foreach (var effect in spawnedEffects)
        {
            if (effect.Exists() && effect.IsBelow(Transform)) effect.Object.Hide();
        }
        spawnedEffects.Clear();
    }

    public void CreateParticle()
    {
        foreach (var info in parInfos)
        {
            if (DeviceQualitySettings.level < info.level) continue;
            if (DataManager.Instance.fightPool.Spawn(info.particleName, Vector3.Zero, Transform) is not { } effect) continue;
            effect.LocalPosition = info.loclPos;
            effect.LocalAngles = info.localRot;
            effect.LocalScale = info.localScal;
            spawnedEffects.Add(effect);
        }
    }

    public void GetParObjectsInfo()
    {
        parInfos = Array.ConvertAll(parObjs, static obj =>
        {
            var info = LoopParticleTool.LoopParticleInfo.Of(obj.Transform);
            info.particleName = obj.Name;
            return info;
        });
        parObjs = [];
    }
}
