namespace Game.Screens;

/// <summary>
/// What the three animator states of a menu hero have in common: they find the hero, and the timed effects of the animation that begins.
/// </summary>
public abstract class UIPlayerState : StateBehaviour
{
    public UIRole? target { get; private set; }
    /// <summary>The timed effects of the current animation.</summary>
    protected ShowTime_Effects[]? tmp { get; private set; }
    protected bool isNeedRefreshTmp { get; private set; }

    protected abstract ModelAnimType Type { get; }

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        target ??= animator.Transform.Parent?.Object.Get<UIRole>();
        isNeedRefreshTmp = true;
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null)
        {
            OnEnter(animator, state, layer);
            return;
        }
        if (isNeedRefreshTmp)
        {
            isNeedRefreshTmp = false;
            tmp = target.dir_uiEffect.GetValueOrDefault(Type)?.GetValueOrDefault(GetEffectParam(animator));
            OnEffectsSelected();
        }
        UpdateAnimation(target, state);
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer) => UIRole.HideEffects(tmp);

    protected virtual int GetEffectParam(Animator animator) => 0;
    protected virtual void OnEffectsSelected() { }
    protected abstract void UpdateAnimation(UIRole role, StateInfo state);
}
