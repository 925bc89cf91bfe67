namespace Game;

// It leads back to the hub.
public static class ExpeditionPanel { public static void Show(Action? callBack) => Unbuilt.Return("远征", callBack ?? SelectGameModePanel.Show); }
