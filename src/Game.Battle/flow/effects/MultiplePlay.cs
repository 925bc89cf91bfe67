using System.Numerics;

namespace Game;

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
            EffectScale.Scale(copy.Object, config.scale);
            foreach (var effect in copy.Object.GetAllInChildren<Effect>(true)) effect.startDelay = effect.startDelay.Plus(config.delayTm);
        }
    }
}
