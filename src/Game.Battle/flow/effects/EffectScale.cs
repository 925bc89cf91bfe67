namespace Game;

/// <summary>Changes all effects below an object together.</summary>
internal static class EffectScale
{
    /// <summary>Makes their particles larger and as much faster; with <paramref name="falls"/> they fall as much harder too.</summary>
    public static void Scale(SceneObject root, float factor, bool falls = false)
    {
        if (factor == 1) return;
        foreach (var effect in root.GetAllInChildren<Effect>(true))
        {
            effect.startSpeed = effect.startSpeed.Times(factor);
            effect.startSize = effect.startSize.Times(factor);
            if (falls) effect.gravity = effect.gravity.Times(factor);
        }
    }
}
