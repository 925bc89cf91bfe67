namespace Game.Data;

/// <summary>A slot for a hero's portrait on the screens where a team is chosen.</summary>
public sealed class PVPIcon(int pvpIconIndex, SceneObject pvpIconPos)
{
    public int pvpIconIndex = pvpIconIndex;
    public SceneObject pvpIconPos = pvpIconPos;
}
