namespace Game.Screens;

/// <summary>The packs that the publisher can offer by a rule.</summary>
public enum GiftBoxEnum
{
    Gift_NULL = 0, Gift_ShouChong = 1, Gift_LuoKe = 2, Gift_WeiSi = 3, Gift_Mosa = 4, Gift_KaiWo = 5, Gift_FeiEnYuanSu = 6,
    Gift_Chengzhang = 7, Gift_Tavelos = 8, Gift_WalunGongDa = 9, GIft_LumaRonYueKa = 10, Gift_FeienAllRole = 11, Gift_LuoKeSummer = 12,
}

/// <summary>Where an offer can come up.</summary>
public enum GiftBoxPathEnum
{
    Path_RoleChose = 1, Path_GameSuccess = 2, Path_GameFalied = 3, Path_CoinPanel = 4, Path_ExpPanel = 5, Path_CrstalPanel = 6,
    Path_ModelResPanel = 7, Path_ChallengePanel = 8, Path_BossSuccessPanel = 9, Path_BossFailedPanel = 10, Path_EquipLevelPanel = 11,
    Path_EquipResultPanel = 12, Path_ExpeditionPanel = 13, Path_EndlessPanel = 14, Path_EndlessFaliedPanel = 15, Path_PvpPanel = 16,
}
