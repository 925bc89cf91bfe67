namespace Game.Battle;

/// <summary>Shows and hides parts of a fighter's body during an attack.</summary>
public sealed class ControlObjInBody : Component
{
    public sealed class EffectCtl
    {
        public SceneObject effect;
        public bool show;
    }

    public EffectCtl[] effectCtls = [];

    protected override void OnEnabled()
    {
        var skill = GetInParents<NormalSkill>(true);
        foreach (var part in effectCtls)
        {
            if (part.effect.ActiveSelf == part.show) continue;
            SkillControl.Tie(part.effect, skill, part.show);
            part.effect.SetActive(part.show);
        }
    }
}
