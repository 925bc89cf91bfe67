using System.Collections;

namespace Game;

/// <summary>The heroes behind the title arrive one after the other; then each stands and shows himself off by turns.</summary>
public sealed class TitleCast : Component
{
    public UIRole[] role = [];
    /// <summary>Seconds from one arrival to the next.</summary>
    public float pause = 0.35f;

    protected override void OnEnabled()
    {
        foreach (var hero in role) hero.Object.Hide();
        StartRoutine(Arrive());
    }

    private IEnumerator Arrive()
    {
        foreach (var hero in role)
        {
            hero.Object.Show();
            hero.SetModelAnim(ModelAnimType.UiCome, false);
            yield return Wait.Seconds(pause);
        }
    }
}
