namespace Game.Screens;

/// <summary>A tab of the New Year event: its page and its red point.</summary>
public abstract class NewYearActivityUI : Component
{
    public SceneObject content;
    public SceneObject redPoint;

    /// <summary>Whole days until the last day of the event begins.</summary>
    protected static int RemainingDays => (ServerDataControl.instance!.NewyearActivityEndTime - DataManager.Instance.GetCurSeverTime()).Days;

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
