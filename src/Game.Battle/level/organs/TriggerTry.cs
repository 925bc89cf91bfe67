namespace Game.Battle;

public sealed class TriggerTryData : IDataSerializable
{
    public int rolesId;

    public void Serialize(DataSerializer data) => data.Serialize("rolesId", ref rolesId);
}

/// <summary>Offers a hero to try out, in a level that is still to be passed.</summary>
public sealed class TriggerTry : Component, IStorage<TriggerTryData>
{
    public int rolesId;

    public void Deserialize(TriggerTryData data)
    {
        var offeredHeroId = ServerDataControl.instance?.CurLevelTryRole(DataManager.Instance.selectChapterI) ?? -1;
        rolesId = offeredHeroId != -1 ? offeredHeroId : data.rolesId;
        if (GameControl.Instance is { } battle) battle.TryPlayerId = rolesId;
    }

    public TriggerTryData Serialize() => new() { rolesId = rolesId };

    public void Try()
    {
        var profile = DataManager.Instance;
        if (profile.selectChapterI != profile.savePassChapterI + 1 || UDataSupport.Instance.GetItemCount(rolesId) > 0) return;
        UGameEventDispatcher.dispatcherEvent(this, new TryEvent((RolesId)rolesId, TryStep.NoticeUI));
    }
}
