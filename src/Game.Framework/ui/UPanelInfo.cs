namespace Game.Framework;

/// <summary>A screen's template and its settings.</summary>
public sealed class UPanelInfo
{
    public SceneObject? trans;
    public UPanelType type;
    public bool canReturn;
    public bool destoryOnLoad;
    /// <summary>Replaces the default action of Back.</summary>
    public Action? retFunc;

    public UPanelInfo() { }

    public UPanelInfo(SceneObject? trans, UPanelType type, bool canReturn, bool destoryOnLoad, Action? retFunc)
    {
        this.trans = trans;
        this.type = type;
        this.canReturn = canReturn;
        this.destoryOnLoad = destoryOnLoad;
        this.retFunc = retFunc;
    }
}
