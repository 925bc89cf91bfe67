using System.Numerics;

namespace Game.Tests;

/// <summary>Two heroes between two walls, each controlled by a rival's AI; the user's hero uses the strongest one.</summary>
public sealed class Duel : IDisposable
{
    private const float HalfLaneLength = 8;

    private readonly Arena arena = new(0.5f);
    private readonly GameControl fight;

    public Player User => fight.curPlayer!;
    public Player Rival => fight.curPVPPlayer!;
    public List<string> Errors => arena.Errors;

    public Duel(int userHeroId, int rivalHeroId, PVPBrainLevel level, int seed, float strength = 1)
    {
        var (profile, pvp) = (DataManager.Instance, DataManager.Instance.pvpHelper);
        Dice.Source = new SystemDice(seed);
        UDataSupport.Instance.UpgradeItemLevel((int)ItemIdEnum.角色等级, 20);
        profile.gameMode = GameMode.PVP;
        profile.PVPTotalTimes = 9;
        profile.savePassChapterI = 20;
        pvp.divisionPowerArry = [1];
        profile.SavePaiweiTeamIds([new PVPRoleId(0, userHeroId, 0)]);
        pvp.SetPvpUser(new InfoOfUser
        {
            roleInfo = [RoleInfo.OfPlayer(profile, rivalHeroId)], PlayerLv = 20,
            powerPaiwei = (int)(strength * profile.GetPvpPower(userHeroId, IspvpPlayer: false, 0)),
        });
        pvp.PvpPlayerUser!.roleInfo![0].HP = RoleInfo.Unknown;
        pvp.CurPVPBrainLevel = level;
        ResourcePool.InitDic();
        new SceneObject("camera").Add<CameraManager>().SetMoveLimit(AddWall(-HalfLaneLength).Transform, AddWall(HalfLaneLength).Transform);
        var battle = Content.Template("Objects/Battle")!.Copy();
        battle.Show();
        arena.Run(0.05f);
        fight = battle.Get<GameControl>()!;
        fight.CurGameState = GameState.Runing;
        fight.StopAttackPlayer = false;
        fight.InitPlayer(-1);
        // The rival's AI uses all skills.
        User.InitLevels(Array.ConvertAll(User.skillLevels, static level => Math.Max(level, 1)), User.qualityI, User.level);
        User.Transform.Position = new Vector3(0, 0.05f, -2);
        User.Object.Show();
        fight.InitPVPPlayer();
        Rival.Transform.Position = new Vector3(0, 0.05f, 2);
        Rival.Object.Show();
        User.isAutoPvp = true;
        (User.pvpBrain ?? User.Object.Add<PVPBrain>()).Enabled = true;
        arena.Run(0.1f);
    }

    /// <summary>Fights until a hero falls or the time is up; fails if the rival stands still.</summary>
    public void FightFor(float seconds)
    {
        const float stepSeconds = 0.1f, maxIdleSeconds = 3;
        var (lastZ, idleSeconds) = (Rival.Transform.Position.Z, 0f);
        for (var secondsLeft = seconds; secondsLeft > 0 && User.curHp > 0 && Rival.curHp > 0; secondsLeft -= stepSeconds)
        {
            arena.Run(stepSeconds);
            var isIdle = Rival.StateType == PlayerStateType.Move && MathF.Abs(Rival.Transform.Position.Z - lastZ) < 0.001f;
            lastZ = Rival.Transform.Position.Z;
            idleSeconds = isIdle ? idleSeconds + stepSeconds : 0;
            Assert.True(idleSeconds < maxIdleSeconds, $"{Rival.roleType} stands there in {Rival.pvpBrain!.curBrainState}");
        }
    }

    public static float HealthFraction(Player hero) => MathF.Max(hero.curHp, 0) / hero.HP;

    private static SceneObject AddWall(float z)
    {
        var wall = new SceneObject("wall") { Layer = ConstData.GroundLayer };
        wall.Transform.Position = new Vector3(0, 5, z + MathF.Sign(z));
        wall.Add<ContactBox>().size = new Vector3(20, 10, 2);
        return wall;
    }

    public void Dispose() => arena.Dispose();
}
