namespace Engine;

/// <summary>Keeps only one of all toggles below it on.</summary>
[RequiresRect]
public sealed class ToggleGroup : Component
{
    /// <summary>The toggle that is on, hidden ones included.</summary>
    public Toggle? Current => Object.GetAllInChildren<Toggle>(withHidden: true).Find(toggle => toggle.isOn);

    internal void TurnOffOthers(Toggle activeToggle)
    {
        foreach (var toggle in Object.GetAllInChildren<Toggle>(withHidden: true))
        {
            if (toggle != activeToggle) toggle.IsOn = false;
        }
    }
}
