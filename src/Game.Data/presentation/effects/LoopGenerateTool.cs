using System.Collections;

namespace Game.Data;

/// <summary>
/// Plays copies of one effect at several positions and times after the component was shown. Copies that have ended and hidden themselves are used
/// again.
/// </summary>
public sealed class LoopGenerateTool : Component
{
    /// <summary>The effect's template; it hides itself when it is over.</summary>
    public SceneObject? particle;
    public LoopParticleInfos[] loopInfo = [];
    /// <summary>Its children are placed effects that <see cref="GetLoopIn00fo"/> turns into entries.</summary>
    public Transform? loopParent;

    private readonly List<LoopParticleInfos> loopInfoList = [];
    private readonly List<SceneObject> copies = [];
    /// <summary>The particles and trails of the template, and those of the current copy.</summary>
    private readonly List<Renderer> systemPres = [];
    private readonly List<Renderer> systems = [];

    protected override void OnEnabled()
    {
        systemPres.Clear();
        particle?.GetAllInChildren(systemPres, true);
        StartRoutine(nameof(LoopCreate));
    }

    protected override void OnDisabled() => StopRoutine(nameof(LoopCreate));

    public IEnumerator LoopCreate()
    {
        loopInfoList.Clear();
        loopInfoList.AddRange(loopInfo);
        loopInfoList.Sort(static (first, second) => first.createTime.CompareTo(second.createTime));
        var elapsed = 0f;
        for (var i = 0; i < loopInfoList.Count; i++)
        {
            yield return Wait.Seconds(loopInfoList[i].createTime - elapsed);
            elapsed = loopInfoList[i].createTime;
            Create(loopInfoList[i])?.Show();
        }
    }

    public void GetLoopIn00fo() => loopInfo = Array.ConvertAll(loopParent?.Children ?? [], LoopParticleInfos.Of);

    /// <summary>Returns a copy at its position, still hidden.</summary>
    private SceneObject? Create(LoopParticleInfos info)
    {
        var instance = copies.Find(static copy => copy is { ActiveSelf: false } && copy.Exists()) ?? NewCopy();
        if (instance == null) return null;
        info.Place(instance.Transform);
        systems.Clear();
        instance.GetAllInChildren(systems, true);
        var count = Math.Min(systems.Count, systemPres.Count);
        for (var i = 0; i < count; i++) ParticleScaling.Scale(systems[i], systemPres[i], info.particleScale);
        return instance;
    }

    private SceneObject? NewCopy()
    {
        if (particle?.Copy(Transform) is not { } copy) return null;
        copy.Hide();
        copies.Add(copy);
        return copy;
    }
}
