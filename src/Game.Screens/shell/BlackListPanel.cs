namespace Game;

/// <summary>Tells a locked account so; the only way on is out of the game.</summary>
public sealed class BlackListPanel : UPanelBase<BlackListPanel>
{
    public SceneObject obj_heimingdan;

    public static void Show()
    {
        UPanelManager.Instance!.OpenPanel<BlackListPanel>();
        Instance!.obj_heimingdan.Show();
    }

    public void OnClose()
    {
        Log.Info("退出游戏");
        DravoLog.Log("退出游戏");
        USDKManager.Instance.sdkInstance.ExitGame();
    }
}
