namespace Game.Screens;

/// <summary>One of the tabs below a <see cref="ToggleGroup"/>: the player's click leads on, code only shows what is chosen.</summary>
public sealed class Tab : Toggle
{
    public ActionList onClick = new();

    public override void OnPointerClick(PointerData data)
    {
        UButton.IsHeard = false;
        base.OnPointerClick(data);
        if (!IsUsable) return;
        onClick.Invoke();
        if (!UButton.IsHeard) UButton.PlaySound("leftRightSwitch");
    }
}
