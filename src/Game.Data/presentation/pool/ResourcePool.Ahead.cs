using System.Collections;
using System.Numerics;

namespace Game.Data;

public sealed partial class ResourcePool
{
    private const int CopiesPerFrame = 25;

    /// <summary>
    /// Preloads in the background what fighters spawn in a fight (effects, shots, helpers and sounds), and makes one copy of each, so that its
    /// first use doesn't hold up a frame. It looks for names in <paramref name="called"/>, in the templates of the pool, in those that are
    /// <paramref name="coming"/>, and in the templates found that way.
    /// </summary>
    public IEnumerator ReadAhead(IEnumerable<string> coming, IEnumerable<string> called)
    {
        var found = coming.ToList();
        var known = found.Concat(targetDic.Keys).ToHashSet();
        var missing = new List<string>();
        var sounds = new HashSet<SoundClip>();
        foreach (var name in called) Look(name);
        foreach (var group in targetDic.Values) group.Template?.ForEachWritten(Look);
        while (found.Count > 0)
        {
            var files = found.ConvertAll(Read);
            found.Clear();
            foreach (var file in files)
            {
                while (file is { IsDone: false }) yield return null;
                file?.Result?.ForEachWritten(Look);
            }
        }
        foreach (var some in missing.Chunk(CopiesPerFrame))
        {
            foreach (var name in some) Spawn(name, Vector3.Zero, Quaternion.Identity, null, false, true);
            yield return null;
        }
        // The sounds are still being read while the fight begins; nothing waits for them.
        foreach (var sound in sounds) sound.ReadAhead();

        void Look(object written)
        {
            if (written is SoundClip sound) sounds.Add(sound);
            if (written is not string name || !prefabPaths.ContainsKey(name) || !CanLoadLevelPrefab(name) || !known.Add(name)) return;
            found.Add(name);
            missing.Add(name);
        }
    }
}
