namespace Game.Screens;

/// <summary>A hero was dragged out of his place in the team and let go.</summary>
public sealed class PVPIconEndDragEvent(PVPRoleHeadIconItem iconItem) : UGameEvent(PVPIconEndDragEventTag)
{
    public const string PVPIconEndDragEventTag = "PVPIconEndDragEvent";

    public PVPRoleHeadIconItem IconItem = iconItem;
}
