using System.Numerics;

namespace Game;

/// <summary>Short notices that float over the screens and go by themselves.</summary>
public sealed partial class UPanelManager
{
    public SceneObject? TipRoot;
    public SceneObject? tipsPrefab;
    /// <summary>Where a notice begins, in its root.</summary>
    public Vector3 tipsStartPos;

    private Action<string>? tipHandler;

    /// <summary>One handler shows all tips: adding one replaces it, removing any brings back the usual one.</summary>
    public event Action<string> ShowTipEvent
    {
        add => tipHandler = value;
        remove => tipHandler = ShowAlertTip;
    }

    public void ShowTips(string tip) => tipHandler?.Invoke(tip);

    public void ShowAlertTip(string tips)
    {
        if (tipsPrefab == null) return;
        var tip = tipsPrefab.Copy(TipRoot?.Transform);
        tip.Transform.LocalScale = Vector3.One;
        tip.Transform.LocalPosition = tipsStartPos;
        tip.Show();
        tip.Get<UAlertTipItem>()?.SetText(tips);
        if (tip.Get<TweenComponent>() is { } motion) motion.OnDone(tip.Destroy).Play();
        else Log.Error("the tip template has no TweenComponent; give it one or install a handler of your own");
    }
}
