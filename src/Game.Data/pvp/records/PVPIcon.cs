namespace Game.Data;

/// <summary>A slot for a hero's head on the screens where a team is picked.</summary>
public sealed class PVPIcon(int pvpIconIndex, SceneObject pvpIconPos)
{
    public int pvpIconIndex = pvpIconIndex;
    public SceneObject pvpIconPos = pvpIconPos;
}
