using System.Collections;

namespace Game.Screens;

/// <summary>The heroes behind the title. They enter one after the other, then play their show moves in turn, without their voices.</summary>
public sealed class TitleHeroes : Component
{
    public UIRole[] role = [];
    /// <summary>Seconds from one entrance to the next.</summary>
    public float pause = 0.35f;
    /// <summary>Seconds until the next hero's show move.</summary>
    public float rest = 6;

    protected override void OnEnabled()
    {
        foreach (var hero in role) hero.Object.Hide();
        StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        foreach (var hero in role)
        {
            hero.Object.Show();
            hero.SetModelAnim(ModelAnimType.UiCome, onlyIdle: false);
            Mute(hero);
            yield return Wait.Seconds(pause);
        }
        // The last hero to enter stands in front, and begins.
        for (var heroIndex = role.Length - 1; ; heroIndex = (heroIndex + 1) % role.Length)
        {
            for (var remainingSeconds = rest; remainingSeconds > 0; remainingSeconds -= Time.Step)
            {
                KeepIdle();
                yield return null;
            }
            role[heroIndex].SetModelAnim(ModelAnimType.UiShow, onlyIdle: false);
        }
    }

    /// <summary>An idle hero would soon play a show move of its own accord.</summary>
    private void KeepIdle()
    {
        foreach (var hero in role)
        {
            if (hero is { curAnimType: ModelAnimType.UiIdle, onlyIdle: false }) hero.SetModelAnim(ModelAnimType.UiIdle, onlyIdle: true);
        }
    }

    /// <summary>Removes the heroes' voice clips, which would be repeated again and again on the title. Other sounds stay.</summary>
    private static void Mute(UIRole hero)
    {
        foreach (var moment in hero.dir_uiEffect.Values.SelectMany(moves => moves.Values).SelectMany(moments => moments))
        {
            moment.sounds = Array.FindAll(moment.sounds, sound => !sound.Name.StartsWith("heroes/"));
        }
    }
}
