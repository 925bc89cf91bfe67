namespace Game.Screens;

/// <summary>
/// A tab below a <see cref="ToggleGroup"/>. Only a click by the player invokes <see cref="onClick"/>; setting <c>IsOn</c> just shows which
/// tab is selected.
/// </summary>
public sealed class Tab : Toggle
{
    public ActionList onClick = new();

    public override void OnPointerClick(PointerData data)
    {
        UButton.HasPlayedSound = false;
        base.OnPointerClick(data);
        if (!IsUsable) return;
        onClick.Invoke();
        if (!UButton.HasPlayedSound) UButton.PlaySound("leftRightSwitch");
    }
}
