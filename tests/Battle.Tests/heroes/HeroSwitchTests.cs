using System.Numerics;

namespace Game.Tests;

/// <summary>Switching heroes.</summary>
public sealed class HeroSwitchTests
{
    /// <summary>While a hero attacks a boss, a wall stands in front of it, which must disappear when the heroes are switched.</summary>
    [Fact]
    public void A_hero_switched_out_during_an_attack_can_attack_normally_when_he_returns()
    {
        using var stage = new HeroStage("dawn");
        var (hero, boss) = (stage.Hero, stage.Spawn("Drommok", 4));
        foreach (var startAction in (Action[])[() => hero.SetAttack(), () => hero.SetSkill(0), StartKO])
        {
            for (var round = 0; round < 2; round++)
            {
                startAction();
                stage.RunUntil(() => boss.Block.ActiveSelf);
                hero.BeChangedPlayer();
                Assert.Equal((false, null), (boss.Block.ActiveSelf, stage.Battle.KOEnemy));
                hero.Object.Show();
                stage.RunUntil(() => hero.StateType == PlayerStateType.Move);
            }
        }

        void StartKO()
        {
            stage.Battle.KOEnemy = boss;
            hero.curSkillIForKO = 0;
            hero.SetAnimation(PlayerStateType.SkillForKO);
        }
    }

    [Fact]
    public void The_camera_follows_the_hero_who_fights_while_the_other_slowly_recovers()
    {
        using var arena = new Arena(0.5f);
        var profile = DataManager.Instance;
        var (battle, rig) = StartWithTwoHeroes(arena);
        var firstHero = battle.curPlayer!;
        Assert.Same(firstHero.Transform, rig.ObserveGoal);
        Assert.Equal(HeroId.Dawn, profile.playerHPInfo?.playerId);
        firstHero.ChangeCurHp(firstHero.HP / 2, isAssign: true);

        var secondHero = SwitchHero();
        Assert.Equal((HeroId.Dawn, secondHero.HP), ((int)secondHero.roleType, secondHero.curHp));
        Assert.Same(secondHero.Transform, rig.ObserveGoal);
        arena.Run(battle.restoreCD + 1);
        Assert.Same(firstHero, SwitchHero());
        Assert.Equal(0.6f, firstHero.curHp / firstHero.HP, 0.01f);

        Player SwitchHero()
        {
            UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.UIChangePlayer));
            arena.Run(0.1f);
            return battle.curPlayer!;
        }
    }

    [Fact]
    public void The_other_hero_enters_when_one_falls_and_the_battle_is_lost_with_both()
    {
        using var arena = new Arena(0.5f);
        var (battle, _) = StartWithTwoHeroes(arena);
        var firstHero = battle.curPlayer!;
        KillHero(firstHero);
        arena.RunUntil(() => battle.curPlayer != firstHero, 10);
        arena.Run(2);
        var secondHero = battle.curPlayer!;
        Assert.Equal((HeroId.Dawn, true, GameState.Runing), ((int)secondHero.roleType, secondHero.CtlPlayer, battle.CurGameState));
        KillHero(secondHero);
        arena.RunUntil(() => battle.CurGameState == GameState.Fail, 10);

        static void KillHero(Player hero)
        {
            hero.dodgeRate = 0;
            hero.ReceiveAttack(null, new AttackParam { damage = 1e9f });
        }
    }

    /// <summary>A held skill loops, even in the step in which the hero leaves.</summary>
    [Fact]
    public void A_hero_switched_out_while_charging_a_skill_can_use_it_again()
    {
        using var stage = new HeroStage("volt");
        for (var chargeSteps = 16; chargeSteps < 25; chargeSteps++)
        {
            UseAndLeave(chargeSteps);
            UseAndLeave(3);
        }

        void UseAndLeave(int steps)
        {
            stage.Hero.SetSkill(0);
            stage.Run(steps);
            Assert.Equal(PlayerStateType.Skill, stage.Hero.StateType);
            stage.Hero.BeChangedPlayer();
            stage.Hero.Object.Show();
            stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.Move);
        }
    }

    [Fact]
    public void A_hero_switched_out_in_a_double_jump_lands_where_he_appears()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        stage.JumpTwice();
        hero.BeChangedPlayer();
        var startZ = hero.Transform.Position.Z;
        hero.Object.Show();
        stage.RunUntil(() => hero.StateType == PlayerStateType.Move && hero.IsGround);
        Assert.Equal(startZ, hero.Transform.Position.Z, 0.01f);
    }

    [Fact]
    public void Effects_that_circle_a_hero_do_not_return_with_him()
    {
        const int shoalSkill = 3;
        using var stage = new HeroStage("reef");
        var fish = stage.Hero.Object.GetAllInChildren<EffectCollider>(true).Single(static box => box.Name == "fishes").Object;
        Assert.True(stage.Hero.SetSkill(shoalSkill));
        stage.RunToEndOf(PlayerStateType.Skill);
        Assert.True(fish.ActiveInTree);
        stage.Hero.BeChangedPlayer();
        stage.Hero.Object.Show();
        Assert.Equal((false, 0), (fish.ActiveInTree, stage.Hero.CheckSkillCD(shoalSkill)));
    }

    /// <summary>
    /// A switch in the sky scene would leave the picture black, because all cameras belong to the hero; one in the laser duel would let the
    /// monsters continue to fight.
    /// </summary>
    [Fact]
    public void Heroes_cannot_be_switched_during_scripted_boss_scenes()
    {
        var laserDuel = new BossLaserQTEEvent(new LaserStepInfo { step = LaserQTEStep.ClickUI });
        foreach (var evt in (UGameEvent[])[new BossQTEEvent(BossQTEStep.Start), laserDuel])
        {
            using var stage = new HeroStage("dawn");
            stage.Spawn("Drommok", 6);
            stage.Dispatch(evt);
            stage.Run(5);
            stage.Dispatch(new UGameEvent(EventTags.UIChangePlayer));
            stage.Run(5);
            Assert.Equal((stage.Hero, true), (stage.Battle.curPlayer, stage.Hero.Object.ActiveSelf));
            Assert.NotEqual(PlayerStateType.ChangePlayer, stage.Hero.StateType);
        }
    }

    /// <summary>A hero who enters obeys at once, and could walk out of the picture.</summary>
    [Fact]
    public void Heroes_cannot_be_switched_while_the_camera_shows_something_else()
    {
        using var stage = new HeroStage("dawn");
        CameraTests.NewRig(stage.Hero).MoveToTarget(new Vector3(7, 1, 14), default, 0.5f, 0.5f, 0.5f, null);
        stage.Dispatch(new UGameEvent(EventTags.UIChangePlayer));
        stage.Run(5);
        Assert.Equal((stage.Hero, false), (stage.Battle.curPlayer, stage.Hero.CtlPlayer));
        stage.RunUntil(() => stage.Hero.CtlPlayer);
    }

    [Fact]
    public void A_hero_who_leaves_a_duel_while_invincible_returns_without_the_bright_shell()
    {
        using var stage = new HeroStage("dawn");
        var shell = stage.Hero.skinAbout[0].invincible!.Object;
        DataManager.Instance.gameMode = GameMode.PVP;
        stage.Hero.SetAnimation(PlayerStateType.ExplosiveGas);
        Assert.True(shell.ActiveSelf);
        stage.Hero.Object.Hide();
        DataManager.Instance.gameMode = GameMode.剧情;
        stage.Hero.Object.Show();
        Assert.False(shell.ActiveSelf);
    }

    [Fact]
    public void The_final_trial_is_fought_by_the_hero_chosen_for_it()
    {
        const int chosenHeroId = HeroId.Volt;
        using var arena = new Arena(0.5f);
        DataManager.Instance.gameMode = GameMode.终极试炼;
        DataManager.Instance.FinalChallengeRoleId = chosenHeroId;
        var battle = arena.RestartBattle();
        battle.InitPlayer(-1);
        Assert.Equal(chosenHeroId, battle.playerId);
    }

    [Fact]
    public void A_trial_hero_starts_with_full_life()
    {
        const int trialHeroId = HeroId.Pyre, fallenHeroId = HeroId.Tide;
        using var stage = new HeroStage("dawn");
        stage.Battle.playerNames = [new ItemId_PrefabName { itemId = trialHeroId, prefabName = "pyre" }];
        DataManager.Instance.playerHPInfo = new DataManager.PlayerHPInfo(900, 0, fallenHeroId);
        stage.Dispatch(new TryEvent((RolesId)trialHeroId, TryStep.NoticeGame));
        Assert.Equal((trialHeroId, stage.Battle.curPlayer!.HP), ((int)stage.Battle.curPlayer.roleType, stage.Battle.curPlayer.curHp));
    }

    /// <summary>Starts a battle with a team of two heroes.</summary>
    private static (GameControl Battle, CameraManager Rig) StartWithTwoHeroes(Arena arena)
    {
        DataManager.Instance.savePassChapterI = 3;
        DataManager.Instance.SaveSelectRoleTeamIds([new PVPRoleId(0, HeroId.Tide, 0), new PVPRoleId(1, HeroId.Dawn, 0)]);
        var (battle, rig) = (arena.RestartBattle(), CameraTests.NewRig(arena.Hero));
        arena.ShowFighters();
        return (battle, rig);
    }
}
