namespace Game.Screens;

/// <summary>What accompanies the moves of one kind.</summary>
public sealed class UIPlayerEffect
{
    public ModelAnimType animType;
    public Param_ShowTime_Effects[] param_ShowTime_Effects = [];
}
