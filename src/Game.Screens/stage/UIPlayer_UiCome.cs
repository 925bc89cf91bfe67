namespace Game.Screens;

/// <summary>The entrance of a hero. If it has a camera move, the roster hides its controls meanwhile.</summary>
public sealed class UIPlayer_UiCome : UIPlayerMove
{
    protected override ModelAnimType Type => ModelAnimType.UiCome;

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        base.OnEnter(animator, state, layer);
        MoveCamera(isMoving: true, nameof(RoleChangePanel.HideUIComeHide));
    }

    protected override void OnExit(Animator animator, StateInfo state, int layer)
    {
        base.OnExit(animator, state, layer);
        MoveCamera(isMoving: false, nameof(RoleChangePanel.ShowUIComeHide));
    }

    private void MoveCamera(bool isMoving, string rosterMessage)
    {
        if (target is not { cameraAnim: { } camera }) return;
        camera.Object.SetActive(isMoving);
        if (UPanelManager.Instance?.GetShownPanel(nameof(RoleChangePanel)) is { ActiveInTree: true } roster) roster.Send(rosterMessage);
    }
}
