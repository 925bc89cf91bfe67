using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>A ring that turns while the player has to wait, in a paused battle too.</summary>
public sealed class QuanPanel : UPanelBase<QuanPanel>
{
    public Transform tf_quan;
    /// <summary>Degrees a second.</summary>
    public float speed = 10;

    public static void Show() => QuanPanel.Open();

    protected override void _OnEnable() => StartRoutine(nameof(ZhuanQuan));

    protected override void _OnDisable() => StopRoutine(nameof(ZhuanQuan));

    private IEnumerator ZhuanQuan()
    {
        while (true)
        {
            tf_quan.LocalAngles -= new Vector3(0, 0, Time.UnscaledStep * speed);
            yield return null;
        }
    }
}
