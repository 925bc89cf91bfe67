using System.Collections;

namespace Game.Screens;

/// <summary>Waits for a rival in the lobby itself, instead of on the screen for picking heroes.</summary>
public sealed partial class PVPPreparePanel
{
    /// <summary>Replaces the start button while waiting.</summary>
    public SceneObject obj_piPeiBtn;

    public IEnumerator WaittingForStart()
    {
        yield return Wait.Seconds(Dice.Int(3, 8));
        HidePanelSelf(destroyOnHide: true);
        LoadingPanel.EnterBattle();
    }

    public void StopWaiting()
    {
        obj_piPeiBtn.Hide();
        obj_startBtn.Show();
        StopRoutine(nameof(WaittingForStart));
    }
}
