namespace Game.Screens;

/// <summary>A light for each piece of a suit that is worn.</summary>
public sealed class SuitLights : Component
{
    public SceneObject[] places = [];
    public SceneObject[] lights = [];

    public void Show(int worn, int pieces)
    {
        Object.Show();
        for (var i = 0; i < places.Length; i++)
        {
            places[i].SetActive(i < pieces);
            lights[i].SetActive(i < worn);
        }
    }
}
