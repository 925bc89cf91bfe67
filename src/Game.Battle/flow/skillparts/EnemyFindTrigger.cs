namespace Game.Battle;

/// <summary>Hits everyone in the way of a dash, and reports when the dash reaches its target.</summary>
public sealed class EnemyFindTrigger : RoleSpawn
{
    /// <summary>The skill whose next part is skipped when the target is reached.</summary>
    public NormalSkill? normalSkill;

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (roleSelf is not Player player || other.GetInParents<RoleBase>(true) is not { } hitFighter || hitFighter == player) return;
        // Outside duels all heroes are on the same side.
        if (hitFighter is Player && !DataManager.Instance.GetIsPVP) return;
        if (hitFighter != player.roleFind)
        {
            DealHit(hitFighter);
            return;
        }
        if (normalSkill is { Object.ActiveSelf: true }) normalSkill.isSkipNextSkill = true;
        Object.Hide();
        // The sender tells whose dash this is, because the dashes of all heroes listen.
        UGameEventDispatcher.dispatcherEvent(player, new UGameEvent(EventTags.EnemyFindTrigger));
    }
}
