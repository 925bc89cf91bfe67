namespace Game.Battle;

/// <summary>Changes all effects below an object together.</summary>
internal static class EffectScale
{
    /// <summary>Makes their particles larger and as much faster; with <paramref name="trails"/> they fall harder and trail wider too.</summary>
    public static void Scale(SceneObject root, float factor, bool trails = false)
    {
        if (factor == 1) return;
        foreach (var effect in root.GetAllInChildren<Effect>(true))
        {
            effect.startSpeed = effect.startSpeed.Times(factor);
            effect.startSize = effect.startSize.Times(factor);
            if (trails) effect.gravity = effect.gravity.Times(factor);
        }
        if (!trails) return;
        foreach (var trail in root.GetAllInChildren<TrailRenderer>(true))
        {
            trail.startWidth *= factor;
            trail.endWidth *= factor;
        }
    }
}
