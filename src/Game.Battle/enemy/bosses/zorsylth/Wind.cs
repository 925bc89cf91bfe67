namespace Game.Battle;

/// <summary>The tail of the serpent: whoever it sweeps over is wrapped up.</summary>
public sealed class Wind : Component
{
    private ZorSylth? zorSylth;
    private bool isAttackOnce;

    protected override void OnEnabled()
    {
        zorSylth ??= GetInParents<ZorSylth>(true);
        isAttackOnce = false;
        if (zorSylth == null) return;
        zorSylth.IsWind = false;
        GameControl.Instance?.curPlayer?.SetDodge(false, zorSylth, 0);
    }

    protected override void OnDisabled()
    {
        if (!isAttackOnce && zorSylth != null) GameControl.Instance?.curPlayer?.SetDodgeSuccess(true, zorSylth);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isAttackOnce || zorSylth == null || other.Layer != ConstData.PlayerLayer || other.GetInParents<Player>() is not { IsUser: true } hero) return;
        isAttackOnce = true;
        if (hero.GetCanBeInterrupt())
        {
            SlowMotion.BeginStruggle(this);
            hero.SetTailWind(zorSylth);
            zorSylth.IsWind = true;
        }
        hero.SetDodgeSuccess(false, zorSylth);
        Object.Hide();
    }
}
