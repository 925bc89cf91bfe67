namespace Game.Data;

/// <summary>The paths of the tables, and the physics layers of the battle.</summary>
public static class ConstData
{
    public const string RoleCofigDataPath = "ConfigData/Hero_Data";
    public const string RolePointDataPath = "ConfigData/Hero_PointData";
    public const string EnemyCofigDataPath = "ConfigData/Monster_Data";
    public const string PropertyDamageCofigDataPath = "ConfigData/PropertyDamage_Data";
    public const string PropertyConfigDataPath = "ConfigData/Property_Data";
    public const string RuneCofigDataPath = "ConfigData/Rune_Data";
    public const string RuneBuffConfigDataPath = "ConfigData/RuneBuff_Data";
    public const string EndlessConfigDataPath = "ConfigData/Endless_Data";
    public const string EquipCofigDataPath = "ConfigData/Equip_Data";
    public const string DeviceCofigDataPath = "ConfigData/Device_Data";
    public const string DeviceUnityCofigDataPath = "ConfigData/Device_Unity_Data";
    public const string DeviceAdditiveAttrCofigDataPath = "ConfigData/Device_AdditiveAttr_Data";
    public const string DeviceSlotCofigDataPath = "ConfigData/DeviceSlot_Data";
    public const string SkillDamageCofigDataPath = "ConfigData/SkillDamage_Data";
    public const string SkillLevelUpCofigDataPath = "ConfigData/SkillLevelUp_Data";
    public const string StageProduceCofigDataPath = "ConfigData/StageProduce_Data";
    public const string DropLibraryConfigDataPath = "ConfigData/DropLibrary_Data";
    public const string BoxConfigDataPath = "ConfigData/Box_Data";
    public const string RewardsCofigDataPath = "ConfigData/Rewards_Data";
    public const string LevelTargetCofigDataPath = "ConfigData/StarTarget_Data";
    public const string HallowCofigDataPath = "ConfigData/Hallow_Data";
    public const string CardConfigDataPath = "ConfigData/Card_Data";
    public const string FinalChallengeBoxData = "ConfigData/FinalChallengeBox_Data";
    public const string PetConfigDataPath = "ConfigData/Pet_Data";
    public const string SkinConfigDataPath = "ConfigData/Skin_Data";
    public const string GiftCofigDataPath = "ConfigData/Gift_Data";
    public const string Res_RewardCofigDataPath = "ConfigData/ResReward_Data";
    public const string GeneUpDataCofigPath = "ConfigData/GeneUp_Data";
    public const string CapsuleDataCofigPath = "ConfigData/Capsule_Data";
    public const string CapsuleLinkDataCofigPath = "ConfigData/CapsuleLink_Data";
    public const string TrialDataCofigPath = "ConfigData/Trial_Data";
    public const string CapsuleLinkSkillDataCofigPath = "ConfigData/CapsuleLinkSkill_Data";

    public const float RoleMaxSpeeY = 30f;

    public static int PlayerLayer => Layers.Find("player");
    public static int GroundLayer => Layers.Find("ground");
    public static int EnemyLayer => Layers.Find("Enemy");
    public static int ShieldLayer => Layers.Find("Shield");
    public static int PlayerOnlyLayer => Layers.Find("PlayerOnly");
    public static int PlayerAndEnemyLayer => Layers.Find("PlayerAndEnemy");

    public static uint PlayerLayerMask => 1u << PlayerLayer;
    public static uint GroundLayerMask => 1u << GroundLayer;
    public static uint EnemyLayerMask => 1u << EnemyLayer;
    public static uint ShieldLayerMask => 1u << ShieldLayer;
    public static uint PlayerOnlyMask => 1u << PlayerOnlyLayer;
    public static uint PlayerAndEnemyMask => 1u << PlayerAndEnemyLayer;
}
