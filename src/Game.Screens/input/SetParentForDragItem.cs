namespace Game.Screens;

/// <summary>For a list whose items can be dragged: the picture that follows the pointer, and whether a drag is running. The items set both.</summary>
public sealed class SetParentForDragItem : Component
{
    public Image? dragImage;

    public bool isDraging { get; set; }

    protected override void OnDisabled() => ReleaseDrag();

    /// <summary>Hides the picture, and allows the next drag.</summary>
    public void ReleaseDrag()
    {
        isDraging = false;
        dragImage.OrNull()?.Object.Hide();
    }
}
