using System.Collections;

namespace Game.Screens;

/// <summary>Counts from the power that was shown last to that of the current hero, with an arrow, and then hides itself.</summary>
public sealed class ShowFightPower : Component
{
    private const float RollsPerSecond = 2;

    public ImageNunRoll power;
    public SceneObject up;
    public SceneObject down;

    /// <summary>The number at which the current count ends; null if there is none.</summary>
    private int? rollsTo;

    public void RefreshFightPower()
    {
        Object.Show();
        RestartRoutine(nameof(ShowFightValue));
    }

    /// <summary>The next count begins at the power that was shown last. For a count that was interrupted, that is its end.</summary>
    protected override void OnDisabled()
    {
        power.curNum = rollsTo ?? power.curNum;
        rollsTo = null;
    }

    private IEnumerator ShowFightValue()
    {
        var profile = DataManager.Instance;
        var target = profile.GetPower((int)profile.CurPlayerId);
        var before = power.curNum;
        rollsTo = target;
        up.SetActive(target >= before);
        down.SetActive(target < before);
        var shown = 0;
        for (var timer = 0f; shown != target;)
        {
            timer += Time.UnscaledStep;
            shown = timer * RollsPerSecond >= 1 ? target : (int)float.Lerp(before, target, timer * RollsPerSecond);
            power.Show(shown);
            yield return null;
        }
        power.Show(target);
        rollsTo = null;
        yield return Wait.Seconds(1);
        Object.Hide();
    }
}
