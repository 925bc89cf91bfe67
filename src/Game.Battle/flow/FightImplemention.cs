namespace Game;

/// <summary>The battle as the screens see it. It keeps nothing itself: all goes to the battle of the loaded scene.</summary>
public sealed class FightImplemention : FightInterface
{
    private static GameControl? Battle => GameControl.Instance;

    public void LoadBuilds() => Battle?.LoadBuilds();
    public void LoadEnemys() => Battle?.LoadEnemys();
    public void LoadPlayers() => Battle?.LoadPlayers();
    public float GetLoadPercent() => Battle?.loadedAssetPercent ?? 0;

    // Nobody can be led yet: without a hero in play nothing happens, and every answer is no.
    public void SetPlayerAttack() { }
    public void SetPlayerWillAttack(bool isWillAttack) { }
    public void SetPlayerJump() { }
    public void SetPlayerStop() { }
    public void SetPlayerMove(float dir, bool right, bool left) { }
    public float CheckSkillCD(int skillI) => 0;
    public bool SetSkill(int skillI) => false;
    public void SetCharge(int skillI) { }
    public bool SetPlayerZhanSha() => false;
    public bool SetPlayerLaserZhansha() => false;
    public void PlayerRevive() { }
    public void SetCapsuleSkill(int skillId, int level) { }
    public bool CheckGameNomalState() => false;
    public bool CanSetSkill() => false;
    public void SetFinalChallengeRevail() { }
    public bool CheckPet() => false;
    public void SetPetOut() { }
    public bool CheckCanShowGift() => false;

    public int GetCardSkillIndex(int cardId) => CardSkills.Draw(cardId);
    public string GetCardSkillInfo(int cardId, int index) => "";

    public LevelInformation GetLevelInfo() => new() { startZ = 0, endZ = Battle?.RoadLength ?? 0, showFlag = false };
}
