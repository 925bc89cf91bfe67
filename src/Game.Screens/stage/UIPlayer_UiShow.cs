namespace Game.Screens;

/// <summary>A hero shows one of his two moves.</summary>
public sealed class UIPlayer_UiShow : UIPlayerMove
{
    protected override ModelAnimType Type => ModelAnimType.UiShow;

    protected override int Param(Animator animator) => animator.GetInt("UIShowIndex");
}
