namespace Game.Screens;

/// <summary>An idle hero, who plays a show move after a while.</summary>
public sealed class UIPlayer_UiIdle : UIPlayerState
{
    /// <summary>Seconds of game time until the show move.</summary>
    public float idleTime = 4;

    private float timer;

    protected override ModelAnimType Type => ModelAnimType.UiIdle;

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        base.OnEnter(animator, state, layer);
        timer = 0;
    }

    protected override void UpdateAnimation(UIRole role, StateInfo state)
    {
        if (!role.onlyIdle)
        {
            timer += Time.Step;
            if (timer >= idleTime && role.curAnimType == Type)
            {
                timer = 0;
                role.SetModelAnim(ModelAnimType.UiShow, onlyIdle: false);
            }
        }
        role.CheckSound();
    }
}
