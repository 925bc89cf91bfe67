namespace Game.Screens;

/// <summary>One of a hero's two show moves.</summary>
public sealed class UIPlayer_UiShow : UIPlayerMove
{
    protected override ModelAnimType Type => ModelAnimType.UiShow;

    protected override int GetEffectParam(Animator animator) => animator.GetInt("UIShowIndex");
}
