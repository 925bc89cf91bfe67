namespace Game;

public sealed partial class DataManager
{
    public Dictionary<int, Device?> devices = [];
    public Dictionary<int, List<int>> dir_holyId_holyPointId_canLvUp = [];
    public Dictionary<CardAndSlotAttr, List<int>> dir_cardsGroupByAttr = [];


    public void LoadDevices() { }
    public void LoadRunes() { }
    public void EncodeRewardAttrs() { }
    public void RefreshAllExpeditionData() { }

    public Dictionary<int, Device?> GetDevices(int playerId) => devices;
    public int GetHolyItemId(int holyI) => holyI is >= 1 and <= 4 ? 10 + holyI : 10;
    public int GetDevicePosId(int index) => index is >= 0 and <= 5 ? 530 + index : 530;
}

public static partial class DataManagerExternal
{
    public static void LoadDevicesItemId(this DataManager instance) { }
    public static void LoadRunesItemId(this DataManager instance) { }
    public static void LoadEquipRune(this DataManager instance) { }
    public static void LoadDevicesIndexDic(this DataManager instance) { }
    public static void LoadCard(this DataManager instance) { }
    public static void LoadEquipedCard(this DataManager instance) { }
    public static void LoadUnusedCard(this DataManager instance) { }
    public static void LoadExpeditionCard(this DataManager instance) { }
    public static void LoadCardIndexDic(this DataManager instance) { }
    public static void LoadCapsule(this DataManager instance) { }
    public static void LoadEquipCapsule(this DataManager instance) { }
    public static void LoadUnusedCapsule(this DataManager instance) { }
    public static void LoadCapsuleIndexDic(this DataManager instance) { }
    public static void LoadCanUpLvHolyPointId(this DataManager instance) { }
    public static Dictionary<CardAndSlotAttr, List<int>> GetCardGroupByCardAndSlotAttr(this DataManager instance) => [];

    public static void AddCardIndex(this DataManager instance, int itemId) { }
    public static void AddCapsuleIndex(this DataManager instance, int itemId) { }
    public static void AddDeviceIndex(this DataManager instance, int itemId) { }
    public static void AddRuneNum(this DataManager instance, int runeId, int index, int addNum) { }
    public static int GetRuneNum(this DataManager instance, int runeId, int index) => 0;
    public static bool GetCardIndex(this DataManager instance, int itemId, int index, int pos) => false;
    public static void RemoveCardIndex(this DataManager instance, int itemId, int index, int pos) { }
    public static void RemoveCapsuleIndex(this DataManager instance, int itemId, int index) { }
    public static void RemoveDeviceIndex(this DataManager instance, int itemId, int index) { }
    public static List<DeviceAdditiveAttrInfo> GetDeviceAdditiveAttrData(this DataManager instance, int deviceId, int index) => [];
    public static List<Device> GetUnusedDevices(this DataManager instance, int playerId) => [];
    public static List<Rune> GetUnusedRunes(this DataManager instance) => [];
    public static List<int> GetEmptyCapsuleSlotIndex(this DataManager instance, int heroId, int count) => [];
    public static List<Capsule> GetUnusedCapsule(this DataManager instance) => [];
    public static OrderedDictionary<int, List<Card>> dir_equipedCard = [];
    public static OrderedDictionary<int, List<Capsule>> dir_equipCapsule = [];
    public static OrderedDictionary<int, List<Card>> GetEquipedCard(this DataManager instance) => dir_equipedCard;
    public static List<CardAttr> GetCardAttrLst(this DataManager instance, Card_Data data, int index, Card_Data startData) => [];
    public static Dictionary<AttrEnum, float> GetHolyAttrs(this DataManager instance, ItemIdEnum holyItem) => [];
    public static List<Rune>? GetAllEquipRune(this DataManager instance, int count) => null;
    public static List<RuneAttr> GetRuneAttrLst(Rune_Data data) => [];
    public static List<RuneAttr> GetRuneAttrs(Rune_Data data) => [];
    public static List<CapsuleDttr> GetCapsuleDttrLst(this DataManager instance, CapsuleData data) => [];
}
