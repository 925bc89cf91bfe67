using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Shown after every upgrade: the changes rise as text, then the hero's power counts to its new value. The panel is only hidden, never
/// destroyed, to remember the power from which the next count starts.
/// </summary>
public sealed class ShowFigurePanel : UPanelBase<ShowFigurePanel>
{
    private const float RiseDistance = 100;
    private const float RiseSeconds = 1.5f;

    public Text txt_figure;
    public ShowFightPower fightPower;
    /// <summary>Real seconds until the panel is hidden.</summary>
    public float hideTime = 2;

    /// <summary>Shows the changes first, then the power.</summary>
    public static void Show(string[] content)
    {
        var panel = Open();
        panel.SetText(content);
        panel.Init();
    }

    public static void ShowOnlyPropty(string[] content)
    {
        var panel = Open();
        panel.SetText(content);
        panel.fightPower.Object.Hide();
        panel.RaiseText(null);
        panel.waitClose();
    }

    /// <summary>Remembers the hero's power without showing it.</summary>
    public static void RefreshFightValue(int playerId)
    {
        var panel = Open();
        panel.HidePanelSelf();
        panel.fightPower.power.curNum = DataManager.Instance.GetPower(playerId);
    }

    /// <summary>
    /// Counts to the hero's power if it has changed, starting from <paramref name="prePower"/>, or from the remembered power if that is 0.
    /// </summary>
    public static void ShowFightValue(int playerId, int prePower)
    {
        var panel = Open();
        panel.Transform.LocalPosition = new Vector3(0, 0, -1000);
        panel.txt_figure.text = "";
        if (prePower != 0)
        {
            // A count that is still running ends first.
            panel.fightPower.Object.Hide();
            panel.fightPower.power.curNum = prePower;
        }
        if (panel.fightPower.power.curNum == DataManager.Instance.GetPower(playerId)) panel.HidePanelSelf();
        else panel.Init();
    }

    /// <summary>The panel only shows text, so Back also applies to the screen below.</summary>
    public override void OnClose()
    {
        HidePanelSelf();
        UPanelManager.Instance!.PanelReturn();
    }

    public void Init()
    {
        txt_figure.Object.Hide();
        fightPower.Object.Hide();
        RefreshPanel();
        waitClose();
    }

    public void RefreshPanel()
    {
        if (txt_figure.text == "") fightPower.RefreshFightPower();
        else RaiseText(fightPower.RefreshFightPower);
    }

    public void waitClose() => RestartRoutine(nameof(HidePanel));

    private IEnumerator HidePanel()
    {
        yield return Wait.RealSeconds(hideTime);
        HidePanelSelf();
    }

    private void RaiseText(Action? onFinished)
    {
        var textTransform = txt_figure.Transform;
        Tween.KillAll(textTransform);
        textTransform.LocalPosition = Vector3.Zero;
        txt_figure.Object.Show();
        Tween.LocalPosition(textTransform, new Vector3(0, RiseDistance, 0), RiseSeconds).OnDone(() =>
        {
            txt_figure.Object.Hide();
            if (Object.ActiveInTree) onFinished?.Invoke();
        });
    }

    private void SetText(string[] content) => txt_figure.text = string.Concat(content.Select(line => line + "\n"));
}
