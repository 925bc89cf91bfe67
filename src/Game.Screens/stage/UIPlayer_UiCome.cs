namespace Game.Screens;

/// <summary>The entrance of a hero. If it has a camera move, the roster hides its controls meanwhile.</summary>
public sealed class UIPlayer_UiCome : UIPlayerMove
{
    private const string RosterPanel = "RoleChangePanel";

    protected override ModelAnimType Type => ModelAnimType.UiCome;

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        base.OnEnter(animator, state, layer);
        MoveCamera(isMoving: true, "HideUIComeHide");
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer)
    {
        base.OnExit(animator, state, layer);
        MoveCamera(isMoving: false, "ShowUIComeHide");
    }

    private void MoveCamera(bool isMoving, string rosterMessage)
    {
        if (target is not { cameraAnim: { } camera }) return;
        camera.Object.SetActive(isMoving);
        if (UPanelManager.Instance?.GetShownPanel(RosterPanel) is { ActiveInTree: true } roster) roster.Send(rosterMessage);
    }
}
