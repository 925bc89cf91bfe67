namespace Game.Screens;

/// <summary>Quits the game.</summary>
public static class GameExit
{
    /// <summary>Asks first, as the key may have been pressed by mistake.</summary>
    public static void Ask()
        => PushPanel.Ask(Preferences.CanSave ? "确定要退出游戏吗？" : "存档无法写入，退出游戏后本次进度将会丢失。仍要退出吗？", Leave);

    public static void Leave()
    {
        DravoLog.Log("退出游戏");
        USDKManager.Instance.sdkInstance.ExitGame();
    }
}
