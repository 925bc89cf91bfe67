namespace Game.Battle;

/// <summary>On a dash towards somebody: strikes all on the way and tells when he is reached.</summary>
public sealed class EnemyFindTrigger : RoleSpawn
{
    /// <summary>Its main part is skipped then.</summary>
    public NormalSkill? normalSkill;

    protected override void OnTriggerEnter(SceneObject other)
    {
        if (roleSelf is not Player player || other.GetInParents<RoleBase>(true) is not { } met || met == player) return;
        // Outside of duels all heroes are friends.
        if (met is Player && !DataManager.Instance.GetIsPVP) return;
        if (met != player.roleFind)
        {
            Deal(met);
            return;
        }
        if (normalSkill is { Object.ActiveSelf: true }) normalSkill.isSkipNextSkill = true;
        Object.Hide();
        // Sent by the dasher: everybody's dash listens.
        UGameEventDispatcher.dispatcherEvent(player, new UGameEvent(EventTags.EnemyFindTrigger));
    }
}
