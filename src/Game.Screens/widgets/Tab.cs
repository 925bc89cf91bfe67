namespace Game;

/// <summary>One of a row of tabs below a <see cref="ToggleGroup"/>: the player's click tells where to go, code only shows what is chosen.</summary>
public sealed class Tab : Toggle
{
    public ActionList onClick = new();

    public override void OnPointerClick(PointerData data)
    {
        base.OnPointerClick(data);
        if (IsUsable) onClick.Invoke();
    }
}
