namespace Game.Data;

public sealed partial class ResourcePool
{
    /// <summary>All copies of one template. Each copy keeps its slot. If a copy was destroyed, its slot gets a new one.</summary>
    internal sealed class TargetClass(Transform prefabParent, bool isUIPool)
    {
        private SceneObject? prefab;
        /// <summary>The slot where the next search begins: the one after the copy that was taken last.</summary>
        private int curI;

        /// <summary>The parent of copies that aren't in use, named after the template's path.</summary>
        public readonly Transform prefabParent = prefabParent;
        public readonly List<SceneObject> spawnObjs = [];

        public SceneObject? Template => prefab ??= Content.Template("Prefab/" + prefabParent.Object.Name);

        public Transform? TakeFreeCopy()
        {
            for (var step = 0; step < spawnObjs.Count; step++)
            {
                var slot = (curI + step) % spawnObjs.Count;
                var instance = spawnObjs[slot];
                if (instance.Exists() && instance.ActiveInTree) continue;
                if (!instance.Exists())
                {
                    if (CreateCopy(slot) is not { } copy) return null;
                    spawnObjs[slot] = copy;
                    instance = copy;
                }
                curI = slot + 1;
                return instance.Transform;
            }
            curI = 0;
            return Make();
        }

        /// <summary>Makes one more copy, hidden.</summary>
        public Transform? Make()
        {
            if (CreateCopy(spawnObjs.Count) is not { } copy) return null;
            spawnObjs.Add(copy);
            return copy.Transform;
        }

        private SceneObject? CreateCopy(int slot)
        {
            // Making a copy may spawn others, so the previous value has to be restored.
            var wasMaking = IsMaking;
            IsMaking = true;
            var copy = Template?.Copy();
            IsMaking = wasMaking;
            if (copy == null) return null;
            var poolSign = copy.Add<PoolSign>();
            poolSign.spawnParentTF = prefabParent;
            poolSign.localScale = copy.Transform.LocalScale;
            copy.Name += Texts.Of(slot);
            copy.Transform.SetParent(prefabParent, !isUIPool);
            copy.Hide();
            return copy;
        }
    }
}
