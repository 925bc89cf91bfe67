namespace Game.Battle;

/// <summary>The part with which a boss grabs the hero. It can catch him once each time it is shown; if it doesn't, he has dodged.</summary>
public abstract class GrabTrigger<T> : Component where T : Boss
{
    private T? boss;
    private bool isAttackOnce;

    protected abstract bool HasCaught(T boss);

    protected abstract void Catch(T boss, Player hero);

    protected virtual bool CanCatch(Player hero) => hero.GetCanBeInterrupt() && !hero.GetIsBossPlayer();

    /// <summary>The boss may have caught the hero just before, with another part.</summary>
    protected override void OnEnabled()
    {
        boss ??= GetInParents<T>(true);
        isAttackOnce = boss == null || HasCaught(boss);
        if (!isAttackOnce) GameControl.Instance?.curPlayer?.SetDodge(false, boss!, 0);
    }

    protected override void OnDisabled()
    {
        if (!isAttackOnce && !HasCaught(boss!)) GameControl.Instance?.curPlayer?.SetDodgeSuccess(true, boss!);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isAttackOnce || boss == null || other.Layer != ConstData.PlayerLayer) return;
        // Touching a companion must not catch his hero.
        if (other.GetInParents<Player>() is not { IsUser: true } hero) return;
        isAttackOnce = true;
        if (CanCatch(hero)) Catch(boss, hero);
        hero.SetDodgeSuccess(false, boss);
        Object.Hide();
    }
}
