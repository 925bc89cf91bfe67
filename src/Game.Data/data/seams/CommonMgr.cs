namespace Game.Data;

/// <summary>Holds the seams through which screens, data and battle meet.</summary>
public sealed class CommonMgr : DDOLSingleton<CommonMgr>
{
    /// <summary>The screens' side; absent until the screens start.</summary>
    public UIInterface? UI { get; private set; }
    /// <summary>The battle's side; absent until the first battle of a run.</summary>
    public FightInterface? FIGHT { get; private set; }

    /// <summary>The screen over the battle; absent while none is open.</summary>
    public HudInterface? HUD { get; private set; }

    public void SetUIInterface(UIInterface inf) => UI = inf;
    public void SetFightInterface(FightInterface inf) => FIGHT = inf;
    public void SetHudInterface(HudInterface? hud) => HUD = hud;
}
