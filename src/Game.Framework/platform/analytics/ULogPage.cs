namespace Game.Framework;

/// <summary>Gives a screen the page number that log records use.</summary>
public sealed class ULogPage : Component
{
    public int pageId;
    /// <summary>The screen's name, as a note for authors.</summary>
    public string CN_Name = "";

    protected override void OnEnabled()
    {
        if (pageId < 1) DravoLog.Error(Name + " 的界面ID设置为非正数，请检查预制体脚本设置");
        else ULogPageManager.Instance.Add(pageId);
    }

    protected override void OnDisabled()
    {
        if (pageId > 0) ULogPageManager.Instance.Remove(pageId);
    }
}
