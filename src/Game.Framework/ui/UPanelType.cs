namespace Game.Framework;

public enum UPanelType
{
    /// <summary>Fills the display; closing it with Back returns to the previous one.</summary>
    普通界面,
    /// <summary>Appears above all full screens, and is removed from the history when hidden.</summary>
    弹窗界面,
}
