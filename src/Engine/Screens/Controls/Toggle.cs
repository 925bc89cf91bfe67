namespace Engine;

/// <summary>
/// An on/off switch that shows either its child "on" or its child "off". Below a <see cref="ToggleGroup"/> only one toggle is on at a time.
/// </summary>
public class Toggle : Control, IPointerClick
{
    /// <summary>Changing this field directly raises no <see cref="onChange"/>; see <see cref="IsOn"/>.</summary>
    public bool isOn;
    public SceneObject? on;
    public SceneObject? off;
    /// <summary>Called on every change, including those made by code.</summary>
    public ActionList<bool> onChange = new();

    private bool? shownState;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            ShowState();
            if (value) GetInParents<ToggleGroup>(withHidden: true)?.TurnOffOthers(this);
            onChange.Invoke(value);
        }
    }

    protected internal override void JoinEngine()
    {
        base.JoinEngine();
        ShowState();
    }

    /// <summary>Changes the state without raising <see cref="onChange"/>.</summary>
    public void SetQuietly(bool value)
    {
        isOn = value;
        ShowState();
    }

    public virtual void OnPointerClick(PointerData data)
    {
        if (!IsUsable) return;
        // In a group, a toggle goes off only when another one goes on.
        if (isOn && GetInParents<ToggleGroup>(withHidden: true) != null) return;
        IsOn = !isOn;
    }

    internal override void ShowValue()
    {
        if (shownState != isOn) ShowState();
    }

    private void ShowState()
    {
        shownState = isOn;
        on.OrNull()?.SetActive(isOn);
        off.OrNull()?.SetActive(!isOn);
    }
}
