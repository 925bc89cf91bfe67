namespace Game.Data;

/// <summary>Daily caps and waiting times.</summary>
public sealed partial class DataManager
{
    public int showLuoKeGiftMaxTimes = 20;
    public int showWeiSiGiftMaxTimes = 20;
    public int showFreeGiftMaxTimes = 20;
    public int showSaierGiftMaxTimes = 1;

    public int watchVideo_revivePanel = 20;
    public int watchVideo_revivePanel_perLevel = 3;
    public int watchVideo_getHoly = 5;
    public int watchVideo_getDiamond = 5;
    public int watchVideo_getCoin = 15;
    public int watchVideo_loginVideo = 1;
    public int watchVideoo_pushMaxPerDay_loginVideo = 3;
    /// <summary>Minutes of play before the first login video is offered, and after one that was watched.</summary>
    public float watchVideo_playCd_loginVideo = 5;
    /// <summary>Minutes until the next login video after one was closed.</summary>
    public float watchVideo_closeCd_loginVideo = 2;
    public bool isUsePlayCd = true;
    public int watchVideo_cardFreeUp = 20;
    public int watchVideo_accelarateExpedition = 10;
    public int watchVideo_holyLackItem = 20;
    public int watchVideo_deviceLackItem = 20;
    public int watchVideo_getRolePiece = 20;
    public int watchVideo_RefreshShop = 20;
    public int watchVideo_ResultAddReward = 20;

    /// <summary>Hours until a free draw comes back.</summary>
    public float freeNormalCD = 12;
    public float freeSpeciualCD = 72;
    /// <summary>Hours until the tower's reward box comes back.</summary>
    public float GetRuneBoxCD = 3;
}
