using System.Numerics;

namespace Game.Data;

/// <summary>How the screens control the battle. Without a current hero, methods that need one do nothing and return false or 0.</summary>
public interface FightInterface
{
    /// <summary>Builds the scenery over several frames; the progress rises to 0.3.</summary>
    void LoadBuilds();
    /// <summary>Creates the enemies; the progress rises to 0.2.</summary>
    void LoadEnemys();
    /// <summary>Brings in the heroes; the progress rises to 0.2.</summary>
    void LoadPlayers();
    /// <summary>The progress of the current loading step.</summary>
    float GetLoadPercent();

    void SetPlayerAttack();
    void SetPlayerWillAttack(bool isWillAttack);
    void SetPlayerJump();
    void SetPlayerStop();
    /// <summary>(-1, false, true) goes left, (1, true, false) right.</summary>
    void SetPlayerMove(float dir, bool right, bool left);

    /// <summary>Seconds until the skill is ready; 0 when it is.</summary>
    float CheckSkillCD(int skillI);
    bool SetSkill(int skillI);
    /// <summary>The skill button was released, which ends a charged skill.</summary>
    void SetCharge(int skillI);
    bool SetPlayerZhanSha();
    bool SetPlayerLaserZhansha();
    void PlayerRevive();

    /// <summary>Draws the passive skill of a new card; -1 when it gets none.</summary>
    int GetCardSkillIndex(int cardId);
    /// <summary>"NAME_DESCRIPTION" of the passive skill of an owned card, empty when it has none.</summary>
    string GetCardSkillInfo(int cardId, int index);

    LevelInformation GetLevelInfo();
    /// <summary>The hero's position in the world, or the middle of the body if the hero has fallen.</summary>
    Vector3 GetPlayerPosition();
    void SetCapsuleSkill(int skillId, int level);
    bool CheckGameNomalState();
    bool CanSetSkill();
    void SetFinalChallengeRevail();
    bool CheckPet();
    void SetPetOut();
    bool CheckCanShowGift();
}

/// <summary>Where the level starts and ends along its way.</summary>
public struct LevelInformation
{
    public float startZ;
    public float endZ;
    /// <summary>Whether there is a goal to walk to.</summary>
    public bool showFlag;
}
