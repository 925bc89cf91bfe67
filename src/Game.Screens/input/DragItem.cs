using System.Numerics;

namespace Game.Screens;

/// <summary>
/// An item that can be dragged out of a list: its picture follows the pointer. The code that handles the drop calls <see cref="FinishDrag"/> to
/// accept the item, or <see cref="PushBack"/> to reject it. Dragging along the list scrolls it instead.
/// </summary>
public abstract class DragItem : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    private const float FlyBackSeconds = 0.3f;

    /// <summary>The parent of the items that can be dragged; allows one drag at a time.</summary>
    public SetParentForDragItem? setParentForDragItem => GetInParents<SetParentForDragItem>(withHidden: true);
    public bool isDraging { get; private set; }
    public Vector3 lastPos { get; private set; }

    /// <summary>The picture that follows the pointer.</summary>
    protected abstract Image Picture { get; }

    /// <summary>Asked only below a <see cref="SetParentForDragItem"/>.</summary>
    protected virtual bool CanDrag => true;

    /// <summary>Called when the drag begins.</summary>
    protected virtual void OnDragStarted() { }

    /// <summary>Called when the item is dropped somewhere on the screen.</summary>
    protected abstract void OnDropped(Vector3 position);

    /// <summary>Stops a list that is still scrolling, as any other press does.</summary>
    public void OnInitializePotentialDrag(PointerData data) => Transform.Parent?.Object.GetInParents<ScrollView>()?.OnInitializePotentialDrag(data);

    public void OnBeginDrag(PointerData data)
    {
        var dragParent = setParentForDragItem;
        if (Transform.Parent?.Object.GetInParents<ScrollView>() is { } list && (dragParent == null || IsAlongScroll(list, data)))
        {
            data.DraggedObject = list.Object;
            list.OnBeginDrag(data);
            return;
        }
        if (dragParent is not { isDraging: false, dragImage: { } image } || !CanDrag) return;
        isDraging = true;
        dragParent.isDraging = true;
        data.CanClick = false;
        OnDragStarted();
        lastPos = Picture.Transform.Position;
        image.Transform.Position = lastPos;
        image.sprite = Picture.sprite;
        image.Object.Show();
    }

    public void OnDrag(PointerData data)
    {
        if (isDraging) setParentForDragItem!.dragImage!.Transform.Position = UISystem.ScreenToWorld(data.Position) with { Z = lastPos.Z };
    }

    public void OnEndDrag(PointerData data)
    {
        if (!isDraging) return;
        isDraging = false;
        OnDropped(setParentForDragItem!.dragImage!.Transform.Position);
    }

    /// <summary>The picture flies back to where it was taken. Until it is there nothing else can be dragged.</summary>
    public void PushBack()
    {
        var image = setParentForDragItem!.dragImage!.Transform;
        var highestPoint = (Picture.Transform.Position + lastPos) / 2 + Vector3.UnitY;
        Tween.Path(image, [image.Position, highestPoint with { Z = lastPos.Z }, lastPos], FlyBackSeconds).Eased(Ease.OutBounce).OnDone(FinishDrag);
    }

    public void FinishDrag() => setParentForDragItem!.ReleaseDrag();

    /// <summary>An item that disappears is no longer dragged.</summary>
    protected override void OnDisabled()
    {
        if (isDraging) setParentForDragItem?.ReleaseDrag();
        isDraging = false;
    }

    private static bool IsAlongScroll(ScrollView list, PointerData data)
    {
        var dragOffset = Vector2.Abs(data.Position - data.PressPosition);
        return dragOffset.X > dragOffset.Y ? list.horizontal : list.vertical;
    }
}
