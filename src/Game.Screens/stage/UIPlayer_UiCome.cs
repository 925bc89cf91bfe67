namespace Game.Screens;

/// <summary>A hero arrives. With a camera move of his own, the roster makes room for it.</summary>
public sealed class UIPlayer_UiCome : UIPlayerMove
{
    private const string Roster = "RoleChangePanel";

    protected override ModelAnimType Type => ModelAnimType.UiCome;

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        base.OnEnter(animator, state, layer);
        MoveCamera(true, "HideUIComeHide");
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer)
    {
        base.OnExit(animator, state, layer);
        MoveCamera(false, "ShowUIComeHide");
    }

    private void MoveCamera(bool isMoving, string tellRoster)
    {
        if (target is not { cameraAnim: { } camera }) return;
        camera.Object.SetActive(isMoving);
        if (UPanelManager.Instance?.GetShownPanel(Roster) is { ActiveInTree: true } roster) roster.Send(tellRoster);
    }
}
