namespace Game.Screens;

/// <summary>
/// The rules of cards and capsules: which slots each hero has, when they open, what fits into them, and which sets strengthen the hero. All
/// of it is authored data; what lies in the slots is part of the profile.
/// </summary>
public sealed partial class CardSlotManager : USingletonMono<CardSlotManager>
{
    private const int PlayerLevelId = (int)ItemIdEnum.角色等级;
    /// <summary>Rune slots of the whole account.</summary>
    private const int RuneSlotCount = 36;

    /// <summary>Heroes who arrive with a scene of their own.</summary>
    public SuitUpInfo[] suitUpInfos = [];
    public List<Role_CardSlotInfo> RoleCardSlotInfos = [];
    /// <summary>Links for all heroes. A link's id is its index in this list.</summary>
    public List<CardLinkInfo> CardLinkInfos = [];
    /// <summary>The player level that opens each rune slot.</summary>
    public List<int> runeunLockLevel = [];
    public List<Role_CapsuleSlotInfo> RoleCapsuleSlotInfos = [];
    public List<CapsuleLinkInfo> capsuleLinkInfo = [];

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;
    private static int PlayerLevel => Store.GetItemLevel(PlayerLevelId);

    protected override void OnCreated() => Object.SurviveSceneLoads();

    protected override void OnEnabled() => this.Listen<ItemUpgradeEvent>(ItemUpgradeEvent.ITEM_UPGRADE_EVENT, AutoSetSkill);

    public List<CardSlotInfo> GetCardSlotInfosByRoleId(int roleId) => SlotsOf(roleId)?.CardSlotInfos ?? [];

    public CardLinkAttr[] GetCardLinkAttrsByRoleId(int roleId) => SlotsOf(roleId)?.cardLinkAttr ?? [];

    public List<CapsuleSlotInfo> GetCapsuleSlotInfosByRoleId(int roleId)
        => RoleCapsuleSlotInfos.Find(hero => (int)hero.role == roleId)?.capsuleSlotInfo ?? [];

    /// <summary>Returns those of the given slots that are unlocked; none for a hero that the player doesn't own.</summary>
    public List<int> GetEmptyUnLockCardSlots(int roleId, List<int> emptyCardSlots) => FilterUnlockedSlots(roleId, emptyCardSlots);

    /// <summary>The same as <see cref="GetEmptyUnLockCardSlots"/>, for slots that hold a card.</summary>
    public List<int> GetEquipUnLockCardSlots(int roleId, List<int> equipCardSlots) => FilterUnlockedSlots(roleId, equipCardSlots);

    /// <summary>Whether a free card fits an open slot that is still empty.</summary>
    public bool IsCanEquipCard(int playerId)
    {
        if (Store.GetItemCount(playerId) <= 0) return false;
        var slots = GetCardSlotInfosByRoleId(playerId);
        var openSlots = FilterUnlockedSlots(playerId, Profile.GetEmptyCardSlotIndex(playerId, slots.Count));
        if (openSlots.Count == 0) return false;
        var elements = Profile.GetUnUsedCardByAllRole(CardAndSlotAttr.全, fromBigToSmall: true).Select(card => ElementOf(card.cardId)).ToHashSet();
        return openSlots.Exists(slot => elements.Any(element => Fits(element, slots[slot].type)));
    }

    /// <summary>Always false: only the deck screen shows which cards can be levelled up.</summary>
    public bool IsCanUpGradeCard(int playerId) => false;

    /// <summary>Returns the usable rune slots: those that hold a rune, and the empty ones that the player's level has unlocked.</summary>
    public List<int> GetEmptyUnlockRuneSlots(int roleId, List<int> emptyRuneSlots) =>
    [
        .. Enumerable.Range(1, RuneSlotCount).Select(Profile.GetEquipedRuneByRunePos).OfType<Rune>().Select(rune => rune.runeSlot),
        .. emptyRuneSlots.Where(slot => runeunLockLevel[slot - 1] <= PlayerLevel),
    ];

    public static CardAndSlotAttr ElementOf(int cardId) => (CardAndSlotAttr)(UDataManager.GetValueById<UDataItem>(cardId)?.cardType ?? 0);

    public static bool Fits(CardAndSlotAttr card, CardAndSlotAttr slot)
        => card == slot || card == CardAndSlotAttr.全 || slot == CardAndSlotAttr.全;

    private Role_CardSlotInfo? SlotsOf(int roleId) => RoleCardSlotInfos.Find(hero => hero.roleId == roleId);

    private List<int> FilterUnlockedSlots(int roleId, List<int> slots)
    {
        if (Store.GetItemCount(roleId) <= 0) return [];
        var level = PlayerLevel;
        var slotInfos = GetCardSlotInfosByRoleId(roleId);
        return slots.FindAll(slot => level >= slotInfos[slot].unLockLevel);
    }
}
