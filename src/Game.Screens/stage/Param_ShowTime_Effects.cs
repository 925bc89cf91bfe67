namespace Game.Screens;

/// <summary>The timed effects of one animation. The two show moves have 0 and 1 as <see cref="param"/>; all others have 0.</summary>
public sealed class Param_ShowTime_Effects
{
    public int param;
    public ShowTime_Effects[] showTime_Effects = [];
}
