namespace Game.Battle;

/// <summary>Calls a hero's companion.</summary>
public sealed class CallPet : Component
{
    protected override void OnEnabled()
    {
        var isRival = GetInParents<Player>(true) is { roleBaseType: RoleBaseType.PVPPlayer };
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(isRival ? EventTags.InitPVPPet : EventTags.InitPet));
    }
}
