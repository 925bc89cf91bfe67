namespace Game;

/// <summary>Rooms whose doors are there already: each says that it opens soon. Whoever builds one takes its line out.</summary>
public static class Unbuilt
{
    public static void Tell(string room) => UPanelManager.Instance?.ShowTips(Language.Of("{0}即将开放", Language.Of(room)));

    /// <summary>For rooms before which the screen below hides: the player is led back, or else to the lobby.</summary>
    public static void Return(string room, Action? back)
    {
        (back ?? SelectRolePanel.Show)();
        Tell(room);
    }

    /// <summary>For the results of a battle: without one the player is led out of it.</summary>
    public static void Leave(string room) => BattleExit.Leave(null, () => Return(room, null));

    /// <summary>Whether a screen exists, by the name of its class.</summary>
    public static bool Has(string screen) => Content.Has("UIPrefabs/" + screen);
}
