namespace Game.Battle;

/// <summary>The door of somebody who lives here. With each monster that falls the next one, from left to right, says that it is free.</summary>
public sealed class TenantDoor : Component
{
    private const float TurnTime = 0.6f;

    private LevelPart? part;
    private int fallen;
    private bool isFree;

    protected override void OnEnabled()
    {
        part ??= GetInChildren<LevelPart>();
        this.Listen<KillEnemyEvent>(KillEnemyEvent.EVENT_TAG, _ => Count());
    }

    protected override void Update()
    {
        if (isFree) part?.Advance(TurnTime);
    }

    private void Count()
    {
        fallen++;
        isFree |= fallen > World.All<TenantDoor>().Count(door => door.Transform.Position.Z < Transform.Position.Z);
    }
}
