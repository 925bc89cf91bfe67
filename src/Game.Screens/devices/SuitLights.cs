namespace Game.Screens;

/// <summary>Shows a light for each equipped piece of a suit.</summary>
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
