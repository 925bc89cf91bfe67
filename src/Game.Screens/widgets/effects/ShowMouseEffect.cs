using System.Collections;

namespace Game.Screens;

/// <summary>A streak of light that follows the pointer, and stays for a moment after the button is released.</summary>
public sealed class ShowMouseEffect : Component
{
    public SceneObject mouseEffect;
    /// <summary>Real seconds until the streak is hidden.</summary>
    public float hideDelayTime = 0.8f;

    protected override void Update()
    {
        if (Input.Held(Key.MouseLeft)) mouseEffect.Transform.Position = UISystem.ScreenToWorld(Input.MousePosition);
        if (Input.Pressed(Key.MouseLeft))
        {
            StopRoutine(nameof(HideLater));
            mouseEffect.Replay();
        }
        if (!Input.Released(Key.MouseLeft)) return;
        RestartRoutine(nameof(HideLater));
    }

    private IEnumerator HideLater()
    {
        yield return Wait.RealSeconds(hideDelayTime);
        mouseEffect.Hide();
    }
}
