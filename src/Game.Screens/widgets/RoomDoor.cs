namespace Game;

/// <summary>A door that stays out of sight while there is no room behind it.</summary>
public sealed class RoomDoor : Component
{
    /// <summary>The class of the screen that it opens.</summary>
    public string room = "";

    protected override void OnEnabled()
    {
        if (!Unbuilt.Has(room)) Object.Hide();
    }
}
