namespace Game.Battle;

/// <summary>
/// Ties an object to the attack that showed or hid it. If the attack is interrupted, that change is undone,
/// unless it has already ended by itself.
/// </summary>
public sealed class SkillControl : Component, ISkillCtl
{
    private NormalSkill? skill;
    private bool open;

    /// <summary>Ties an object to an attack. Call it before the object is shown or hidden.</summary>
    public static void Tie(SceneObject part, NormalSkill? skill, bool open)
    {
        if (skill != null) (part.Get<ISkillCtl>() ?? part.Add<SkillControl>()).Init(skill, open);
    }

    public void Init(NormalSkill? skill, bool open)
    {
        if (this.skill != null && this.open != open)
        {
            Untie();
            return;
        }
        this.skill = skill;
        this.open = open;
    }

    public void Interrupt() => Object.SetActive(!open);

    protected override void OnEnabled() => OnShownChanged(isShown: true);
    protected override void OnDisabled() => OnShownChanged(isShown: false);

    private void OnShownChanged(bool isShown)
    {
        if (skill == null) return;
        if (open == isShown) skill.Register(this);
        else Untie();
    }

    private void Untie()
    {
        skill?.Unregister(this);
        skill = null;
    }
}
