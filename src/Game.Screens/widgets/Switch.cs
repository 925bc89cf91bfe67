namespace Game.Screens;

/// <summary>A switch or a box to tick that is heard as buttons are.</summary>
public sealed class Switch : Toggle
{
    public override void OnPointerClick(PointerData data)
    {
        base.OnPointerClick(data);
        if (IsUsable) UButton.PlaySound("click");
    }
}
