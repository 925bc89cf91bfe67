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
            if (DataManager.Instance.fightPool.JustSpawn(nameStr, Vector3.Zero, Quaternion.Identity, Vector3.One, Transform, true) is not { } copy) return;
            (copy.LocalPosition, copy.LocalAngles, copy.LocalScale) = (config.localPos, config.localEulerAngles, Vector3.One);
            if (i == 0) continue;
            ScaleParticleSystems(copy, config.scale);
            DelayParticleSystems(copy, config.delayTm);
        }
    }

    /// <summary>Makes the particles below it faster and larger.</summary>
    public void ScaleParticleSystems(Transform parent, float scaleFactor)
    {
        foreach (var effect in parent.Object.GetAllInChildren<Effect>(true))
        {
            effect.startSpeed = effect.startSpeed.Times(scaleFactor);
            effect.startSize = effect.startSize.Times(scaleFactor);
        }
    }

    /// <summary>Lets them come later, but for those of the first effect, which carries the others.</summary>
    public void DelayParticleSystems(Transform parent, float delay)
    {
        foreach (var effect in parent.Object.GetAllInChildren<Effect>(true).Skip(1)) effect.startDelay = effect.startDelay.Plus(delay);
    }
}
