namespace Game.Screens;

/// <summary>Shows a light for each equipped piece of a suit.</summary>
public sealed class SuitLights : Component
{
    /// <summary>The sockets of the lights, one for each piece of the suit.</summary>
    public SceneObject[] places = [];
    public SceneObject[] lights = [];

    public void Show(int equippedCount, int pieceCount)
    {
        Object.Show();
        for (var i = 0; i < places.Length; i++)
        {
            places[i].SetActive(i < pieceCount);
            lights[i].SetActive(i < equippedCount);
        }
    }
}
