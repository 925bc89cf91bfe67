namespace Game.Screens;

/// <summary>A scroll view of two pages. When released, it settles on one of them; a short swipe is enough to turn the page.</summary>
public sealed class ScrollRectHelp : Component, IBeginDrag, IDrag, IEndDrag
{
    private const float SwipeBonus = 0.3f;
    private const float SettlingSpeed = 8;
    private const float EdgeTolerance = 0.01f;

    public ScrollView sr { get; private set; } = null!;
    public bool isDraging { get; private set; }
    public float pre_value { get; private set; }
    /// <summary>0 or 1, the page on which it settles.</summary>
    public float target { get; private set; }

    protected override void OnStarted() => sr = Get<ScrollView>()!;

    public void OnBeginDrag(PointerData data)
    {
        pre_value = sr.HorizontalPosition;
        isDraging = true;
    }

    public void OnDrag(PointerData data) { }

    public void OnEndDrag(PointerData data)
    {
        isDraging = false;
        var position = sr.HorizontalPosition;
        var reachedPosition = position + (position > pre_value ? SwipeBonus : -SwipeBonus);
        target = reachedPosition >= 0.5f ? 1 : 0;
    }

    protected override void Update()
    {
        var position = sr.HorizontalPosition;
        if (isDraging || position <= EdgeTolerance || position >= 1 - EdgeTolerance) return;
        sr.HorizontalPosition = float.Lerp(position, target, MathF.Min(Time.Step * SettlingSpeed, 1));
    }
}
