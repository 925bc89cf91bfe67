namespace Game.Battle;

/// <summary>Replaces the effect that rushes past falling fighters in one place: under water it isn't clouds.</summary>
public sealed class FallEffectOverride : Component
{
    public Effect rush;
    public string place = "";
    public string effect = "";

    private string usualEffect = "";

    protected override void OnCreated() => usualEffect = rush.effect;

    protected override void OnEnabled() => rush.effect = World.All<LevelScenery>().Any(scenery => scenery.Place == place) ? effect : usualEffect;
}
