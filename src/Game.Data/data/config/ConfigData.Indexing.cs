namespace Game.Data;

/// <summary>How the rows of each table are keyed. In some tables a repeated key is an error, in others the first row counts.</summary>
public sealed partial class ConfigData
{
    public Dictionary<int, Dictionary<int, Dictionary<int, Hero_Data>>> GetRoleDicConfig(List<Hero_Data> rows)
        => IndexBy(rows, r => r.id, r => r.stars, r => r.level, keepsFirst: true);

    public Dictionary<int, Dictionary<int, Hero_PointData>> GetRolePointConfig(List<Hero_PointData> rows)
        => IndexBy(rows, r => r.stars, r => r.level, keepsFirst: false);

    public Dictionary<int, Dictionary<int, Monster_Data>> GetEnemyDicConf(List<Monster_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    public Dictionary<int, Dictionary<int, PropertyDamage_Data>> GetpropertyDamageDicConf(List<PropertyDamage_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    public Dictionary<int, Dictionary<int, Property_Data>> GetpropertyConf(List<Property_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);
    public Dictionary<int, Dictionary<int, Rune_Data>> GetRuneDicConfig(List<Rune_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    public Dictionary<int, Dictionary<int, RuneBuff_Data>> GetRuneBuffDicConfig(List<RuneBuff_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    public Dictionary<int, Endless_Data> GetEndlessDicConfig(List<Endless_Data> rows) => IndexBy(rows, r => r.id, keepsFirst: true);
    public Dictionary<int, Dictionary<int, Equip_Data>> GetEquipDicConfig(List<Equip_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);
    public Dictionary<int, Device_Data> GetDeviceDicConfig(List<Device_Data> rows) => IndexBy(rows, r => r.id, keepsFirst: true);
    public Dictionary<int, Device_Unity_Data> GetDeviceUnityDicConfig(List<Device_Unity_Data> rows) => IndexBy(rows, r => r.id, keepsFirst: true);

    public Dictionary<int, Dictionary<int, Dictionary<int, Device_AdditiveAttr_Data>>> GetDeviceAdditiveAttrDicConfig(
        List<Device_AdditiveAttr_Data> rows) => IndexBy(rows, r => r.level, r => r.stars, r => r.attrType, keepsFirst: false);

    public Dictionary<int, Dictionary<int, DeviceSlot_Data>> GetDeviceSlotConfig(List<DeviceSlot_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    public Dictionary<int, Dictionary<int, SkillDamdge>> GetSkillDamdgeDicConf(List<SkillDamdge> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    /// <summary>Also keeps the rows in file order, as <see cref="levelProduceConfigList"/>.</summary>
    public Dictionary<int, StageProduce_Data> GetStageProduceDicConf(List<StageProduce_Data> rows)
    {
        levelProduceConfigList = rows;
        return IndexBy(rows, r => r.id, keepsFirst: false);
    }

    public Dictionary<int, DropLibraryData> GetDropLibraryDicConf(List<DropLibraryData> rows) => IndexBy(rows, r => r.ID, keepsFirst: false);
    public Dictionary<int, Box_Data> GetBoxDicConf(List<Box_Data> rows) => IndexBy(rows, r => r.id, keepsFirst: false);
    public Dictionary<int, Dictionary<int, Rewards_Data>> GetRewardsDicConf(List<Rewards_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);
    public Dictionary<int, Dictionary<int, HallowData>> GetHallowDicConf(List<HallowData> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);
    public Dictionary<int, Dictionary<int, Card_Data>> GetCardDicConfig(List<Card_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);
    public Dictionary<int, GiftData> GetGiftDicConfig(List<GiftData> rows) => IndexBy(rows, r => r.id, keepsFirst: false);

    public Dictionary<int, Dictionary<int, Rec_RewardData>> GetRewardDicConfig(List<Rec_RewardData> rows)
        => IndexBy(rows, r => r.type, r => r.level, keepsFirst: false);

    public Dictionary<int, Dictionary<int, GeneUpData>> GetGeneUpDicConfig(List<GeneUpData> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: false);
    public Dictionary<int, Dictionary<int, CapsuleData>> GetCapsuleDicConfig(List<CapsuleData> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: false);

    public Dictionary<int, Dictionary<int, Dictionary<int, Trial_Data>>> GetTrialDicConfig(List<Trial_Data> rows)
        => IndexBy(rows, r => r.id, r => r.LmrType, r => r.stage, keepsFirst: false);

    public Dictionary<int, Dictionary<int, CapsuleLink_Data>> GetCapsuleLinkDicConfig(List<CapsuleLink_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: false);

    public Dictionary<int, Dictionary<int, CapsuleLinkSkill_Data>> GetCapsuleLinkSkillDicConfig(List<CapsuleLinkSkill_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: false);

    public Dictionary<int, Dictionary<int, Pet_Data>> GetPetDataConf(List<Pet_Data> rows)
        => IndexBy(rows, r => r.skillId, r => r.level, keepsFirst: true);
    public Dictionary<int, Dictionary<int, Skin_Data>> GetSkinDataConf(List<Skin_Data> rows)
        => IndexBy(rows, r => r.id, r => r.SkinIndex, keepsFirst: true);

    public Dictionary<int, Item_Data> GetItemDicConfig(List<Item_Data> rows) => IndexBy(rows, r => r.id, keepsFirst: false);

    public Dictionary<int, Dictionary<int, SkillLevelUp_Data>> GetSSkillLevelUpDicConf(List<SkillLevelUp_Data> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    public Dictionary<int, Dictionary<int, StarsUpCostData>> GetStarsUpCostDicConf(List<StarsUpCostData> rows)
        => IndexBy(rows, r => r.id, r => r.level, keepsFirst: true);

    private static Dictionary<int, TRow> IndexBy<TRow>(List<TRow> rows, Func<TRow, int> key, bool keepsFirst)
    {
        var table = new Dictionary<int, TRow>(rows.Count);
        foreach (var row in rows) AddRow(table, key(row), row, keepsFirst);
        return table;
    }

    private static Dictionary<int, Dictionary<int, TRow>> IndexBy<TRow>(
        List<TRow> rows, Func<TRow, int> firstKey, Func<TRow, int> secondKey, bool keepsFirst)
    {
        var table = new Dictionary<int, Dictionary<int, TRow>>();
        foreach (var row in rows) AddRow(GetOrAddTable(table, firstKey(row)), secondKey(row), row, keepsFirst, firstKey(row));
        return table;
    }

    private static Dictionary<int, Dictionary<int, Dictionary<int, TRow>>> IndexBy<TRow>(
        List<TRow> rows, Func<TRow, int> firstKey, Func<TRow, int> secondKey, Func<TRow, int> thirdKey, bool keepsFirst)
    {
        var table = new Dictionary<int, Dictionary<int, Dictionary<int, TRow>>>();
        foreach (var row in rows)
        {
            var subTable = GetOrAddTable(GetOrAddTable(table, firstKey(row)), secondKey(row));
            AddRow(subTable, thirdKey(row), row, keepsFirst, firstKey(row), secondKey(row));
        }
        return table;
    }

    private static Dictionary<int, TInner> GetOrAddTable<TInner>(Dictionary<int, Dictionary<int, TInner>> table, int key)
    {
        if (table.TryGetValue(key, out var existing)) return existing;
        var added = new Dictionary<int, TInner>();
        table.Add(key, added);
        return added;
    }

    private static void AddRow<TRow>(Dictionary<int, TRow> table, int key, TRow row, bool keepsFirst, params ReadOnlySpan<int> parentKeys)
    {
        if (table.TryAdd(key, row) || keepsFirst) return;
        throw new InvalidDataException($"the key {string.Join(' ', [.. parentKeys, key])} stands there twice");
    }
}
