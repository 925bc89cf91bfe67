using System.Collections;

namespace Game.Screens;

/// <summary>Rolls from the power shown last to that of the current hero, with an arrow, and goes.</summary>
public sealed class ShowFightPower : Component
{
    private const float RollsPerSecond = 2;

    public ImageNunRoll power;
    public SceneObject up;
    public SceneObject down;

    /// <summary>Where the number is on its way to.</summary>
    private int? rollsTo;

    public void RefreshFightPower()
    {
        Object.Show();
        StopRoutine(nameof(ShowFightValue));
        StartRoutine(nameof(ShowFightValue));
    }

    /// <summary>What was seen last is where the next roll begins; a roll that was cut short counts as seen.</summary>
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
