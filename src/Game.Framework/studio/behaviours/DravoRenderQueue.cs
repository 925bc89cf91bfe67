namespace Game.Framework;

/// <summary>Sets the render queue of its object's materials; this affects all objects that share them.</summary>
public sealed class DravoRenderQueue : Component
{
    [DravoInspectorLabel("绘制顺序")] public int renderQueueBase = Material.DefaultQueue;
    [DravoInspectorLabel("自动设置")]
    [DravoInspectorButton("设置", nameof(SetQueue))]
    [DravoInspectorButton("查看", nameof(GetQueue))]
    public bool autoPlay = true;

    public void SetQueue()
    {
        foreach (var material in Materials()) material.Queue = renderQueueBase;
    }

    public void GetQueue()
    {
        foreach (var material in Materials()) DravoLog.Log("当前序列", material.Queue);
    }

    public void SetRenderQueue()
    {
        SetQueue();
        Enabled = false;
    }

    protected override void OnStarted()
    {
        if (autoPlay) SetRenderQueue();
    }

    private List<Material> Materials()
    {
        var renderers = Object.GetAll<Renderer>().ToList();
        var materials = renderers.Select(renderer => renderer.material).OfType<Material>().ToList();
        if (renderers.Count == 0) DravoLog.Error("当前对象找不到 渲染对象");
        else if (materials.Count == 0) DravoLog.Error("当前对象找不到 材质球");
        return materials;
    }
}
