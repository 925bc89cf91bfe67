namespace Game.Framework;

public enum UPanelType
{
    /// <summary>Fills the display; closing it by Back brings back the one below.</summary>
    普通界面,
    /// <summary>Lies above all normal screens and leaves the way back as soon as it is hidden.</summary>
    弹窗界面,
}
