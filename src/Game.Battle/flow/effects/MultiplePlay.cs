using System.Numerics;

namespace Game.Battle;

/// <summary>Builds one wide effect out of several copies of another.</summary>
public sealed class MultiplePlay : Component
{
    public sealed class PlayConfig
    {
        public Vector3 localPos;
        public Vector3 localEulerAngles;
        public float scale = 1;
        public float delayTm;
    }

    public string nameStr = "";
    public PlayConfig[] configs = [];

    protected override void OnCreated()
    {
        for (var i = 0; i < configs.Length; i++)
        {
            var config = configs[i];
            var copy = DataManager.Instance.fightPool.JustSpawn(nameStr, Vector3.Zero, Quaternion.Identity, Vector3.One, Transform, isAutoShow: true);
            if (copy == null) return;
            copy.LocalPosition = config.localPos;
            copy.LocalAngles = config.localEulerAngles;
            copy.LocalScale = Vector3.One;
            if (i == 0) continue;
            ScaleParticleSystems(copy, config.scale);
            DelayParticleSystems(copy, config.delayTm);
        }
    }

    /// <summary>Scales the speed and size of all particles below an object.</summary>
    public void ScaleParticleSystems(Transform parent, float scaleFactor)
    {
        foreach (var effect in parent.Object.GetAllInChildren<Effect>(true))
        {
            effect.startSpeed = effect.startSpeed.Times(scaleFactor);
            effect.startSize = effect.startSize.Times(scaleFactor);
        }
    }

    /// <summary>Delays all particles below an object, except the first effect, which is the parent of the others.</summary>
    public void DelayParticleSystems(Transform parent, float delay)
    {
        foreach (var effect in parent.Object.GetAllInChildren<Effect>(true).Skip(1)) effect.startDelay = effect.startDelay.Plus(delay);
    }

    /// <summary>Authoring: takes the values from the copies placed below this object.</summary>
    public void Serialization()
    {
        var copies = Transform.Children;
        configs = Array.ConvertAll(copies, copy => new PlayConfig
        {
            localPos = copy.LocalPosition,
            localEulerAngles = copy.LocalAngles,
            scale = GetStartSpeed(copy.Object.Get<Effect>()!) / GetStartSpeed(copies[0].Object.Get<Effect>()!),
            delayTm = GetStartDelay(copy.Child(0).Object.Get<Effect>()!) - GetStartDelay(copies[0].Child(0).Object.Get<Effect>()!),
        });
    }

    /// <summary>The lower end of a range, or the factor of a curve.</summary>
    public float GetStartSpeed(Effect effect) => IsCurve(effect.startSpeed) ? effect.startSpeed.multiplier : effect.startSpeed.Evaluate(0, 0);
    public float GetStartDelay(Effect effect) => IsCurve(effect.startDelay) ? 0 : effect.startDelay.Evaluate(0, 0);

    private static bool IsCurve(ParticleValue value) => value.mode is ParticleValueMode.Curve or ParticleValueMode.TwoCurves;
}
