namespace Game.Data;

/// <summary>Holds the interfaces through which screens, data and battle call each other.</summary>
public sealed class CommonMgr : DDOLSingleton<CommonMgr>
{
    /// <summary>The interface of the screens; null until they start.</summary>
    public UIInterface? UI { get; private set; }
    /// <summary>The interface of the battle; null until the first battle of a run.</summary>
    public FightInterface? FIGHT { get; private set; }

    /// <summary>The HUD; null while none is open.</summary>
    public HudInterface? HUD { get; private set; }

    public void SetUIInterface(UIInterface inf) => UI = inf;
    public void SetFightInterface(FightInterface inf) => FIGHT = inf;
    public void SetHudInterface(HudInterface? hud) => HUD = hud;
}
