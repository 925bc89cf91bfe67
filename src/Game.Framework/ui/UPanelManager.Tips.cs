using System.Numerics;

namespace Game.Framework;

/// <summary>Short notices that appear over the screens and disappear automatically.</summary>
public sealed partial class UPanelManager
{
    /// <summary>The sound for an action that isn't possible.</summary>
    public const string RefusalSound = "interface/error";
    public const string SuccessSound = "interface/tip";
    public const string UpgradeSound = "ac_upLvSound";

    public SceneObject? TipRoot;
    public SceneObject? tipsPrefab;
    /// <summary>The start position of a notice in its root.</summary>
    public Vector3 tipsStartPos;

    private Action<string>? tipHandler;

    /// <summary>Replaces the handler that shows notices; removing any handler restores the default.</summary>
    public event Action<string> ShowTipEvent
    {
        add => tipHandler = value;
        remove => tipHandler = ShowAlertTip;
    }

    /// <summary>Moves older notices up to make room. Their origin is at the lower edge.</summary>
    private void MoveOlderTipsUp(Transform newTip, float height)
    {
        foreach (var olderTip in TipRoot?.Transform.Children ?? [])
        {
            if (olderTip != newTip) olderTip.LocalPosition += new Vector3(0, height, 0);
        }
    }

    /// <summary>Shows a notice. Most of them explain why an action isn't possible, so that sound is the default; pass another one, or none.</summary>
    public void ShowTips(string tip, string sound = RefusalSound)
    {
        UButton.PlaySound(sound);
        tipHandler?.Invoke(tip);
    }

    public void ShowAlertTip(string tips)
    {
        if (tipsPrefab == null) return;
        var tipHolder = new SceneObject("tip", TipRoot?.Transform, isRect: true);
        tipHolder.Transform.LocalPosition = tipsStartPos;
        var tip = tipsPrefab.Copy(tipHolder.Transform);
        tip.Transform.LocalScale = Vector3.One;
        tip.Transform.LocalPosition = Vector3.Zero;
        tip.Show();
        tip.Get<UAlertTipItem>()?.SetText(tips);
        // The layout determines the notice's height from its text.
        UISystem.Arrange();
        MoveOlderTipsUp(tipHolder.Transform, (tip.Transform as UIRect)?.Height ?? 0);
        if (tip.Get<TweenComponent>() is { } tween) tween.OnDone(tipHolder.Destroy).Play();
        else DravoLog.Error("the tip template needs a TweenComponent, which ends the tip");
    }
}
