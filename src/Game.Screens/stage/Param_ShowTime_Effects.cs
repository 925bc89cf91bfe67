namespace Game.Screens;

/// <summary>The moments of one move. Shows are told apart by <see cref="param"/>, 0 and 1; all others have 0.</summary>
public sealed class Param_ShowTime_Effects
{
    public int param;
    public ShowTime_Effects[] showTime_Effects = [];
}
