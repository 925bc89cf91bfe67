namespace Game.Data;

/// <summary>
/// The balancing tables, read once and kept for the whole run. A broken table is named in the log and stays empty;
/// the game starts with the rest.
/// </summary>
public sealed partial class ConfigData : Component
{
    private static ConfigData? _instance;

    public Dictionary<int, Dictionary<int, Dictionary<int, Hero_Data>>> roleConfigData = [];
    public Dictionary<int, Dictionary<int, Hero_PointData>> rolePointLevelData = [];
    public Dictionary<int, Dictionary<int, Monster_Data>> enemyConfigdata = [];
    public Dictionary<int, Dictionary<int, PropertyDamage_Data>> propertyDamageConfigData = [];
    public Dictionary<int, Dictionary<int, Property_Data>> propertyConfigData = [];
    public Dictionary<int, Dictionary<int, Rune_Data>> runeConfigData = [];
    public Dictionary<int, Dictionary<int, RuneBuff_Data>> runeBuffConfigData = [];
    public Dictionary<int, Endless_Data> endlessConfigData = [];
    public Dictionary<int, Dictionary<int, Equip_Data>> equipConfigData = [];
    public Dictionary<int, Device_Data> deviceConfigData = [];
    public Dictionary<int, Device_Unity_Data> deviceUnityData = [];
    public Dictionary<int, Dictionary<int, Dictionary<int, Device_AdditiveAttr_Data>>> deviceAdditiveAttrData = [];
    public Dictionary<int, Dictionary<int, DeviceSlot_Data>> deviceSlotData = [];
    public Dictionary<int, Dictionary<int, SkillDamdge>> skillDamageConfigData = [];
    /// <summary>The rows of the table in file order.</summary>
    public List<StageProduce_Data> levelProduceConfigList = [];
    public Dictionary<int, StageProduce_Data> levelProduceConfigData = [];
    public Dictionary<int, DropLibraryData> dropLibraryData = [];
    public Dictionary<int, Box_Data> levelBoxConfigData = [];
    public Dictionary<int, Dictionary<int, Rewards_Data>> rewardsConfigData = [];
    public Dictionary<int, Dictionary<int, HallowData>> hallowConfigData = [];
    public Dictionary<int, Dictionary<int, Card_Data>> cardConfigData = [];
    public Dictionary<int, GiftData> giftConfigData = [];
    public Dictionary<int, Dictionary<int, Rec_RewardData>> rewardConfigData = [];
    public Dictionary<int, Dictionary<int, GeneUpData>> geneUpConfigData = [];
    public Dictionary<int, Dictionary<int, CapsuleData>> capsuleConfidData = [];
    public Dictionary<int, Dictionary<int, Dictionary<int, Trial_Data>>> trialConfigData = [];
    public Dictionary<int, Dictionary<int, CapsuleLink_Data>> capsuleLinkConfigData = [];
    public Dictionary<int, Dictionary<int, CapsuleLinkSkill_Data>> capsuleLinkSkillConfigData = [];
    public Dictionary<int, DropLibraryData> finalChallengeBoxData = [];
    public Dictionary<int, Dictionary<int, Pet_Data>> petConfigData = [];
    public Dictionary<int, Dictionary<int, Skin_Data>> skinConfigData = [];

    /// <summary>The tables; read at the first use.</summary>
    public static ConfigData Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            _instance = World.First<ConfigData>();
            return _instance ??= new SceneObject(nameof(ConfigData)).Add<ConfigData>();
        }
    }

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        loadConfigData();
    }

    public void loadConfigData()
    {
        Load<Hero_Data>(ConstData.RoleCofigDataPath, rows => roleConfigData = GetRoleDicConfig(rows));
        Load<Hero_PointData>(ConstData.RolePointDataPath, rows => rolePointLevelData = GetRolePointConfig(rows));
        Load<Monster_Data>(ConstData.EnemyCofigDataPath, rows => enemyConfigdata = GetEnemyDicConf(rows));
        Load<PropertyDamage_Data>(ConstData.PropertyDamageCofigDataPath, rows => propertyDamageConfigData = GetpropertyDamageDicConf(rows));
        Load<Property_Data>(ConstData.PropertyConfigDataPath, rows => propertyConfigData = GetpropertyConf(rows));
        Load<Rune_Data>(ConstData.RuneCofigDataPath, rows => runeConfigData = GetRuneDicConfig(rows));
        Load<RuneBuff_Data>(ConstData.RuneBuffConfigDataPath, rows => runeBuffConfigData = GetRuneBuffDicConfig(rows));
        Load<Endless_Data>(ConstData.EndlessConfigDataPath, rows => endlessConfigData = GetEndlessDicConfig(rows));
        Load<Equip_Data>(ConstData.EquipCofigDataPath, rows => equipConfigData = GetEquipDicConfig(rows));
        Load<Device_Data>(ConstData.DeviceCofigDataPath, rows => deviceConfigData = GetDeviceDicConfig(rows));
        Load<Device_Unity_Data>(ConstData.DeviceUnityCofigDataPath, rows => deviceUnityData = GetDeviceUnityDicConfig(rows));
        Load<Device_AdditiveAttr_Data>(
            ConstData.DeviceAdditiveAttrCofigDataPath, rows => deviceAdditiveAttrData = GetDeviceAdditiveAttrDicConfig(rows));
        Load<DeviceSlot_Data>(ConstData.DeviceSlotCofigDataPath, rows => deviceSlotData = GetDeviceSlotConfig(rows));
        Load<SkillDamdge>(ConstData.SkillDamageCofigDataPath, rows => skillDamageConfigData = GetSkillDamdgeDicConf(rows));
        Load<StageProduce_Data>(ConstData.StageProduceCofigDataPath, rows => levelProduceConfigData = GetStageProduceDicConf(rows));
        Load<DropLibraryData>(ConstData.DropLibraryConfigDataPath, rows => dropLibraryData = GetDropLibraryDicConf(rows));
        Load<Box_Data>(ConstData.BoxConfigDataPath, rows => levelBoxConfigData = GetBoxDicConf(rows));
        Load<Rewards_Data>(ConstData.RewardsCofigDataPath, rows => rewardsConfigData = GetRewardsDicConf(rows));
        Load<HallowData>(ConstData.HallowCofigDataPath, rows => hallowConfigData = GetHallowDicConf(rows));
        Load<Card_Data>(ConstData.CardConfigDataPath, rows => cardConfigData = GetCardDicConfig(rows));
        Load<GiftData>(ConstData.GiftCofigDataPath, rows => giftConfigData = GetGiftDicConfig(rows));
        Load<Rec_RewardData>(ConstData.Res_RewardCofigDataPath, rows => rewardConfigData = GetRewardDicConfig(rows));
        Load<GeneUpData>(ConstData.GeneUpDataCofigPath, rows => geneUpConfigData = GetGeneUpDicConfig(rows));
        Load<CapsuleData>(ConstData.CapsuleDataCofigPath, rows => capsuleConfidData = GetCapsuleDicConfig(rows));
        Load<Trial_Data>(ConstData.TrialDataCofigPath, rows => trialConfigData = GetTrialDicConfig(rows));
        Load<CapsuleLink_Data>(ConstData.CapsuleLinkDataCofigPath, rows => capsuleLinkConfigData = GetCapsuleLinkDicConfig(rows));
        Load<CapsuleLinkSkill_Data>(
            ConstData.CapsuleLinkSkillDataCofigPath, rows => capsuleLinkSkillConfigData = GetCapsuleLinkSkillDicConfig(rows));
        Load<DropLibraryData>(ConstData.FinalChallengeBoxData, rows => finalChallengeBoxData = GetDropLibraryDicConf(rows));
        Load<Pet_Data>(ConstData.PetConfigDataPath, rows => petConfigData = GetPetDataConf(rows));
        Load<Skin_Data>(ConstData.SkinConfigDataPath, rows => skinConfigData = GetSkinDataConf(rows));
    }

    private static void Load<TRow>(string path, Action<List<TRow>> assign) where TRow : class, new()
    {
        try
        {
            assign(ReadXML<TRow>.ReadElements(path));
        }
        catch (Exception error) when (error is InvalidDataException or System.Xml.XmlException)
        {
            DravoLog.Error($"{path}: {error.Message}");
        }
    }
}
