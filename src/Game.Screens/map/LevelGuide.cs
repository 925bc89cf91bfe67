namespace Game.Screens;

/// <summary>A hint that comes once for each level passed: whoever wants to play an old level again isn't led away from it.</summary>
public sealed class LevelGuide(string key)
{
    public void Show(GuideInfo step)
    {
        var passed = DataManager.Instance.savePassChapterI + 1;
        var last = UPlayerUtils.GetInt(key, 0);
        if (last >= passed) return;
        // Said once is enough; after that the arrow does.
        if (last > 0) step.guideMessage = "";
        Hint.Show(step, () => UPlayerUtils.Save(key, passed));
    }
}
