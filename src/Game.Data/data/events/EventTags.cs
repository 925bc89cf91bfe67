namespace Game.Data;

/// <summary>Tags of events that carry no data.</summary>
public static class EventTags
{
    public const string EnemyFindTrigger = "EnemyFindTrigger";
    public const string PVPPlayerEndAttack = "PVPPlayerEndAttack";
    public const string PVPPlayerEndSkill = "PVPPlayerEndSkill";
    public const string PVPPlayerStartJump = "PVPPlayerStartJump";
    public const string PVPPlayerEndGas = "PVPPlayerEndGas";
    public const string TavelosDead = "TavelosDead";
    public const string SorvidaHurtPlayer = "SorvidaHurtPlayer";
    public const string ClickToEscapeStampede = "ClickToEscapeStampede";
    public const string EndPunch = "EndPunch";
    public const string ZorcrennithSlash = "ZorcrennithSlash";
    public const string PlayerDead = "PlayerDead";
    public const string PlayerReachEnd = "PlayerReachEnd";
    public const string EnemyWaves = "EnemyWaves";
    public const string StartCycleBG = "StartCycleBG";
    public const string BossHpDiffPercent = "BossHpDiffPercent";
    public const string OrganWarning = "OrganWarning";
    public const string CloseSwitchDoor = "CloseSwitchDoor";
    public const string ClickAutoFight = "ClickAutoFight";
    public const string ClickQTEHurtSky = "ClickQTEHurtSky";
    public const string ClickExplosiveGas = "ClickExplosiveGas";
    public const string ClickExitGame = "ClickExitGame";
    public const string PVPEndTime = "PVPEndTime";
    public const string PVPchangerole = "PVPchangerole";
    public const string UIChangePlayer = "UIChangePlayer";
    public const string ChangePlayerSuccess = "ChangePlayerSuccess";
    public const string SoftGuide = "SoftGuide";
    public const string InitPet = "InitPet";
    public const string InitPVPPet = "InitPVPPet";
    /// <summary>A battle can't begin: its level's file or the values of a hero are missing or damaged.</summary>
    public const string LevelMissing = "LevelMissing";
}
