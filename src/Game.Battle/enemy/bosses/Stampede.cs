namespace Game.Battle;

/// <summary>The feet of the winged giant: whoever they touch is caught.</summary>
public sealed class Stampede : Component
{
    /// <summary>Whoever has passed so much knows what to do.</summary>
    private const int KnowsGrabs = 2;
    private const float Unlimited = -1;

    private ZorKelb? zorKelb;
    private bool isAttackOnce;

    protected override void OnEnabled()
    {
        zorKelb ??= GetInParents<ZorKelb>(true);
        isAttackOnce = false;
        if (zorKelb == null) return;
        zorKelb.IsStampede = false;
        GameControl.Instance?.curPlayer?.SetDodge(false, zorKelb, 0);
    }

    protected override void OnDisabled()
    {
        if (!isAttackOnce && zorKelb != null) GameControl.Instance?.curPlayer?.SetDodgeSuccess(true, zorKelb);
    }

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (isAttackOnce || zorKelb == null || other.Layer != ConstData.PlayerLayer || GameControl.Instance?.curPlayer is not { } hero) return;
        isAttackOnce = true;
        if (hero.GetCanBeInterrupt() && !hero.GetIsBossPlayer())
        {
            Warn(zorKelb);
            hero.SetBeStampede(zorKelb);
            zorKelb.IsStampede = true;
        }
        hero.SetDodgeSuccess(false, zorKelb);
        Object.Hide();
    }

    /// <summary>The first time the prompt waits for the player; later time slows down for a moment.</summary>
    private void Warn(ZorKelb boss)
    {
        if (DataManager.Instance.savePassChapterI < KnowsGrabs && !boss.guideOnce)
        {
            boss.guideOnce = true;
            UGameEventDispatcher.dispatcherEvent(this, new StampedeStart(Unlimited));
            UGameEventDispatcher.dispatcherEvent(this, new GuideEvent(GuideSteps.QuickResponse));
            return;
        }
        SlowMotion.BeginStruggle(this);
    }
}
