namespace Game.Screens;

/// <summary>A button that acts when it is pressed and again when it is released. Being hidden while pressed counts as a release.</summary>
public sealed class FightButton : Control, IPointerDown, IPointerUp
{
    public ActionList onDown = new();
    public ActionList onUp = new();

    private bool isDown;

    public void OnPointerDown(PointerData data)
    {
        if (!IsUsable) return;
        isDown = true;
        onDown.Invoke();
    }

    public void OnPointerUp(PointerData data) => Release();

    protected override void OnDisabled() => Release();

    private void Release()
    {
        if (!isDown) return;
        isDown = false;
        onUp.Invoke();
    }
}
