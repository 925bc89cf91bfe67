namespace Game.Data;

/// <summary>Hides a part of a screen on iOS, or on all other platforms.</summary>
public sealed class IOSScaleHelper : Component
{
    public TypeIOS m_type;

    public enum TypeIOS { Android_Hide, IOS_Hide }

    protected override void OnStarted()
    {
        if (UIHelp.isIOS == (m_type == TypeIOS.IOS_Hide)) SetVisible();
    }

    /// <summary>Hides the object for good: its parts stay hidden even if the object is shown again.</summary>
    public void SetVisible()
    {
        Transform.LocalScale = default;
        foreach (var part in Object.GetAllInChildren<Component>(true))
        {
            if (part is not (Graphic or Effect)) continue;
            part.Enabled = false;
            part.Object.Hide();
        }
        Object.Hide();
    }
}
