namespace Game;

/// <summary>A tab of the New Year event: its page and its red point.</summary>
public abstract class NewYearActivityUI : Component
{
    public SceneObject content;
    public SceneObject redPoint;

    /// <summary>Whole days until the last day begins: none are left on it, nor on the day before.</summary>
    protected static int DaysLeft => (int)(ServerDataControl.instance!.NewyearActivityEndTime - DataManager.Instance.GetCurSeverTime()).TotalDays;

    protected static bool IsLastDay => DataManager.Instance.GetCurSeverTime().Date >= ServerDataControl.instance!.NewyearActivityEndTime.Date;

    public virtual void Show()
    {
        content.Show();
        RefreshRedP();
    }

    public virtual void Hide()
    {
        content.Hide();
        RefreshRedP();
    }

    public virtual bool IsRedPoint() => false;

    public void RefreshRedP() => redPoint.SetActive(IsRedPoint());
}
