using System.Numerics;

namespace Game.Battle;

/// <summary>The rivals of a duel, the friend of a team fight, and the opponent of an expedition.</summary>
public sealed partial class GameControl
{
    private const float MinMasterPower = 250001;
    private const float MinTrainedPower = 100001;

    public int curPVPPlayerI { get; private set; }
    public int expeditionPlayerId { get; private set; }

    private List<PVPRoleId> pvpPlayerIds = [];
    private int curAidPlayerId;
    private int aidPlayerSkinIndex;

    public bool CheckInitPVPPlayer() => IsDuelOfTwo || curPVPPlayerI >= pvpPlayerIds.Count;

    public void InitPVPPlayer()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode != GameMode.PVP) return;
        if (curPVPPlayerI >= pvpPlayerIds.Count)
        {
            EndDuel(userLost: false);
            return;
        }
        curPVPPlayer?.Object.Hide();
        var entry = pvpPlayerIds[curPVPPlayerI];
        curPVPPlayerI++;
        profile.CurPVPPlayerId = entry.roleId;
        UGameEventDispatcher.dispatcherEvent(this, new ChangePlayerEvent(isPlayer: false));
        var entrance = Entrance(new Vector3(-0.2f, 0.5f, 4));
        curPVPPlayer = SpawnHero(SkinItemId(entry.roleId, entry.skinIndex), "PVP-", entrance, Player.Backward, RoleBaseType.PVPPlayer);
        if (curPVPPlayer == null) return;
        var rivalUser = profile.pvpHelper.PvpPlayerUser;
        var quality = rivalUser?.roleInfo?.ElementAtOrDefault(curPVPPlayerI - 1)?.quality ?? 1;
        Log.Info($"品级{quality}");
        var skillLevel = RivalSkillLevel(quality, rivalUser?.power ?? 0);
        curPVPPlayer.InitLevels([skillLevel, skillLevel, skillLevel, skillLevel], quality, rivalUser?.PlayerLv ?? 1);
        EnableBrain(curPVPPlayer);
    }

    /// <summary>In duels every fighter without a player is controlled by a PVPBrain.</summary>
    private static void EnableBrain(Player fighter) => (fighter.pvpBrain ?? fighter.Object.Add<PVPBrain>()).Enabled = true;

    public void ChangePVPPlayer()
    {
        InitPVPPlayer();
        curPVPPlayer?.Object.Show();
    }

    public void InitAidPlayer()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode != GameMode.组队 || !profile.isAidPlayer) return;
        UGameEventDispatcher.dispatcherEvent(this, new ChangePlayerEvent(isPlayer: false));
        var entrance = Entrance(new Vector3(-0.2f, 0.5f, 2));
        aidPlayer = SpawnHero(SkinItemId(curAidPlayerId, aidPlayerSkinIndex), "AID-", entrance, Player.Backward, RoleBaseType.AidPlayer);
        if (aidPlayer == null) return;
        var friend = profile.pvpHelper.AidPlayerUser;
        aidPlayer.InitLevels([1, 1, 1, 1], friend?.roleInfo?.ElementAtOrDefault(0)?.quality ?? 1, friend?.PlayerLv ?? 1);
        aidPlayer.IsAutoFight = true;
    }

    /// <summary>The hero who waits at the end of some expeditions.</summary>
    public void InitExpeditionPlayer()
    {
        var profile = DataManager.Instance;
        if (profile.gameMode != GameMode.远征 || profile.expeditionLevelType != ExpeditionLevelType.PVP) return;
        if (curPlayer is not { } user) return;
        curPVPPlayer = SpawnHero(expeditionPlayerId, "Expedition-", Entrance(new Vector3(-0.2f, 0.5f, 4)), Player.Backward, RoleBaseType.PVPPlayer);
        if (curPVPPlayer == null) return;
        var skillLevelSum = user.skillLevels.Where(static level => level > 0).Sum();
        var skillLevel = Math.Max(skillLevelSum / 3, 1);
        var rank = UDataManager.GetValueById<UDataItem>(profile.GetPlayerQualityId(expeditionPlayerId));
        var quality = Dice.Int(rank?.startLevel ?? 1, (rank?.levelLimit ?? 1) + 1);
        // One level for each slot.
        curPVPPlayer.InitLevels([skillLevel, skillLevel, skillLevel, skillLevel], quality, user.level + Dice.Int(-5, 5));
        (curPVPPlayer.Get<ExpeditionBrain>() ?? curPVPPlayer.Object.Add<ExpeditionBrain>()).Enabled = true;
    }

    private Vector3 Entrance(Vector3 offset) => (playerBitthPoint?.Position ?? default) + offset;

    private static int RivalSkillLevel(int quality, float power)
    {
        var fullLevel = 5 * quality + 5;
        var profile = DataManager.Instance;
        var level = profile.pvpType switch
        {
            PVPType.普通 when profile.pvpHelper.CurDivision < Division.青铜 => 1,
            PVPType.普通 when profile.pvpHelper.CurDivision <= Division.黄金 => fullLevel / 2,
            PVPType.擂台赛 when power < MinTrainedPower => 1,
            PVPType.擂台赛 when power < MinMasterPower => fullLevel / 2,
            _ => fullLevel,
        };
        return profile.pvpType == PVPType.角斗场 ? level : Math.Clamp(level, 1, DataManager.MaxSkillLevel);
    }
}
