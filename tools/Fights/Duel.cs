namespace Fights;

/// <summary>A duel between two AIs of equal power, until one falls or the time is up.</summary>
internal sealed class Duel
{
    private const float MaxSeconds = 60;
    private const float HalfStageLength = 6;
    private const float StartOffset = 2;
    private const int Power = 6000;
    private const int SkillLevel = 10;
    /// <summary>The longest time without a hit before a duel counts as stuck.</summary>
    private const float MaxPauseSeconds = 12;

    /// <summary>Each side's remaining share of health, and the longest time without a hit.</summary>
    public readonly record struct Outcome(float LeftHealth, float RightHealth, float LongestPause, float Seconds)
    {
        public bool IsStuck => LongestPause > MaxPauseSeconds;
    }

    public static Outcome Fight((int Hero, PVPBrainLevel Level) left, (int Hero, PVPBrainLevel Level) right, int seed)
    {
        var lane = new Lane(seed, profile =>
        {
            profile.gameMode = GameMode.PVP;
            profile.pvpType = PVPType.角斗场;
            profile.SaveSelectRoleTeamIds([new PVPRoleId(0, left.Hero, 0)]);
            profile.PVPJueDouPlayerID = left.Hero;
            HeroGrowth.RaiseTo(profile, left.Hero, Power);
            profile.pvpHelper.SetPvpUser(new InfoOfUser { roleInfo = [RoleInfo.OfPlayer(profile, right.Hero)], PlayerLv = 1 });
        });
        var walls = Array.ConvertAll<float, Transform>([-HalfStageLength, HalfStageLength], static z =>
        {
            var wall = new SceneObject("end").Transform;
            wall.Position = new(0, 0, z);
            return wall;
        });
        new SceneObject("camera").Add<CameraManager>().SetMoveLimit(walls[0], walls[1]);
        Lane.Battle.InitPlayer(left.Hero);
        Lane.Battle.InitPVPPlayer();
        var (user, rival) = (Lane.Battle.curPlayer!, Lane.Battle.curPVPPlayer!);
        EqualizeFighters(lane, (user, left.Level), (rival, right.Level));
        UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(GameStartStep.StartFight));
        var outcome = PlayUntilOver(lane, user, rival);
        World.Reset();
        return outcome;
    }

    private static void EqualizeFighters(Lane lane, (Player Fighter, PVPBrainLevel Level) left, (Player Fighter, PVPBrainLevel Level) right)
    {
        var (user, rival) = (left.Fighter, right.Fighter);
        foreach (var (fighter, z) in (ReadOnlySpan<(Player, float)>)[(user, -StartOffset), (rival, StartOffset)])
        {
            fighter.InitLevels([SkillLevel, SkillLevel, SkillLevel, SkillLevel], fighter.qualityI, fighter.level);
            lane.EnterHero(fighter, z);
        }
        user.isAutoPvp = true;
        user.Object.GetOrAdd<PVPBrain>().Enabled = true;
        foreach (var (fighter, level) in (ReadOnlySpan<(Player, PVPBrainLevel)>)[left, right])
        {
            fighter.pvpBrain!.Play(level);
            fighter.InitUsedSkillIndexs();
        }
        rival.HP = user.HP;
        rival.attackVal = user.attackVal;
        rival.defenseVal = user.defenseVal;
        rival.critRate = user.critRate;
        user.curHp = user.HP;
        rival.curHp = rival.HP;
    }

    private static Outcome PlayUntilOver(Lane lane, Player user, Player rival)
    {
        float seconds = 0, pauseSeconds = 0, longestPause = 0;
        var lastHealth = user.curHp + rival.curHp;
        while (seconds < MaxSeconds && user.curHp > 0 && rival.curHp > 0)
        {
            lane.Step();
            var health = user.curHp + rival.curHp;
            pauseSeconds = health < lastHealth ? 0 : pauseSeconds + Lane.StepSeconds;
            lastHealth = health;
            longestPause = Math.Max(longestPause, pauseSeconds);
            seconds += Lane.StepSeconds;
        }
        return new Outcome(Math.Max(user.curHp / user.HP, 0), Math.Max(rival.curHp / rival.HP, 0), longestPause, seconds);
    }
}
