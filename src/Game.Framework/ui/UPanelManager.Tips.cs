using System.Numerics;

namespace Game.Framework;

/// <summary>Short notices that float over the screens and go by themselves.</summary>
public sealed partial class UPanelManager
{
    /// <summary>What a press sounds like that can't be followed.</summary>
    public const string Refused = "interface/error";
    /// <summary>And one that has gone well, or has raised something.</summary>
    public const string Done = "interface/tip", Risen = "ac_upLvSound";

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

    /// <summary>Pushes the notices up that are still there. All of them stand on their lower edge.</summary>
    private void MakeRoom(Transform place, float height)
    {
        foreach (var older in TipRoot?.Transform.Children ?? [])
        {
            if (older != place) older.LocalPosition += new Vector3(0, height, 0);
        }
    }

    /// <summary>Most of them say why something can't be done, and sound like it; others bring a sound of their own, or none.</summary>
    public void ShowTips(string tip, string sound = Refused)
    {
        UButton.PlaySound(sound);
        tipHandler?.Invoke(tip);
    }

    public void ShowAlertTip(string tips)
    {
        if (tipsPrefab == null) return;
        var place = new SceneObject("tip", TipRoot?.Transform, isRect: true);
        place.Transform.LocalPosition = tipsStartPos;
        var tip = tipsPrefab.Copy(place.Transform);
        tip.Transform.LocalScale = Vector3.One;
        tip.Transform.LocalPosition = Vector3.Zero;
        tip.Show();
        tip.Get<UAlertTipItem>()?.SetText(tips);
        // Its height is that of its words.
        UISystem.Arrange();
        MakeRoom(place.Transform, (tip.Transform as UIRect)?.Height ?? 0);
        if (tip.Get<TweenComponent>() is { } motion) motion.OnDone(place.Destroy).Play();
        else DravoLog.Error("the tip template has no TweenComponent; give it one or install a handler of your own");
    }
}
