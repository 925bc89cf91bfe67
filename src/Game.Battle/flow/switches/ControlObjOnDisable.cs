namespace Game.Battle;

/// <summary>Shows and hides objects when this one is hidden.</summary>
public sealed class ControlObjOnDisable : Component
{
    public ControlObjInBody.EffectCtl[] effectCtls = [];

    protected override void OnDisabled()
    {
        foreach (var part in effectCtls) part.effect.SetActive(part.show);
    }
}
