namespace Game.Framework;

/// <summary>Sets the sorting order of its object's renderers.</summary>
public sealed class DravoSortingOrder : Component
{
    [DravoInspectorLabel("绘制顺序")] public int sortingOrder = 200;
    [DravoInspectorLabel("自动设置")]
    [DravoInspectorButton("查看", nameof(GetOrder))]
    [DravoInspectorButton("设置", nameof(SetOrder))]
    public bool autoPlay = true;

    public void SetOrder()
    {
        foreach (var renderer in Object.GetAll<Renderer>()) renderer.order = sortingOrder;
    }

    public void GetOrder()
    {
        foreach (var renderer in Object.GetAll<Renderer>()) DravoLog.Log("当前序列", renderer.order);
    }

    public void SetSortingOrder()
    {
        SetOrder();
        Enabled = false;
    }

    protected override void OnStarted()
    {
        if (autoPlay) SetSortingOrder();
    }
}
