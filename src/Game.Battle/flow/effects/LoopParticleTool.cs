using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>Plays copies of one effect at set times, and reuses those that have ended.</summary>
public sealed class LoopParticleTool : Component
{
    public sealed class LoopParticleInfo
    {
        public string particleName = "";
        public Vector3 loclPos;
        public Vector3 localRot;
        public Vector3 localScal = Vector3.One;
        /// <summary>Seconds after the start.</summary>
        public float createTime = 1;
        public float particleScale = 1;
        public QualityLevel level;

        /// <summary>Reads the values of an effect that was placed in the scene.</summary>
        internal static LoopParticleInfo Of(Transform source) => new()
        {
            loclPos = source.LocalPosition,
            localRot = source.LocalAngles,
            localScal = source.LocalScale,
            createTime = source.Object.Get<Effect>() is { startDelay: { mode: ParticleValueMode.Constant } delay } ? delay.Evaluate(0, 0) : 1,
        };
    }

    public SceneObject spawnPrefab;
    public LoopParticleInfo[] loopInfo = [];
    /// <summary>Parent of the effects that an author has placed in the scene.</summary>
    public Transform? loopParent;

    private readonly List<(SceneObject Instance, float Scale)> parDic = [];

    protected override void OnEnabled() => StartRoutine(LoopCreate());

    /// <summary>Authoring: takes the values from the effects placed below <see cref="loopParent"/>.</summary>
    public void GetLoopIn00fo() => loopInfo = Array.ConvertAll(loopParent!.Children, LoopParticleInfo.Of);

    public IEnumerator LoopCreate()
    {
        var lastTime = 0f;
        foreach (var info in loopInfo.OrderBy(static info => info.createTime))
        {
            yield return Wait.Seconds(info.createTime - lastTime);
            lastTime = info.createTime;
            GetPrefab(info).Show();
        }
    }

    public SceneObject GetPrefab(LoopParticleInfo info)
    {
        var index = parDic.FindIndex(static entry => !entry.Instance.ActiveSelf);
        var (instance, scale) = index < 0 ? (spawnPrefab.Copy(Transform), 1) : parDic[index];
        if (index < 0) parDic.Add((instance, info.particleScale));
        else parDic[index] = (instance, info.particleScale);
        instance.Transform.LocalPosition = info.loclPos;
        instance.Transform.LocalAngles = info.localRot;
        instance.Transform.LocalScale = info.localScal;
        ParticleScaling.ScaleParticleSystems(info.particleScale / scale, instance.Transform);
        ParticleScaling.ScaleTrailRenderers(info.particleScale / scale, instance.Transform);
        return instance;
    }
}
