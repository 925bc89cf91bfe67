using System.Numerics;

namespace Game.Battle;

/// <summary>The heroes in the battle, and who enters next.</summary>
public sealed partial class GameControl
{
    private static readonly Vector3 AboveGround = new(0, 0.5f, 0);
    private const int SkillsOfAHero = 4;
    private static readonly int[] SkillButtons = [0, 1, 2];
    private const float ReadySeconds = 3;

    public ItemId_PrefabName[] playerNames = [];
    public ItemId_PrefabName petName = new();
    /// <summary>Seconds that a rival's companion stays.</summary>
    public float PvpPetStayTime = 30;

    public Player? curPlayer { get; private set; }
    public Player? curPVPPlayer { get; private set; }
    public Player? aidPlayer { get; private set; }
    public Player? curPet { get; private set; }
    public Player? curPVPPet { get; private set; }
    public bool isPetSkilling;
    public bool isPVPPetSkilling;
    public int playerId { get; private set; }
    /// <summary>Number of team members that have entered so far.</summary>
    public int curPlayerI { get; private set; }
    public int TryPlayerId { get; set; }

    private List<PVPRoleId> playerIds = [];
    private float curPvpPetTime;

    public int GetPlayerCount => playerIds.Count;

    private static ResourcePool Pool => DataManager.Instance.fightPool;

    /// <summary>The template of a hero or skin; empty when the list has none.</summary>
    public string GetPlayerNames(int itemId) => Array.Find(playerNames, entry => entry.itemId == itemId)?.prefabName ?? "";

    public bool CheckInitPlayer() => IsDuelOfTwo || curPlayerI >= playerIds.Count;

    internal static bool IsDuelOfTwo => DataManager.Instance.gameMode == GameMode.PVP && DataManager.Instance.pvpType == PVPType.角斗场;

    /// <summary>Brings in a hero, still hidden: the given one, or the next of the team for a negative id.</summary>
    public void InitPlayer(int rolesId)
    {
        var profile = DataManager.Instance;
        playerId = rolesId;
        if (rolesId < 0)
        {
            if (curPlayerI >= playerIds.Count)
            {
                if (profile.gameMode == GameMode.PVP)
                {
                    EndDuel(userLost: true);
                    return;
                }
                curPlayerI = 0;
            }
            playerId = playerIds[curPlayerI++].roleId;
        }
        curPlayer?.BeChangedPlayer();
        var chosen = Array.ConvertAll(SkillButtons, button => SkillAt(playerId, button));
        var skillLevels = SkillLevelsOf(playerId, chosen);
        var quality = UDataSupport.Instance!.GetItemLevel(profile.GetPlayerQualityId(playerId));
        var level = PlayerExperience.Level + (rolesId >= 0 ? 1 : 0);
        if (CheckBossPlayer() is >= 0 and var row && profile.chapterType == ChapterLevelType.斐恩篇)
        {
            TakeFixedHero(bossPlayerConfigs[row], skillLevels, ref quality, ref level);
            chosen = SkillButtons;
        }
        profile.curPlayerI = profile.GetPlayerIndex(playerId);

        var (place, turn) = curPlayer != null
            ? (curPlayer.Transform.Position, curPlayer.Transform.Rotation)
            : ((playerBitthPoint?.Position ?? default) + AboveGround, Quaternion.Identity);
        if (SpawnHero(SkinnedId(playerId, profile.GetSkinIndex(playerId)), "", place, turn, RoleBaseType.Player) is not { } hero) return;
        curPlayer = hero;
        hero.InitLevels(skillLevels, quality, level);
        hero.ChosenSkills = chosen;
        Log.Info($"Player POS {turn}");
        if (hero.pvpBrain != null) hero.pvpBrain.Enabled = false;
        UGameEventDispatcher.dispatcherEvent(this, new ChangePlayerEvent(true));
    }

    /// <summary>The next hero of the team takes over; the current one rests on the bench.</summary>
    public void ChangePlayer()
    {
        if (curPlayer is not { IsGrabbed: false } leaving) return;
        var profile = DataManager.Instance;
        var banked = profile.GetCanDoublePlayer ? new DataManager.PlayerHPInfo(leaving.HP, leaving.curHp, playerId) : null;
        InitPlayer(-1);
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.ChangePlayerSuccess));
        curPlayer.Object.Show();
        curPlayer.SetBody(true);
        if (banked != null) (profile.playerHPInfo, restoreTm) = (banked, Time.Now + restoreCD);
        if (profile.GetIsPVP && CurGameState == GameState.Runing)
        {
            DisableControl();
            Tool.RunDelayed(this, () => UGameEventDispatcher.dispatcherEvent(this, new GameStartEvent(GameStartStep.StartFight)), ReadySeconds, false);
        }
        if (profile.gameMode == GameMode.PVP) return;
        curPlayer.RemoveAllCapsuleAttr();
        CommonMgr.mInstance.HUD?.CheckCapuleSkill();
    }

    private void UserChangesPlayer()
    {
        // After a victory the hero stays for the result.
        if (CurGameState == GameState.Win || curPlayer is not { IsGrabbed: false, IsInQte: false } leaving) return;
        // While the camera shows something else, no hero obeys; a new one would, and could walk out of the picture.
        if (!leaving.CtlPlayer && CameraManager.Instance is { StopFollow: true }) return;
        leaving.EndLastingEffects();
        leaving.RemoveAllRuneBuff();
        ChangePlayer();
    }

    private void TryPlayer(TryEvent evt)
    {
        if (evt.step == TryStep.NoticeGame) SpawnPlayer((int)evt.rolesId);
    }

    private void SpawnPlayer(int hero)
    {
        InitPlayer(hero);
        curPlayer?.Object.Show();
    }

    /// <summary>Takes a hero from the pool and names the object after his role in the battle.</summary>
    private static Player? SpawnHero(int itemId, string prefix, Vector3 place, Quaternion turn, RoleBaseType kind)
        => Instance is { } battle ? SpawnHero(battle.GetPlayerNames(itemId), itemId, prefix, place, turn, kind, isNew: false) : null;

    private static Player? SpawnHero(string template, int itemId, string prefix, Vector3 place, Quaternion turn, RoleBaseType kind, bool isNew)
    {
        // The player's hero may still be hidden before his entrance. If he is the only
        // one of his kind in the pool, the pool would hand him out again for a rival.
        isNew |= kind != RoleBaseType.Player && Pool.GetSpawnCount(template) == 1
            && Instance?.curPlayer is { Object: { ActiveSelf: false } waiting } && waiting.Name == template;
        if (Pool.Spawn(template, place, turn, null, false, isNew)?.Object.Get<Player>() is not { } hero)
        {
            Log.Error($"there is no hero {itemId} for the battle: \"{template}\"");
            return null;
        }
        (hero.Transform.Position, hero.Transform.Rotation) = (place, turn);
        hero.Object.Name = prefix + template;
        hero.roleBaseType = kind;
        return hero;
    }

    private static int SkinnedId(int hero, int skin) => skin > 0 ? DataManager.Instance.GetSkinId(hero, skin) : hero;

    /// <summary>Whether the hero has any life. One that a damaged table lacks would die in his first frame.</summary>
    private static bool HasLife(PVPRoleId hero)
    {
        if (hero.roleId <= 0) return true;
        var (profile, life) = (DataManager.Instance, 0f);
        Safely.Run($"the values of hero {hero.roleId}", () =>
        {
            var magic = 0f;
            var rank = UDataSupport.Instance!.GetItemLevel(profile.GetPlayerQualityId(hero.roleId));
            life = profile.GetRoleProperty(hero.roleId, profile.GetRoleTotalAttr(hero.roleId, rank, ref magic), false).hp;
        });
        return life > 0;
    }

    /// <summary>The skill that the player has put on a button; -1 until the hero's rank unlocks it. The very first battle has all three.</summary>
    private static int SkillAt(int hero, int button)
    {
        var (profile, store) = (DataManager.Instance, UDataSupport.Instance!);
        var skill = profile.GetPlayerUsedSkillIndexBySkillPos(hero, button);
        var opensAt = UDataManager.GetValueById<UDataItem>(profile.GetSkillDamageId(hero, Math.Max(skill, 0)))?.unLockLevel ?? 0;
        return profile.IsNewPlayer || store.GetItemLevel(profile.GetPlayerQualityId(hero)) >= opensAt ? skill : -1;
    }

    /// <summary>Levels of the hero's four skills and, as the last entry, of the beam. Skills without a button have level 0.</summary>
    private static int[] SkillLevelsOf(int hero, int[] chosen)
    {
        var (profile, store) = (DataManager.Instance, UDataSupport.Instance!);
        var levels = new int[SkillsOfAHero + 1];
        foreach (var skill in chosen)
        {
            if (skill is >= 0 and < SkillsOfAHero) levels[skill] = store.GetItemLevel(profile.GetSkillDamageId(hero, skill));
        }
        if (profile.GetPlayerUsedSkillIdBySkillPos(hero, RosterHero.Laser) is >= 0 and var beam) levels[SkillsOfAHero] = store.GetItemLevel(beam);
        return levels;
    }

    private void TakeFixedHero(BossPlayerConfig row, int[] skillLevels, ref int quality, ref int level)
    {
        DataManager.Instance.curPlayerI = row.playerI;
        playerId = playerNames[row.playerI].itemId;
        for (var i = 0; i < Math.Min(row.skillLevels.Length, skillLevels.Length); i++) skillLevels[i] = row.skillLevels[i];
        quality = row.qualityI;
        level = row.level;
    }

    /// <summary>Brings in a companion, or calls it back to its owner's side.</summary>
    private void CallPet(bool isUser)
    {
        if ((isUser ? curPlayer : curPVPPlayer) is not { } owner) return;
        if (!isUser) curPvpPetTime = PvpPetStayTime;
        var place = owner.Transform.Position + new Vector3(-0.2f, 0.5f, owner.IsLookRight ? 2 : -2);
        var pet = isUser ? curPet : curPVPPet;
        if (pet != null)
        {
            pet.EndLastingEffects();
            // One that is still leaving has to enter anew.
            if (pet.StateType == PlayerStateType.Dead) pet.Object.Hide();
            pet.Transform.Position = place;
        }
        else
        {
            var kind = isUser ? RoleBaseType.Pet : RoleBaseType.PVPPet;
            pet = SpawnHero(petName.prefabName, petName.itemId, isUser ? "AID-" : "PVPPet-", place, Quaternion.Identity, kind, isNew: true);
            if (pet == null) return;
            if (isUser) curPet = pet;
            else curPVPPet = pet;
            pet.InitLevels([1, 1, 1, 1], owner.qualityI, owner.level);
            if (isUser) pet.IsAutoFight = true;
        }
        if (!isUser || DataManager.Instance.gameMode == GameMode.PVP) Wake(pet);
        pet.Object.Show();
    }

    private void TickRivalPet()
    {
        if (curPVPPet is not { Object.ActiveInTree: true } pet) return;
        if (curPvpPetTime > 0) curPvpPetTime -= Time.Step;
        else pet.SetPetOut();
    }
}
