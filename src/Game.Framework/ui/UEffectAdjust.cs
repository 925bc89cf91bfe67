using System.Collections;
using System.Numerics;

namespace Game.Framework;

/// <summary>Passes an effect's position and size to its material, for shaders that work in world space.</summary>
public sealed class UEffectAdjust : Component
{
    /// <summary>If off, the object gets its own copy of the material, and others aren't affected.</summary>
    public bool isShareMat = true;

    private Material? mats;
    private Transform mTransRoot = null!;

    protected override void OnStarted()
    {
        if (Get<Renderer>() is not { } renderer) return;
        mTransRoot = Transform.Root;
        mats = isShareMat ? renderer.material : renderer.OwnMaterial;
        StartMaterialUpdates();
    }

    protected override void OnEnabled() => StartMaterialUpdates();

    private void StartMaterialUpdates()
    {
        if (mats != null) StartRoutine(UpdateMaterial(mats));
    }

    /// <summary>Runs at the end of each frame, when all positions are final.</summary>
    private IEnumerator UpdateMaterial(Material material)
    {
        while (true)
        {
            material.SetVector("_Position", new Vector4(Transform.Position, 0));
            material.SetVector("_Scale", new Vector4(mTransRoot.WorldScale, 0));
            yield return Wait.FrameEnd;
        }
    }
}
