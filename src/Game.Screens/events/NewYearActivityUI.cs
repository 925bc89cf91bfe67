namespace Game.Screens;

/// <summary>A tab of the New Year event: its page and its red point.</summary>
public abstract class NewYearActivityUI : Component
{
    public SceneObject content;
    public SceneObject redPoint;

    /// <summary>Today counts.</summary>
    protected static int DaysLeft => (ServerDataControl.instance!.NewyearActivityEndTime.Date - DataManager.Instance.GetCurSeverTime().Date).Days + 1;

    protected static bool IsLastDay => DaysLeft <= 1;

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
