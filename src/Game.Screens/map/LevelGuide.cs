namespace Game;

/// <summary>A hint that comes once for each level passed: whoever wants to play an old level again isn't led away from it.</summary>
public sealed class LevelGuide(string key)
{
    public void Show(GuideInfo step)
    {
        var passed = DataManager.Instance.savePassChapterI + 1;
        if (UPlayerUtils.GetInt(key, 0) >= passed) return;
        Hint.Show(step, () => UPlayerUtils.Save(key, passed));
    }
}
