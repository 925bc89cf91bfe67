namespace Game.Screens;

/// <summary>The opening and closing animations of a screen; belongs on its root. They run in real time, so also over a paused battle.</summary>
public sealed class PanelAnim : Component
{
    /// <summary>All parts start together, each time the screen is shown.</summary>
    public Trans_Anim[] trans_Anim = [];
    public Trans_Anim[] trans_Anim_Close = [];

    private bool isClosing;

    /// <summary>Plays the closing animation of a screen, and then runs the action that hides it. Further calls meanwhile do nothing.</summary>
    public static void Close(Component screen, Action onClosed)
    {
        if (screen.Get<PanelAnim>() is not { } panelAnim)
        {
            onClosed();
            return;
        }
        if (panelAnim.isClosing) return;
        panelAnim.isClosing = true;
        panelAnim.OnClosed(onClosed);
    }

    /// <summary>Plays the closing animations; the action runs when the last one in the list is done.</summary>
    public void OnClosed(Action? evt)
    {
        if (trans_Anim_Close.Length == 0)
        {
            evt?.Invoke();
            return;
        }
        foreach (var animation in trans_Anim) Tween.KillAll(animation.target);
        for (var i = 0; i < trans_Anim_Close.Length; i++)
        {
            var animation = trans_Anim_Close[i];
            DataManagerExternal.ShowAnim(animation.target, animation.myAnim, i == trans_Anim_Close.Length - 1 ? evt : null);
        }
    }

    protected override void OnEnabled()
    {
        isClosing = false;
        foreach (var animation in trans_Anim) DataManagerExternal.ShowAnim(animation.target, animation.myAnim, null);
    }
}
