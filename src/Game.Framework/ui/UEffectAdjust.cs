using System.Collections;
using System.Numerics;

namespace Game.Framework;

/// <summary>Tells the material of an effect where it is and how large, for shaders that work in the space of the world.</summary>
public sealed class UEffectAdjust : Component
{
    /// <summary>Off, the object gets a material of its own, and others keep their values.</summary>
    public bool isShareMat = true;

    private Material? mats;
    private Transform mTransRoot = null!;

    protected override void OnStarted()
    {
        if (Get<Renderer>() is not { } renderer) return;
        mTransRoot = Transform.Root;
        mats = isShareMat ? renderer.material : renderer.OwnMaterial;
        Begin();
    }

    protected override void OnEnabled() => Begin();

    private void Begin()
    {
        if (mats != null) StartRoutine(Tell(mats));
    }

    /// <summary>At the end of each frame, when everything stands where it will be drawn.</summary>
    private IEnumerator Tell(Material material)
    {
        while (true)
        {
            material.SetVector("_Position", new Vector4(Transform.Position, 0));
            material.SetVector("_Scale", new Vector4(mTransRoot.WorldScale, 0));
            yield return Wait.FrameEnd;
        }
    }
}
