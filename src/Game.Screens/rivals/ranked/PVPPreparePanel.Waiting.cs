using System.Collections;

namespace Game.Screens;

/// <summary>A wait for a rival in the lobby itself, instead of the hero pick.</summary>
public sealed partial class PVPPreparePanel
{
    /// <summary>Stands in the place of the start button meanwhile.</summary>
    public SceneObject obj_piPeiBtn;

    public IEnumerator WaittingForStart()
    {
        yield return Wait.Seconds(Dice.Int(3, 8));
        HidePanelSelf(true);
        LoadingPanel.EnterBattle();
    }

    public void StopWaiting()
    {
        obj_piPeiBtn.Hide();
        obj_startBtn.Show();
        StopRoutine(nameof(WaittingForStart));
    }
}
