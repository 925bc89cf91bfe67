namespace Game.Screens;

/// <summary>
/// The hole in a guide's cover: a click closes the guide and goes on to what lies below, so that the guide never swallows the very
/// action that it asks for.
/// </summary>
public class PassEventOnlyClick : Component, IPointerClick
{
    public virtual void OnPointerClick(PointerData data)
    {
        PassEventDown<IPointerClick>(data);
    }

    /// <summary>Closes the guide and passes the current touch on to what lies below. If the guide still covers it, the touch ends here.</summary>
    public void PassEventDown<T>(PointerData data) where T : class, IPointerHandler
    {
        var nextAction = GuidePanel.HideStep();
        var target = UISystem.FindTopmostAt(data.Position);
        nextAction?.Invoke();
        if (target == null || !target.Exists() || target == Object) return;
        data.RedirectTo(target);
        UISystem.Send<T>(target, data);
    }
}
