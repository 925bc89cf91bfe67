namespace Game;

/// <summary>Hands the battle to the screens when its scene starts.</summary>
public sealed class FightInit : Component
{
    protected override void OnStarted() => CommonMgr.mInstance.SetFightInterface(new FightImplemention());
}
