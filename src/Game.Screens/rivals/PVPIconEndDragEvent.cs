namespace Game.Screens;

/// <summary>A hero was dragged from a slot of the team and dropped.</summary>
public sealed class PVPIconEndDragEvent(PVPRoleHeadIconItem iconItem) : UGameEvent(PVPIconEndDragEventTag)
{
    public const string PVPIconEndDragEventTag = "PVPIconEndDragEvent";

    public PVPRoleHeadIconItem IconItem = iconItem;
}
