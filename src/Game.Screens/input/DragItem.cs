using System.Numerics;

namespace Game.Screens;

/// <summary>
/// An item that is dragged out of a list: its picture follows the finger, and whoever takes it where it is let go calls <see cref="Land"/>,
/// or else <see cref="PushBack"/>. A finger that goes along the list scrolls it instead.
/// </summary>
public abstract class DragItem : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    private const float FlyBackSeconds = 0.3f;

    /// <summary>Stands above the items that can be dragged, and lets one go at a time.</summary>
    public SetParentForDragItem? setParentForDragItem => GetInParents<SetParentForDragItem>(true);
    public bool isDraging { get; private set; }
    public Vector3 lastPos { get; private set; }

    /// <summary>What follows the finger.</summary>
    protected abstract Image Picture { get; }

    /// <summary>Asked only below a <see cref="SetParentForDragItem"/>.</summary>
    protected virtual bool CanDrag => true;

    /// <summary>The finger takes it along.</summary>
    protected virtual void Lift() { }

    /// <summary>Let go over a place of the screen.</summary>
    protected abstract void Drop(Vector3 place);

    /// <summary>A list that still runs stands, as under any other finger.</summary>
    public void OnInitializePotentialDrag(PointerData data) => Transform.Parent?.Object.GetInParents<ScrollView>()?.OnInitializePotentialDrag(data);

    public void OnBeginDrag(PointerData data)
    {
        var host = setParentForDragItem;
        if (Transform.Parent?.Object.GetInParents<ScrollView>() is { } list && (host == null || GoesAlong(list, data)))
        {
            data.Drag = list.Object;
            list.OnBeginDrag(data);
            return;
        }
        if (host is not { isDraging: false, dragImage: { } image } || !CanDrag) return;
        host.isDraging = isDraging = true;
        data.CanClick = false;
        Lift();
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
        Drop(setParentForDragItem!.dragImage!.Transform.Position);
    }

    /// <summary>The picture flies back to where it was taken. Until it is there nothing else can be dragged.</summary>
    public void PushBack()
    {
        var image = setParentForDragItem!.dragImage!.Transform;
        var top = (Picture.Transform.Position + lastPos) / 2 + Vector3.UnitY;
        Tween.Path(image, [image.Position, top with { Z = lastPos.Z }, lastPos], FlyBackSeconds).Eased(Ease.OutBounce).OnDone(Land);
    }

    public void Land() => setParentForDragItem!.LetGo();

    /// <summary>An item that disappears under the finger is dragged no more.</summary>
    protected override void OnDisabled()
    {
        if (isDraging) setParentForDragItem?.LetGo();
        isDraging = false;
    }

    private static bool GoesAlong(ScrollView list, PointerData data)
    {
        var way = Vector2.Abs(data.Position - data.PressPosition);
        return way.X > way.Y ? list.horizontal : list.vertical;
    }
}
