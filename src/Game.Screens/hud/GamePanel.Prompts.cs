using System.Collections;

namespace Game.Screens;

/// <summary>Prompts that need a quick reaction: the escape from a grab, and the switches of a level.</summary>
public sealed partial class GamePanel
{
    public SceneObject[] obj_qteEscapeBtns = [];
    public SceneObject obj_organBtn;
    public SceneObject obj_organWarning;
    /// <summary>The effect at a prompt that was pressed.</summary>
    public SceneObject obj_qteEscapeBtnEffect;

    private SceneObject? go_qteEscapeBtnEffect;
    private Routine? escapeTimeout;

    private bool IsPromptOpen => obj_qteMask.ActiveSelf || (qte.Exists() && qte.IsPromptOpen);

    private void StampedeStartCall(StampedeStart evt)
    {
        var button = ShowEscape();
        if (evt.stayTm <= 0) return;
        PromptTimer.Run(button, evt.stayTm);
        escapeTimeout = AfterUnpaused(evt.stayTm, HideMask);
    }

    /// <summary>Shows one of the escape buttons, chosen at random.</summary>
    private SceneObject ShowEscape()
    {
        ShowMask();
        obj_organBtn.Hide();
        foreach (var escapeButton in obj_qteEscapeBtns) escapeButton.Hide();
        var button = obj_qteEscapeBtns[Dice.Int(0, obj_qteEscapeBtns.Length)];
        button.Show();
        return button;
    }

    public void OnClickEscapeBtn(int btnIndex)
    {
        ShowPressEffect(obj_qteEscapeBtns[btnIndex]);
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickToEscapeStampede));
        HideMask();
    }

    /// <summary>Pauses the fight until the switch is used.</summary>
    private void StartOrganCall(StartOrgan evt)
    {
        if (evt.info.step != OrganStep.NoticeUI) return;
        PauseForPrompt();
        ShowMask();
        foreach (var button in obj_qteEscapeBtns) button.Hide();
        obj_organBtn.Show();
    }

    public void OnClickToOrgan()
    {
        promptPause?.Dispose();
        ShowPressEffect(obj_organBtn);
        obj_organBtn.Hide();
        HideMask();
        UGameEventDispatcher.dispatcherEvent(null, new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick }));
    }

    private void OrganWarningCall() => obj_organWarning.Replay();

    /// <summary>Shows the mask instead of the controls, and cancels the timer of an older prompt, which would hide it.</summary>
    private void ShowMask()
    {
        StopRoutine(escapeTimeout);
        obj_qteMask.Show();
        ShowControls(false);
    }

    private void HideMask()
    {
        obj_qteMask.Hide();
        ShowControls(!isEndGame);
    }

    /// <summary>Waits some real seconds. They don't count while the pause screen is open.</summary>
    private static Wait WaitUnpaused(float seconds) => Wait.Until(() =>
    {
        if (IsShown(nameof(StopPanel))) return false;
        seconds -= Time.UnscaledStep;
        return seconds <= 0;
    });

    private Routine? AfterUnpaused(float seconds, Action action)
    {
        return StartRoutine(RunAfterWait());

        IEnumerator RunAfterWait()
        {
            yield return WaitUnpaused(seconds);
            action();
        }
    }

    private void ShowPressEffect(SceneObject button)
    {
        go_qteEscapeBtnEffect ??= obj_qteEscapeBtnEffect.Copy(Transform);
        go_qteEscapeBtnEffect.Transform.Position = button.Transform.Position;
        go_qteEscapeBtnEffect.Replay();
    }
}
