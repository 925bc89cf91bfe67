namespace Game.Screens;

/// <summary>How the hole in a guide's cover passes a touch on.</summary>
public enum PassEventType
{
    OnlyClick = 0, CanDrag = 1, PointerDown = 2,
}
