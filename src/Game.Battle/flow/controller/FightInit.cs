namespace Game.Battle;

/// <summary>Hands the battle to the screens when its scene starts.</summary>
public sealed class FightInit : Component
{
    protected override void OnStarted()
    {
        CommonMgr.mInstance.SetFightInterface(new FightImplemention());
        // The battle's file is damaged. Without this event the screens would wait forever.
        if (GameControl.Instance == null) UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.LevelMissing));
    }
}
