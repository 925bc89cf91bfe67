using System.Collections;

namespace Game.Screens;

/// <summary>The heroes behind the title arrive one after the other; then they show themselves off by turns, without a word.</summary>
public sealed class TitleCast : Component
{
    public UIRole[] role = [];
    /// <summary>Seconds from one arrival to the next.</summary>
    public float pause = 0.35f;
    /// <summary>Seconds until the next one's turn.</summary>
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
            hero.SetModelAnim(ModelAnimType.UiCome, false);
            Silence(hero);
            yield return Wait.Seconds(pause);
        }
        // The last to arrive stands in front.
        for (var turn = role.Length - 1; ; turn = (turn + 1) % role.Length)
        {
            for (var left = rest; left > 0; left -= Time.Step)
            {
                KeepStill();
                yield return null;
            }
            role[turn].SetModelAnim(ModelAnimType.UiShow, false);
        }
    }

    /// <summary>A hero who stands would soon show himself off by himself.</summary>
    private void KeepStill()
    {
        foreach (var hero in role)
        {
            if (hero is { curAnimType: ModelAnimType.UiIdle, onlyIdle: false }) hero.SetModelAnim(ModelAnimType.UiIdle, true);
        }
    }

    /// <summary>Whoever rests on the title doesn't want to hear the same calls again and again. Only the ground shakes.</summary>
    private static void Silence(UIRole hero)
    {
        foreach (var moment in hero.dir_uiEffect.Values.SelectMany(moves => moves.Values).SelectMany(moments => moments))
        {
            moment.sounds = Array.FindAll(moment.sounds, sound => !sound.Name.StartsWith("heroes/"));
        }
    }
}
