namespace Game.Battle;

/// <summary>Hands the battle to the screens when its scene starts.</summary>
public sealed class FightInit : Component
{
    protected override void OnStarted()
    {
        CommonMgr.mInstance.SetFightInterface(new FightImplemention());
        // Its file is damaged, and whoever waits for it would wait for ever.
        if (GameControl.Instance == null) UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.LevelMissing));
    }
}
