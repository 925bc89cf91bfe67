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
    private int? targetPower;

    public void RefreshFightPower()
    {
        Object.Show();
        RestartRoutine(nameof(ShowFightValue));
    }

    /// <summary>The next count begins at the power that was shown last. For a count that was interrupted, that is its end.</summary>
    protected override void OnDisabled()
    {
        power.curNum = targetPower ?? power.curNum;
        targetPower = null;
    }

    private IEnumerator ShowFightValue()
    {
        var profile = DataManager.Instance;
        var target = profile.GetPower((int)profile.CurPlayerId);
        var previousPower = power.curNum;
        targetPower = target;
        up.SetActive(target >= previousPower);
        down.SetActive(target < previousPower);
        var shownPower = 0;
        var timer = 0f;
        while (shownPower != target)
        {
            timer += Time.UnscaledStep;
            var progress = timer * RollsPerSecond;
            shownPower = progress >= 1 ? target : (int)float.Lerp(previousPower, target, progress);
            power.Show(shownPower);
            yield return null;
        }
        power.Show(target);
        targetPower = null;
        yield return Wait.Seconds(1);
        Object.Hide();
    }
}
