using System.Collections;

namespace Game;

/// <summary>Plays copies of one effect at several places and times after it was shown. Copies that hid themselves play again.</summary>
public sealed class LoopGenerateTool : Component
{
    /// <summary>The effect's template; it hides itself when it is over.</summary>
    public SceneObject? particle;
    public LoopParticleInfos[] loopInfo = [];
    /// <summary>Its children are placed effects that <see cref="GetLoopIn00fo"/> turns into entries.</summary>
    public Transform? loopParent;

    /// <summary>All copies, with the entry that each one played last.</summary>
    private readonly OrderedDictionary<SceneObject, LoopParticleInfos> parDic = [];

    protected override void OnEnabled() => StartRoutine(nameof(LoopCreate));
    protected override void OnDisabled() => StopRoutine(nameof(LoopCreate));

    public IEnumerator LoopCreate()
    {
        var now = 0f;
        foreach (var info in loopInfo.OrderBy(info => info.createTime))
        {
            yield return Wait.Seconds(info.createTime - now);
            now = info.createTime;
            Create(info)?.Show();
        }
    }

    public void GetLoopIn00fo() => loopInfo = Array.ConvertAll(loopParent?.Children ?? [], LoopParticleInfos.Of);

    private SceneObject? Create(LoopParticleInfos info)
    {
        var copy = parDic.Keys.FirstOrDefault(copy => copy is { ActiveSelf: false } && copy.Exists());
        var scale = info.particleScale;
        if (copy != null) scale /= parDic[copy].particleScale;
        else copy = particle?.Copy(Transform);
        if (copy == null) return null;
        parDic[copy] = info;
        info.Place(copy.Transform);
        ParticleScaling.ScaleParticleSystems(scale, copy.Transform);
        ParticleScaling.ScaleTrailRenderers(scale, copy.Transform);
        return copy;
    }
}
