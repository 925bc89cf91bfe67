namespace Game.Screens;

/// <summary>On a list whose items can be dragged: one at a time, with a picture that follows the finger. The items set both.</summary>
public sealed class SetParentForDragItem : Component
{
    public Image? dragImage;

    public bool isDraging { get; set; }

    protected override void OnDisabled() => LetGo();

    /// <summary>The picture goes, and the next item can be dragged.</summary>
    public void LetGo()
    {
        isDraging = false;
        dragImage.OrNull()?.Object.Hide();
    }
}
