namespace Game.Screens;

/// <summary>The timed effects for one type of animation.</summary>
public sealed class UIPlayerEffect
{
    public ModelAnimType animType;
    public Param_ShowTime_Effects[] param_ShowTime_Effects = [];
}
