namespace Game.Data;

public static partial class DataManagerExternal
{
    public static void LoadCanUpLvHolyPointId(this DataManager instance) => RelicNodes.LoadUpgradable(instance);
    public static void SaveCanUpLvHolyPointId(this DataManager instance) => RelicNodes.SaveUpgradable(instance);
    public static List<HolyAttr> GetHolyPointAttrs(this DataManager instance, int holyPointId) => RelicNodes.AttributesOf(holyPointId);
    public static string[] GetHolyPointAttrString(this DataManager instance, List<HolyAttr> holyPointAttr)
        => RelicNodes.Lines(holyPointAttr);
    public static Dictionary<AttrEnum, float> GetHolyAttrs(this DataManager instance, ItemIdEnum holyItem)
        => RelicNodes.TotalsOf(instance, holyItem);
}
