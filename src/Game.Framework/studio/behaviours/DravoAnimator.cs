namespace Game.Framework;

/// <summary>Sets the animator to a point of a state, in the layer that has this state.</summary>
public sealed class DravoAnimator : Component
{
    [DravoInspectorLabel("动画名称")] public string anim = "";
    /// <summary>From 0 (start) to 1 (end).</summary>
    [DravoInspectorLabel("时间")]
    [DravoInspectorButton("播放", nameof(PlayAnim))]
    public float time;

    public void PlayAnim()
    {
        if (Get<Animator>() is not { } animator)
        {
            DravoLog.Error("找不到动画控制器");
            return;
        }
        animator.Play(anim, time);
        animator.Evaluate();
    }
}
