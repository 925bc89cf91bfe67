namespace Game;

/// <summary>
/// The hole in a guide's cover: a click closes the guide and goes on to what lies below, so that the guide never swallows the very
/// action that it asks for.
/// </summary>
public class PassEventOnlyClick : Component, IPointerClick
{
    public virtual void OnPointerClick(PointerData data)
    {
        GuidePanel.HideGuidePanel();
        PassEventDown<IPointerClick>(data);
    }

    /// <summary>Gives the running touch to whatever is on top now. Where the guide still covers all, it ends here.</summary>
    public void PassEventDown<T>(PointerData data) where T : class, IPointerHandler
    {
        if (UISystem.HitFirst(data.Position) is not { } target || target == Object) return;
        data.HandTo(target);
        UISystem.Send<T>(target, data);
    }
}
