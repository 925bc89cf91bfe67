namespace Fights;

/// <summary>A duel between two AIs of equal power, until one falls or the time is up.</summary>
internal sealed class Duel
{
    private const float Seconds = 60;
    private const float HalfStage = 6;
    private const float Apart = 2;
    private const int Power = 6000;
    private const int SkillLevel = 10;
    /// <summary>The longest time without a hit before a duel counts as stuck.</summary>
    private const float StandsStill = 12;

    /// <summary>Each side's remaining share of health, and the longest time without a hit.</summary>
    public readonly record struct Outcome(float Left, float Right, float LongestPause, float Seconds)
    {
        public bool IsStuck => LongestPause > StandsStill;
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
        var ends = Array.ConvertAll<float, Transform>([-HalfStage, HalfStage], static place =>
        {
            var end = new SceneObject("end").Transform;
            end.Position = new(0, 0, place);
            return end;
        });
        new SceneObject("camera").Add<CameraManager>().SetMoveLimit(ends[0], ends[1]);
        Lane.Fight.InitPlayer(left.Hero);
        Lane.Fight.InitPVPPlayer();
        var (user, rival) = (Lane.Fight.curPlayer!, Lane.Fight.curPVPPlayer!);
        MakeEqual(lane, (user, left.Level), (rival, right.Level));
        UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(GameStartStep.StartFight));
        var outcome = FightOut(lane, user, rival);
        World.Reset();
        return outcome;
    }

    private static void MakeEqual(Lane lane, (Player Fighter, PVPBrainLevel Level) left, (Player Fighter, PVPBrainLevel Level) right)
    {
        var (user, rival) = (left.Fighter, right.Fighter);
        foreach (var (fighter, place) in (ReadOnlySpan<(Player, float)>)[(user, -Apart), (rival, Apart)])
        {
            fighter.InitLevels([SkillLevel, SkillLevel, SkillLevel, SkillLevel], fighter.qualityI, fighter.level);
            lane.Enter(fighter, place);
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

    private static Outcome FightOut(Lane lane, Player user, Player rival)
    {
        var (calm, longest, life, time) = (0f, 0f, user.curHp + rival.curHp, 0f);
        for (; time < Seconds && user.curHp > 0 && rival.curHp > 0; time += Lane.StepSeconds)
        {
            lane.Run();
            var now = user.curHp + rival.curHp;
            calm = now < life ? 0 : calm + Lane.StepSeconds;
            life = now;
            longest = Math.Max(longest, calm);
        }
        return new Outcome(Math.Max(user.curHp / user.HP, 0), Math.Max(rival.curHp / rival.HP, 0), longest, time);
    }
}
