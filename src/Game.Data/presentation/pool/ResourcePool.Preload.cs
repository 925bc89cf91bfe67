using System.Collections;
using System.Numerics;

namespace Game.Data;

public sealed partial class ResourcePool
{
    private const int CopiesPerFrame = 25;

    /// <summary>
    /// Preloads in the background what fighters spawn in a fight (effects, shots, helpers and sounds), and makes one copy of each, so that its
    /// first use doesn't hold up a frame. It looks for names in <paramref name="referencedNames"/>, in the templates of the pool, in those that are
    /// <paramref name="upcomingTemplates"/>, and in the templates found that way.
    /// </summary>
    public IEnumerator PreloadTemplates(IEnumerable<string> upcomingTemplates, IEnumerable<string> referencedNames)
    {
        var pendingNames = upcomingTemplates.ToList();
        var visitedNames = pendingNames.Concat(targetDic.Keys).ToHashSet();
        var namesToCopy = new List<string>();
        var sounds = new HashSet<SoundClip>();
        foreach (var name in referencedNames) Collect(name);
        foreach (var group in targetDic.Values) group.Template?.ForEachAuthoredValue(Collect);
        while (pendingNames.Count > 0)
        {
            var files = pendingNames.ConvertAll(Read);
            pendingNames.Clear();
            foreach (var file in files)
            {
                while (file is { IsDone: false }) yield return null;
                file?.Result?.ForEachAuthoredValue(Collect);
            }
        }
        foreach (var batch in namesToCopy.Chunk(CopiesPerFrame))
        {
            foreach (var name in batch) Spawn(name, Vector3.Zero, Quaternion.Identity, parentTF: null, isAutoShow: false, isAdd: true);
            yield return null;
        }
        // The sounds are still being read while the fight begins; nothing waits for them.
        foreach (var sound in sounds) sound.ReadAhead();

        void Collect(object value)
        {
            if (value is SoundClip sound) sounds.Add(sound);
            if (value is not string name || !prefabPaths.ContainsKey(name) || !CanLoadLevelPrefab(name)) return;
            if (!visitedNames.Add(name)) return;
            pendingNames.Add(name);
            namesToCopy.Add(name);
        }
    }
}
