namespace Game.Screens;

/// <summary>Tells a locked account so; the only way on is out of the game.</summary>
public sealed class BlackListPanel : UPanelBase<BlackListPanel>
{
    public SceneObject obj_heimingdan;

    public static void Show()
    {
        Open().obj_heimingdan.Show();
    }

    public override void OnClose() => GameExit.Leave();
}
