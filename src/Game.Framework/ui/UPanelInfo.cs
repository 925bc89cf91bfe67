namespace Game.Framework;

/// <summary>A screen's template and what it says about itself.</summary>
public sealed class UPanelInfo
{
    public SceneObject? trans;
    public UPanelType type;
    public bool canReturn;
    public bool destoryOnLoad;
    /// <summary>What Back does instead of closing the screen.</summary>
    public Action? retFunc;

    public UPanelInfo() { }

    public UPanelInfo(SceneObject? trans, UPanelType type, bool canReturn, bool destoryOnLoad, Action? retFunc)
        => (this.trans, this.type, this.canReturn, this.destoryOnLoad, this.retFunc) = (trans, type, canReturn, destoryOnLoad, retFunc);
}
