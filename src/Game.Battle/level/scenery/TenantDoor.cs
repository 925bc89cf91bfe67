namespace Game.Battle;

/// <summary>The door of a tenant. With each beaten monster the next door, from left to right, is marked as free.</summary>
public sealed class TenantDoor : Component
{
    private const float TurnSeconds = 0.6f;

    private LevelPart? part;
    private int beatenCount;
    private bool isFree;

    protected override void OnEnabled()
    {
        part ??= GetInChildren<LevelPart>();
        this.Listen<KillEnemyEvent>(KillEnemyEvent.EVENT_TAG, _ => CountKill());
    }

    protected override void Update()
    {
        if (isFree) part?.Advance(TurnSeconds);
    }

    private void CountKill()
    {
        beatenCount++;
        var doorsToTheLeft = World.All<TenantDoor>().Count(door => door.Transform.Position.Z < Transform.Position.Z);
        if (beatenCount > doorsToTheLeft) isFree = true;
    }
}
