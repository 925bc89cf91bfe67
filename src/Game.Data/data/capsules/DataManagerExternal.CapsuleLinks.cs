namespace Game.Data;

public static partial class DataManagerExternal
{
    public static List<CapsuleDttr> GetCapsuleDttrLst(this DataManager instance, CapsuleData data) => CapsuleSkills.ValuesOf(data);
    public static string[] GetCapsuleDttrString(
        this DataManager instance, List<CapsuleDttr> capsuleDttrLst, string dttrNameColor, string numColor, bool isAdd)
        => CapsuleSkills.Lines(capsuleDttrLst, dttrNameColor, numColor, isAdd);
    public static void SaveCapsuleLinkSkill(this DataManager instance, int roleId, List<int> listLinkId)
        => CapsuleSkills.SaveOrder(roleId, listLinkId);
    public static List<CapsuleLinkSkill> GetCapsuleLinkSkill(this DataManager instance, int roleId, List<int>? skillIndex)
        => CapsuleSkills.InOrder(roleId, skillIndex);

    public static Dic_AttrAdd GetCapsuleLinkAdd(this DataManager instance, int linkId, int level) => CapsuleLinks.Bonus(linkId, level);
    public static Dic_AttrAdd GetCapsuleLinkAllAdd(this DataManager instance, int playerId, int level)
        => CapsuleLinks.FirstBonus(playerId, level);
}
