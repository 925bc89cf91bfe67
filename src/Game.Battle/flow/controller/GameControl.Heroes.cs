using System.Numerics;

namespace Game.Battle;

/// <summary>The heroes in the battle, and who enters next.</summary>
public sealed partial class GameControl
{
    private static readonly Vector3 EntranceOffset = new(0, 0.5f, 0);
    private const int SkillsPerHero = 4;
    private static readonly int[] SkillButtons = [0, 1, 2];
    private const float RoundStartDelay = 3;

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

    /// <summary>
    /// Brings in a hero, still hidden: the given one, or the next of the team for a negative id. If a duel's
    /// team has no hero left, the duel is lost instead.
    /// </summary>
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
            playerId = playerIds[curPlayerI].roleId;
            curPlayerI++;
        }
        curPlayer?.BeChangedPlayer();
        var chosenSkills = Array.ConvertAll(SkillButtons, button => SkillOnButton(playerId, button));
        var skillLevels = SkillLevelsOf(playerId, chosenSkills);
        var quality = UDataSupport.Instance!.GetItemLevel(profile.GetPlayerQualityId(playerId));
        var level = PlayerExperience.Level + (rolesId >= 0 ? 1 : 0);
        var fixedHeroIndex = CheckBossPlayer();
        if (fixedHeroIndex >= 0 && profile.chapterType == ChapterLevelType.斐恩篇)
        {
            ApplyFixedHero(bossPlayerConfigs[fixedHeroIndex], skillLevels, ref quality, ref level);
            chosenSkills = SkillButtons;
        }
        profile.curPlayerI = profile.GetPlayerIndex(playerId);

        var (position, rotation) = curPlayer != null
            ? (curPlayer.Transform.Position, curPlayer.Transform.Rotation)
            : ((playerBitthPoint?.Position ?? default) + EntranceOffset, Quaternion.Identity);
        if (SpawnHero(SkinItemId(playerId, profile.GetSkinIndex(playerId)), "", position, rotation, RoleBaseType.Player) is not { } hero) return;
        curPlayer = hero;
        hero.InitLevels(skillLevels, quality, level);
        hero.ChosenSkills = chosenSkills;
        Log.Info($"Player POS {rotation}");
        if (hero.pvpBrain != null) hero.pvpBrain.Enabled = false;
        UGameEventDispatcher.dispatcherEvent(this, new ChangePlayerEvent(isPlayer: true));
    }

    /// <summary>The next hero of the team takes over; the current one rests on the bench.</summary>
    public void ChangePlayer()
    {
        if (curPlayer is not { IsGrabbed: false } leavingHero) return;
        var profile = DataManager.Instance;
        var benchedHero = profile.GetCanDoublePlayer ? new DataManager.PlayerHPInfo(leavingHero.HP, leavingHero.curHp, playerId) : null;
        InitPlayer(-1);
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.ChangePlayerSuccess));
        curPlayer.Object.Show();
        curPlayer.SetBody(true);
        if (benchedHero != null)
        {
            profile.playerHPInfo = benchedHero;
            restoreTm = Time.Now + restoreCD;
        }
        if (profile.GetIsPVP && CurGameState == GameState.Runing)
        {
            DisableControl();
            var startFight = new GameStartEvent(GameStartStep.StartFight);
            Tool.RunDelayed(this, () => UGameEventDispatcher.dispatcherEvent(this, startFight), RoundStartDelay, isIgnoreTimeScale: false);
        }
        if (profile.gameMode == GameMode.PVP) return;
        curPlayer.RemoveAllCapsuleAttr();
        CommonMgr.mInstance.HUD?.CheckCapuleSkill();
    }

    private void ChangePlayerOnRequest()
    {
        // After a victory the hero stays for the result.
        if (CurGameState == GameState.Win || curPlayer is not { IsGrabbed: false, IsInQte: false } leavingHero) return;
        // While the camera shows something else, no hero obeys; a new one would, and could walk out of the picture.
        if (!leavingHero.CtlPlayer && CameraManager.Instance is { StopFollow: true }) return;
        leavingHero.EndLastingEffects();
        leavingHero.RemoveAllRuneBuff();
        ChangePlayer();
    }

    private void SpawnTrialHero(TryEvent evt)
    {
        if (evt.step == TryStep.NoticeGame) SpawnPlayer((int)evt.rolesId);
    }

    private void SpawnPlayer(int heroId)
    {
        InitPlayer(heroId);
        curPlayer?.Object.Show();
    }

    /// <summary>Takes a hero from the pool and names the object after his role in the battle.</summary>
    private static Player? SpawnHero(int itemId, string prefix, Vector3 position, Quaternion rotation, RoleBaseType kind)
        => Instance is { } battle ? SpawnHero(battle.GetPlayerNames(itemId), itemId, prefix, position, rotation, kind, isNew: false) : null;

    private static Player? SpawnHero(string template, int itemId, string prefix, Vector3 position, Quaternion rotation, RoleBaseType kind, bool isNew)
    {
        // The player's hero may still be hidden before his entrance. If he is the only
        // one of his kind in the pool, the pool would hand him out again for a rival.
        var wouldTakeHiddenHero = kind != RoleBaseType.Player && Pool.GetSpawnCount(template) == 1
            && Instance?.curPlayer is { Object: { ActiveSelf: false } hiddenObject } && hiddenObject.Name == template;
        var spawned = Pool.Spawn(template, position, rotation, null, isAutoShow: false, isAdd: isNew || wouldTakeHiddenHero);
        if (spawned?.Object.Get<Player>() is not { } hero)
        {
            Log.Error($"there is no hero {itemId} for the battle: \"{template}\"");
            return null;
        }
        hero.Transform.Position = position;
        hero.Transform.Rotation = rotation;
        hero.Object.Name = prefix + template;
        hero.roleBaseType = kind;
        return hero;
    }

    private static int SkinItemId(int heroId, int skinIndex) => skinIndex > 0 ? DataManager.Instance.GetSkinId(heroId, skinIndex) : heroId;

    /// <summary>Whether the hero has any life. One that a damaged table lacks would die in his first frame.</summary>
    private static bool HasLife(PVPRoleId hero)
    {
        if (hero.roleId <= 0) return true;
        var profile = DataManager.Instance;
        var life = 0f;
        Safely.Run($"the values of hero {hero.roleId}", () =>
        {
            var magic = 0f;
            var rank = UDataSupport.Instance!.GetItemLevel(profile.GetPlayerQualityId(hero.roleId));
            var attributes = profile.GetRoleTotalAttr(hero.roleId, rank, ref magic);
            life = profile.GetRoleProperty(hero.roleId, attributes, isGeneNext: false).hp;
        });
        return life > 0;
    }

    /// <summary>The skill that the player has put on a button; -1 until the hero's rank unlocks it. The very first battle has all three.</summary>
    private static int SkillOnButton(int heroId, int button)
    {
        var profile = DataManager.Instance;
        var store = UDataSupport.Instance!;
        var skillIndex = profile.GetPlayerUsedSkillIndexBySkillPos(heroId, button);
        var requiredLevel = UDataManager.GetValueById<UDataItem>(profile.GetSkillDamageId(heroId, Math.Max(skillIndex, 0)))?.unLockLevel ?? 0;
        var isUnlocked = profile.IsNewPlayer || store.GetItemLevel(profile.GetPlayerQualityId(heroId)) >= requiredLevel;
        return isUnlocked ? skillIndex : -1;
    }

    /// <summary>Levels of the hero's four skills and, as the last entry, of the beam. Skills without a button have level 0.</summary>
    private static int[] SkillLevelsOf(int heroId, int[] chosenSkills)
    {
        var profile = DataManager.Instance;
        var store = UDataSupport.Instance!;
        var levels = new int[SkillsPerHero + 1];
        foreach (var skillIndex in chosenSkills)
        {
            if (skillIndex is >= 0 and < SkillsPerHero) levels[skillIndex] = store.GetItemLevel(profile.GetSkillDamageId(heroId, skillIndex));
        }
        var beamId = profile.GetPlayerUsedSkillIdBySkillPos(heroId, RosterHero.Laser);
        if (beamId >= 0) levels[SkillsPerHero] = store.GetItemLevel(beamId);
        return levels;
    }

    private void ApplyFixedHero(BossPlayerConfig config, int[] skillLevels, ref int quality, ref int level)
    {
        DataManager.Instance.curPlayerI = config.playerI;
        playerId = playerNames[config.playerI].itemId;
        var skillCount = Math.Min(config.skillLevels.Length, skillLevels.Length);
        for (var i = 0; i < skillCount; i++) skillLevels[i] = config.skillLevels[i];
        quality = config.qualityI;
        level = config.level;
    }

    /// <summary>Brings in a companion, or calls it back to its owner's side.</summary>
    private void CallPet(bool isUser)
    {
        if ((isUser ? curPlayer : curPVPPlayer) is not { } owner) return;
        if (!isUser) curPvpPetTime = PvpPetStayTime;
        var position = owner.Transform.Position + new Vector3(-0.2f, 0.5f, owner.IsLookRight ? 2 : -2);
        var pet = isUser ? curPet : curPVPPet;
        if (pet != null)
        {
            pet.EndLastingEffects();
            // One that is still leaving has to enter anew.
            if (pet.StateType == PlayerStateType.Dead) pet.Object.Hide();
            pet.Transform.Position = position;
        }
        else
        {
            var kind = isUser ? RoleBaseType.Pet : RoleBaseType.PVPPet;
            pet = SpawnHero(petName.prefabName, petName.itemId, isUser ? "AID-" : "PVPPet-", position, Quaternion.Identity, kind, isNew: true);
            if (pet == null) return;
            if (isUser) curPet = pet;
            else curPVPPet = pet;
            pet.InitLevels([1, 1, 1, 1], owner.qualityI, owner.level);
            if (isUser) pet.IsAutoFight = true;
        }
        if (!isUser || DataManager.Instance.gameMode == GameMode.PVP) EnableBrain(pet);
        pet.Object.Show();
    }

    private void TickRivalPet()
    {
        if (curPVPPet is not { Object.ActiveInTree: true } pet) return;
        if (curPvpPetTime > 0) curPvpPetTime -= Time.Step;
        else pet.SetPetOut();
    }
}
