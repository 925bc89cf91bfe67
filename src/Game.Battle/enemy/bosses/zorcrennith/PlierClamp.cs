namespace Game.Battle;

/// <summary>One edge of the shears: whoever it touches is between them.</summary>
public sealed class PlierClamp : Component
{
    /// <summary>The other edge, which has nothing to do then.</summary>
    public PlierClamp? otherPlierClamp;

    private Zorcrennith? zorcrennith;
    private bool isAttackOnce;

    protected override void OnEnabled()
    {
        zorcrennith ??= GetInParents<Zorcrennith>(true);
        // It may come a moment after the other one has caught him.
        isAttackOnce = zorcrennith is { IsClamp: true };
        if (zorcrennith == null || isAttackOnce) return;
        GameControl.Instance?.curPlayer?.SetDodge(false, zorcrennith, 0);
    }

    protected override void OnDisabled()
    {
        if (!isAttackOnce && zorcrennith is { IsClamp: false }) GameControl.Instance?.curPlayer?.SetDodgeSuccess(true, zorcrennith);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isAttackOnce || zorcrennith == null || other.Layer != ConstData.PlayerLayer || GameControl.Instance?.curPlayer is not { } hero) return;
        isAttackOnce = true;
        if (hero.GetCanBeInterrupt() && !hero.GetIsBossPlayer())
        {
            SlowMotion.BeginStruggle(this);
            hero.SetPlierClamp(zorcrennith, Transform);
            zorcrennith.IsClamp = true;
            otherPlierClamp?.Object.Hide();
        }
        hero.SetDodgeSuccess(false, zorcrennith);
        Object.Hide();
    }
}
