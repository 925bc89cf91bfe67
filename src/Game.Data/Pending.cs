namespace Game;

public sealed class PVPHelper : Component
{
    public List<RolesId> DailyTestRole { get; } = [RolesId.瓦伦, RolesId.罗克];
    public Division CurDivision { get; set; }
    public void GetPvpData(Action? callback) => callback?.Invoke();
    public void RefreshDailyTestRole() { }
    public int GetDivisionLimitScore(Division division) => 1000;
}

public sealed class PVPRoleId(int pos, int roleId, int skinIndex)
{
    public int pos = pos;
    public int roleId = roleId;
    public int skinIndex = skinIndex;
}

public sealed class PVPIcon(int pvpIconIndex, SceneObject pvpIconPos)
{
    public int pvpIconIndex = pvpIconIndex;
    public SceneObject pvpIconPos = pvpIconPos;
}

public sealed partial class DataManager
{
    public Dictionary<int, Device?> devices = [];
    public Dictionary<int, List<int>> dir_holyId_holyPointId_canLvUp = [];
    public Dictionary<CardAndSlotAttr, List<int>> dir_cardsGroupByAttr = [];
    public Dictionary<int, List<RewardAttr>> gift = [];

    public int GetMissionGift { get => Kept(key: "getmissiongift"); set => Keep(value, "getmissiongift"); }
    public int MissionOrderYue { set => Keep(value, "yueka"); }
    public int IsBuySpring { set => Keep(value, "SpringLibao"); }
    public int YuansuLibao => Kept(key: "yuansu");
    public DateTime lastBuyMonthCardTime { set => Saved.SetDate("lastBuyMonthCardTime", value); }
    public DateTime lastGetMonthCardDiamondTime { set => Saved.SetDate("lastGetMonthCardDiamondTime", value); }
    public DateTime lastBuyRolePieceTime { set => Saved.SetDate("lastBuyRolePiece", value); }
    public DateTime lastGetRolePieceTime { set => Saved.SetDate("lastGetRolePieceTime", value); }
    public bool isHaveBuyRolePiece { set => Saved.SetFlag("isHaveBuyRolePiece", value); }
    public bool isFirstBuyRolePiece { set => Saved.SetFlag("isFirstBuyRolePiece", value); }
    public bool isMissionOrderGet { set => Saved.SetFlag("isMissionOrderGet", value); }
    public int BuyDiamondCount { get => Kept(key: "MoneyBuyDiamondCount"); set => Keep(value, "MoneyBuyDiamondCount"); }
    public float anniversaryMoney { get; set; }

    public void SaveMissionOrder() { }
    public int GetItemHistoryCount(int itemId) => UPlayerUtils.GetInt($"itemHistoryCount_{itemId}", 0);
    public void SetItemHistoryCount(int itemId, int setCount) => UPlayerUtils.Save($"itemHistoryCount_{itemId}", setCount);
    public void AddCustomEmail(string title, string content, List<RewardAttr> rewards) { }
    public List<RewardAttr> GetSegmentReward() => [];

    public void LoadMissionOrder() { }
    public void LoadDevices() { }
    public void LoadRunes() { }
    public void EncodeBoxReward() { }
    public void EncodeMissionInfo() { }
    public void EncodeRewardAttrs() { }
    public void LoadNewEmailReward() { }
    public void InitActivityData() { }
    public void InitBoLanZhuoGiftData() { }
    public void ResetMissionData() { }
    public void GetMailInfo(string data) { }
    public void InitEmailData() { }
    public void RefreshAllExpeditionData() { }

    public Dictionary<int, Device?> GetDevices(int playerId) => devices;
    public int GetDevicePosId(int index) => index is >= 0 and <= 5 ? 530 + index : 530;
}

public static partial class DataManagerExternal
{
    public static void LoadDevicesItemId(this DataManager instance) { }
    public static void LoadRunesItemId(this DataManager instance) { }
    public static void LoadFirstBuy(this DataManager instance) { }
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
    public static bool IsFirstBuy(this DataManager instance, int num) => true;
    public static int GetPower(this DataManager instance, int heroId) => 0;
}
