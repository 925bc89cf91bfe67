namespace Game.Battle;

/// <summary>Shows and hides things when it ends.</summary>
public sealed class ControlObjOnDisable : Component
{
    public ControlObjInBody.EffectCtl[] effectCtls = [];

    protected override void OnDisabled()
    {
        foreach (var part in effectCtls) part.effect.SetActive(part.show);
    }
}
