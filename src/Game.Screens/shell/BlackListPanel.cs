namespace Game.Screens;

/// <summary>Tells the player that the account is locked. Closing it quits the game.</summary>
public sealed class BlackListPanel : UPanelBase<BlackListPanel>
{
    public SceneObject obj_heimingdan;

    public static void Show()
    {
        Open().obj_heimingdan.Show();
    }

    public override void OnClose() => GameExit.Leave();
}
