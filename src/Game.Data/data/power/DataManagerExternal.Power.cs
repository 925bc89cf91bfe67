namespace Game.Data;

public static partial class DataManagerExternal
{
    public static Dictionary<AttrEnum, float> GetPlayerCardAttrs(this DataManager instance, int playerId, bool IspvpPlayer, int Index)
        => BaseBonuses.OfCards(instance, playerId, IspvpPlayer, Index);
    public static Dictionary<AttrEnum, float> GetAllHolyAttrs(this DataManager instance) => BaseBonuses.OfRelics(instance);
    public static Dictionary<AttrEnum, float> GetAllRuneAttrs(this DataManager instance, bool isPvpPlayer, int Index)
        => BaseBonuses.OfRunes(instance, isPvpPlayer);
    public static Dictionary<AttrEnum, float> GetPlayerEquipAttrs(this DataManager instance, int playerId)
        => BaseBonuses.OfEquipment();
    public static Dic_AttrAdd GetCardLinkAttrAdd(this DataManager instance, int roleId) => BaseBonuses.OfCardLinks(roleId);
    public static List<AttrAdd> GetSkillAttrAdd(this DataManager instance, int skillId, int skillLv)
        => BaseBonuses.OfSkill(skillId, skillLv);
    public static Dic_AttrAdd GetSkillTotalAttrAdd(this DataManager instance, int roleId) => BaseBonuses.OfSkills(instance, roleId);

    public static Dictionary<DerectAttrEnum, float> GetPlayerDeviceAttrs(this DataManager instance, int playerId)
        => DirectBonuses.OfDevices(instance);
    public static Dictionary<DerectAttrEnum, float> GetAllRuneAtts(this DataManager instance) => DirectBonuses.OfRunes();
    public static Dic_AttrAdd GetSkinAttrAdd(this DataManager instance, int roleId) => DirectBonuses.OfSkin(roleId);
    public static Dic_AttrAdd GetGeneTotalAttrAdd(this DataManager instance, int playerId, bool isNext)
        => DirectBonuses.OfGenes(playerId, isNext);
    public static Dic_AttrAdd GetCapsuleTotalAttrAdd(this DataManager instance, int playerId) => DirectBonuses.OfCapsules(playerId);

    public static RoleProperty GetRoleProperty(this DataManager instance, int playerId, Dictionary<AttrEnum, float> attrDic, bool isGeneNext)
        => FightingValues.Of(instance, playerId, attrDic, isGeneNext);
    public static float GetRate(this DataManager instance, float val) => FightingValues.Rate(val);

    public static Dictionary<AttrEnum, float> GetRoleTotalAttr(this DataManager instance, int playerId, int grade, ref float magic)
        => HeroAttributes.Of(instance, playerId, grade, out magic);
    public static Dictionary<AttrEnum, float> GetRoleNextPointTotalAttr(this DataManager instance, int playerId, ref float magic)
        => HeroAttributes.AfterNextPoint(instance, playerId, out magic);

    public static Dictionary<AttrEnum, float> GetRolePVPAttr(
        this DataManager instance, int playerId, int grade, ref float magic, bool IsPvpPlayer, int Index)
        => HeroAttributes.AgainstPlayers(instance, playerId, grade, IsPvpPlayer, Index, out magic);
    public static RoleProperty GetRolePvpProperty(this DataManager instance, int playerId, Dictionary<AttrEnum, float> attrDic)
        => FightingValues.AgainstPlayers(instance, playerId, attrDic);

    public static int GetPower(this DataManager instance, int playerId) => HeroPower.Of(instance, playerId);
    public static int GetPvpPower(this DataManager instance, int playerId, bool IspvpPlayer, int Index)
        => HeroPower.AgainstPlayers(instance, playerId, IspvpPlayer, Index);
    public static Dictionary<AttrEnum, int> GetRunePower(this DataManager instance) => HeroPower.OfRunes();
}
