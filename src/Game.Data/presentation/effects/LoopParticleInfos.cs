using System.Numerics;

namespace Game.Data;

/// <summary>An effect and its position, for the two components that spawn effects.</summary>
public sealed class LoopParticleInfos
{
    /// <summary>Its template in the battle's pool.</summary>
    public string particleName = "";
    public Vector3 loclPos;
    public Quaternion localRot = Quaternion.Identity;
    public Vector3 localScal = Vector3.One;
    public Transform? parTrans;
    /// <summary>Seconds after the component was shown.</summary>
    public float createTime = 1;
    public float particleScale = 1;
    public int createNum;
    /// <summary>The lowest quality level at which the effect is shown.</summary>
    public QualityLevel level;

    internal static LoopParticleInfos Of(Transform source) => new()
    {
        loclPos = source.LocalPosition,
        localRot = source.LocalRotation,
        localScal = source.LocalScale,
        createTime = source.Object.Get<Effect>()?.startDelay.constant ?? 1,
    };

    internal void Place(Transform instance)
    {
        instance.LocalPosition = loclPos;
        instance.LocalRotation = localRot;
        instance.LocalScale = localScal;
    }
}
