namespace Game.Screens;

/// <summary>A toggle that sounds like a button.</summary>
public sealed class Switch : Toggle
{
    public override void OnPointerClick(PointerData data)
    {
        base.OnPointerClick(data);
        if (IsUsable) UButton.PlaySound("click");
    }
}
