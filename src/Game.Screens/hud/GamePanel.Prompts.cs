using System.Collections;

namespace Game.Screens;

/// <summary>What asks for a quick answer: the way out of a grab, and the switches of a level.</summary>
public sealed partial class GamePanel
{
    public SceneObject[] obj_qteEscapeBtns = [];
    public SceneObject obj_organBtn;
    public SceneObject obj_organWarning;
    /// <summary>Bursts where a prompt was pressed.</summary>
    public SceneObject obj_qteEscapeBtnEffect;

    private SceneObject? go_qteEscapeBtnEffect;
    private Routine? missedEscape;

    private bool IsAsking => obj_qteMask.ActiveSelf || qte.Exists() && qte.IsAsking;

    private void StampedeStartCall(StampedeStart evt)
    {
        var button = ShowEscape();
        if (evt.stayTm <= 0) return;
        PromptClock.Run(button, evt.stayTm);
        missedEscape = WhenSeen(evt.stayTm, obj_qteMask.Hide);
    }

    /// <summary>One of the buttons, drawn anew each time.</summary>
    private SceneObject ShowEscape()
    {
        ShowMask();
        obj_organBtn.Hide();
        foreach (var other in obj_qteEscapeBtns) other.Hide();
        var button = obj_qteEscapeBtns[Dice.Int(0, obj_qteEscapeBtns.Length)];
        button.Show();
        return button;
    }

    public void OnClickEscapeBtn(int btnIndex)
    {
        Burst(obj_qteEscapeBtns[btnIndex]);
        UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickToEscapeStampede));
        obj_qteMask.Hide();
    }

    /// <summary>The fight waits until the switch is thrown.</summary>
    private void StartOrganCall(StartOrgan evt)
    {
        if (evt.info.step != OrganStep.NoticeUI) return;
        StopTheFight();
        ShowMask();
        foreach (var button in obj_qteEscapeBtns) button.Hide();
        obj_organBtn.Show();
    }

    public void OnClickToOrgan()
    {
        prompt?.Dispose();
        Burst(obj_organBtn);
        obj_organBtn.Hide();
        obj_qteMask.Hide();
        UGameEventDispatcher.dispatcherEvent(null, new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick }));
    }

    /// <summary>Shown again, its motion begins anew.</summary>
    private void OrganWarningCall()
    {
        obj_organWarning.Hide();
        obj_organWarning.Show();
    }

    /// <summary>The end of an older prompt must not take this one away.</summary>
    private void ShowMask()
    {
        StopRoutine(missedEscape);
        obj_qteMask.Show();
    }

    /// <summary>Real seconds, but for those under a pause: nothing lapses there, and no scene begins.</summary>
    private static Wait Seen(float seconds)
        => Wait.Until(() => !IsShown(nameof(StopPanel)) && (seconds -= Time.UnscaledStep) <= 0);

    private Routine? WhenSeen(float seconds, Action then)
    {
        return StartRoutine(Run());

        IEnumerator Run()
        {
            yield return Seen(seconds);
            then();
        }
    }

    private void Burst(SceneObject button)
    {
        go_qteEscapeBtnEffect ??= obj_qteEscapeBtnEffect.Copy(Transform);
        go_qteEscapeBtnEffect.Transform.Position = button.Transform.Position;
        go_qteEscapeBtnEffect.Hide();
        go_qteEscapeBtnEffect.Show();
    }
}
