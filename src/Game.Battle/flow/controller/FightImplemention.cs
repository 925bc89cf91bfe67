using System.Numerics;

namespace Game.Battle;

/// <summary>The battle's interface to the screens. Stateless: forwards all calls to the current battle and its hero.</summary>
public sealed class FightImplemention : FightInterface
{
    /// <summary>A fallen hero lies on his back, with the middle of his body this far behind his position.</summary>
    private const float FallenBodyOffset = 0.5f;

    private static GameControl? Battle => GameControl.Instance;
    private static Player? Hero => GameControl.Instance?.curPlayer;

    public void LoadBuilds() => Battle?.LoadBuilds();
    public void LoadEnemys() => Battle?.LoadEnemys();
    public void LoadPlayers() => Battle?.LoadPlayers();
    public float GetLoadPercent() => Battle?.loadedAssetPercent ?? 0;

    public void SetPlayerAttack() => Hero?.SetAttack();

    public void SetPlayerWillAttack(bool isWillAttack)
    {
        if (Hero is { } hero) hero.willAttack = isWillAttack;
    }

    public void SetPlayerJump() => Hero?.SetJump();

    public void SetPlayerStop()
    {
        if (Hero is { IsAutoFight: false } hero) hero.StopMove();
    }

    public void SetPlayerMove(float dir, bool right, bool left)
    {
        Hero?.SetMove(dir);
        Hero?.SetMoveControlDir(right, left);
    }

    public float CheckSkillCD(int skillI) => Hero?.CheckSkillCD(Hero.SkillOf(skillI)) ?? 0;
    public bool SetSkill(int skillI) => Hero?.SetSkill(Hero.SkillOf(skillI)) ?? false;
    public void SetCharge(int skillI) => Hero?.SetCharge(Hero.SkillOf(skillI));
    public bool SetPlayerZhanSha() => Hero?.SetSkillForKO() ?? false;
    public bool SetPlayerLaserZhansha() => Hero?.SetSkillForLaserKO() ?? false;

    public void PlayerRevive()
    {
        DataManager.Instance.playerHPInfo?.Relive();
        Hero?.SetRelive();
    }

    public int GetCardSkillIndex(int cardId) => GameGlobal.GetCardSkillIndex(cardId);
    public string GetCardSkillInfo(int cardId, int index) => GameGlobal.GetCardSkillInfo(cardId, index);

    /// <summary>The extent of the whole level, not only of the part that is open now.</summary>
    public LevelInformation GetLevelInfo()
    {
        if (CameraManager.Instance is not { oriDoorTFs: [var start, var end] }) return default;
        var goal = Battle?.roadEndGoal;
        return new() { startZ = start.Position.Z, endZ = goal?.Transform.Position.Z ?? end.Position.Z, showFlag = goal != null };
    }

    public Vector3 GetPlayerPosition()
    {
        if (Hero is not { } hero) return default;
        return hero.curHp > 0 ? hero.Transform.Position : hero.Transform.Position - hero.Transform.Forward * FallenBodyOffset;
    }

    public void SetCapsuleSkill(int skillId, int level) => Hero?.AddCapsuleAttr(DataManager.Instance.GetCapsuleLinkAdd(skillId, level));
    public bool CheckGameNomalState() => Hero?.CtlPlayer ?? false;
    public bool CanSetSkill() => Hero?.CanSetSkill() ?? false;
    public void SetFinalChallengeRevail() => Battle?.RevialFinalChallenge();
    public bool CheckPet() => Battle?.curPet is { Object.ActiveInTree: true, StateType: not PlayerStateType.Dead };
    public void SetPetOut() => Battle?.curPet?.SetPetOut();
    public bool CheckCanShowGift() => Hero is not { StateType: PlayerStateType.Skill };
}
