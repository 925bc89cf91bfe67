namespace Engine;

/// <summary>
/// A switch. Its children "on" and "off" are shown by its state. Below a <see cref="ToggleGroup"/> only one of all toggles is on.
/// </summary>
public class Toggle : Control, IPointerClick
{
    /// <summary>Written directly, nobody is told; see <see cref="IsOn"/>.</summary>
    public bool isOn;
    public SceneObject? on;
    public SceneObject? off;
    /// <summary>Told of every change, also of one made by code.</summary>
    public ActionList<bool> onChange = new();

    private bool? shown;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            Show();
            if (value) GetInParents<ToggleGroup>(true)?.TurnOffOthers(this);
            onChange.Invoke(value);
        }
    }

    protected internal override void Join()
    {
        base.Join();
        Show();
    }

    /// <summary>Changes the state and tells nobody.</summary>
    public void SetQuietly(bool value)
    {
        isOn = value;
        Show();
    }

    public virtual void OnPointerClick(PointerData data)
    {
        if (!IsUsable || isOn && GetInParents<ToggleGroup>(true) != null) return;
        IsOn = !isOn;
    }

    internal override void ShowValue()
    {
        if (shown != isOn) Show();
    }

    private void Show()
    {
        shown = isOn;
        on.OrNull()?.SetActive(isOn);
        off.OrNull()?.SetActive(!isOn);
    }
}
