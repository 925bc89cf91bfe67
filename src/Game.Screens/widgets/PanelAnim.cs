namespace Game.Screens;

/// <summary>How a screen comes and goes; on its root. It plays in real time, so also over a paused battle.</summary>
public sealed class PanelAnim : Component
{
    /// <summary>All parts start together, each time the screen is shown.</summary>
    public Trans_Anim[] trans_Anim = [];
    public Trans_Anim[] trans_Anim_Close = [];

    private bool isClosing;

    /// <summary>Lets a screen go and then does what hides it. More presses while it goes change nothing.</summary>
    public static void Close(Component screen, Action after)
    {
        if (screen.Get<PanelAnim>() is not { } motion)
        {
            after();
            return;
        }
        if (motion.isClosing) return;
        motion.isClosing = true;
        motion.OnClosed(after);
    }

    /// <summary>Plays the closing motions; the last one in the list decides when the action runs.</summary>
    public void OnClosed(Action? evt)
    {
        if (trans_Anim_Close.Length == 0)
        {
            evt?.Invoke();
            return;
        }
        foreach (var opening in trans_Anim) Tween.KillAll(opening.target);
        for (var i = 0; i < trans_Anim_Close.Length; i++)
        {
            var part = trans_Anim_Close[i];
            DataManagerExternal.ShowAnim(part.target, part.myAnim, i == trans_Anim_Close.Length - 1 ? evt : null);
        }
    }

    protected override void OnEnabled()
    {
        isClosing = false;
        foreach (var part in trans_Anim) DataManagerExternal.ShowAnim(part.target, part.myAnim, null);
    }
}
