namespace Game.Data;

public sealed partial class ResourcePool
{
    /// <summary>All copies of one template. Each keeps its slot for life; a slot whose copy somebody destroyed is filled again.</summary>
    internal sealed class TargetClass(Transform prefabParent, bool isUIPool)
    {
        private SceneObject? prefab;
        /// <summary>Where the next search begins: behind the copy that was lent last.</summary>
        private int curI;

        /// <summary>Where the copies rest, named by the template's path.</summary>
        public readonly Transform prefabParent = prefabParent;
        public readonly List<SceneObject> spawnObjs = [];

        public SceneObject? Template => prefab ??= Content.Template("Prefab/" + prefabParent.Object.Name);

        public Transform? TakeFree()
        {
            for (var step = 0; step < spawnObjs.Count; step++)
            {
                var slot = (curI + step) % spawnObjs.Count;
                var instance = spawnObjs[slot];
                if (instance.Exists() && instance.ActiveInTree) continue;
                if (!instance.Exists())
                {
                    if (CopyFor(slot) is not { } copy) return null;
                    spawnObjs[slot] = instance = copy;
                }
                curI = slot + 1;
                return instance.Transform;
            }
            curI = 0;
            return Make();
        }

        /// <summary>One more copy, hidden.</summary>
        public Transform? Make()
        {
            if (CopyFor(spawnObjs.Count) is not { } copy) return null;
            spawnObjs.Add(copy);
            return copy.Transform;
        }

        private SceneObject? CopyFor(int slot)
        {
            // One that is being made may call for others.
            var isPart = IsMaking;
            IsMaking = true;
            var copy = Template?.Copy();
            IsMaking = isPart;
            if (copy == null) return null;
            var sign = copy.Add<PoolSign>();
            sign.spawnParentTF = prefabParent;
            sign.localScale = copy.Transform.LocalScale;
            copy.Name += Texts.Of(slot);
            copy.Transform.SetParent(prefabParent, !isUIPool);
            copy.Hide();
            return copy;
        }
    }
}
