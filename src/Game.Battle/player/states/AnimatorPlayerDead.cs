namespace Game.Battle;

/// <summary>The hero falls. The consequences for the battle follow at the end of the animation.</summary>
public sealed class AnimatorPlayerDead : PlayerBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.Dead;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        target.CtlPlayer = false;
        target.IsGravity = true;
        if (target.roleBaseType == RoleBaseType.AidPlayer) Battle?.ChangeEnemyTarget(target);
        if (target.IsUser) Battle?.NoticeEnemy(Enemy.StopReason.游戏结束);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (state.NormalisedTime <= 1) return;
        if (target.roleBaseType == RoleBaseType.Pet)
        {
            DismissCompanion(target);
            return;
        }
        if (target.roleType == RolesId.菲洛特) DismissCompanion(target.IsUser ? Battle?.curPet : Battle?.curPVPPet);
        EnterState(PlayerStateType.WillDead);
    }

    /// <summary>Removes a companion. Monsters that attacked it turn to the player's hero.</summary>
    private static void DismissCompanion(Player? pet)
    {
        if (pet is not { Object.ActiveSelf: true }) return;
        pet.Object.Hide();
        pet.HideBlood();
        if (Battle is { curPlayer: { } user } battle) battle.ChangeEnemyTarget(user);
    }
}
