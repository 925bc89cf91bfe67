using System.Numerics;

namespace Game.Tests;

/// <summary>Companions and friends that fight beside the hero.</summary>
public sealed class HelperTests
{
    [Fact]
    public void A_companion_joins_the_victory_pose_and_the_result_is_sent_once()
    {
        using var stage = new HeroStage("tempest");
        DataManager.Instance.savePassChapterI = 5;
        var pet = stage.CallPet();
        var results = 0;
        UGameEventDispatcher.addListener(GameWinEvent.EVENT_TAG, (_, evt) =>
        {
            if (evt is GameWinEvent { step: WinStep.NoticeUIShowResult }) results++;
        });
        stage.Dispatch(new GameResultEvent(isSuccess: true));
        stage.Dispatch(new GameWinEvent(WinStep.UIEndStory));
        stage.RunUntil(() => results > 0);
        stage.Run(60);
        Assert.Equal((PlayerStateType.Win, 1), (pet.StateType, results));
    }

    [Fact]
    public void Every_skill_of_a_companion_does_damage_and_has_a_cooldown()
    {
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        pet.atBrain!.Enabled = false;
        for (var skill = 0; skill < pet.skills.Length; skill++)
        {
            var monster = stage.Spawn("Drevon", pet.Transform.Position.Z + 1.5f);
            pet.ChangeRotation(isRight: true);
            Assert.True(pet.SetSkill(skill) && pet.CheckSkillCD(skill) > 0);
            stage.RunUntil(() => monster.curHp < monster.HP, 60);
            monster.Object.Hide();
            stage.RunUntil(() => pet.StateType == PlayerStateType.Move);
        }
    }

    [Fact]
    public void A_companion_has_more_than_half_of_his_heros_life()
    {
        using var stage = new HeroStage("tempest");
        Assert.InRange(stage.CallPet().HP / stage.Hero.HP, 0.5f, 1);
    }

    [Fact]
    public void An_ally_aims_his_thrown_rock_at_an_enemy()
    {
        using var stage = new HeroStage("cairn");
        stage.Hero.roleBaseType = RoleBaseType.AidPlayer;
        var monster = stage.AddDummy(stage.Hero.Transform.Position.Z + 1.4f);
        stage.Battle.RegisterEnemysBorned(monster);
        Assert.True(stage.Hero.SetSkill(1));
        stage.RunUntil(() => monster.Hits.Exists(static hit => hit.Attack.hurtType == HurtType.Hurt2), 90);
    }

    [Fact]
    public void A_companion_joins_a_queued_skill_too()
    {
        const int jointSkill = 2;
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        stage.Hero.SetSkill(0);
        stage.RunUntil(() =>
        {
            stage.Hero.SetSkill(jointSkill);
            return stage.Hero.willSkillI == jointSkill;
        });
        stage.RunUntil(() => stage.Hero.CurSkill == jointSkill);
        Assert.Equal((PlayerStateType.Skill, jointSkill), (pet.StateType, pet.CurSkill));
    }

    [Fact]
    public void Enemies_change_their_target_when_a_companion_leaves()
    {
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        var monster = stage.Spawn("Drevon", 30);
        monster.target = pet;
        stage.Hero.ReceiveAttack(null, new AttackParam { damage = 2 * stage.Hero.HP, hurtType = HurtType.Hurt3 });
        stage.RunUntil(() => stage.Hero.StateType == PlayerStateType.WillDead);
        Assert.Equal((false, stage.Hero), (pet.Object.ActiveSelf, monster.target));
    }

    [Fact]
    public void A_frozen_companion_leaves_when_its_time_is_up_and_can_be_called_back_meanwhile()
    {
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        pet.SetDebuff(new AttackParam { attackbuff = AttackBuff.冰冻, buffLevel = 1 });
        pet.SetPetOut();
        stage.RunUntil(() => !pet.Object.ActiveSelf);

        stage.CallPet();
        pet.SetPetOut();
        stage.Run(5);
        stage.CallPet();
        Assert.True(pet.CtlPlayer);
    }

    [Theory]
    [InlineData(RoleBaseType.Pet)]
    [InlineData(RoleBaseType.AidPlayer)]
    public void Helpers_stay_on_the_road_during_the_attack_in_the_sky(RoleBaseType helperType)
    {
        using var stage = new HeroStage("tempest");
        var helper = helperType == RoleBaseType.Pet ? stage.CallPet() : AddAlly(stage);
        stage.RunUntil(() => helper.StateType == PlayerStateType.Move);
        var boss = stage.SpawnReady("VaelSylth", stage.Hero.Transform.Position.Z + 4, life: 1e6f);
        stage.Battle.IsInAttack = true;
        stage.Run(60);
        stage.Dispatch(new BossQTEEvent(BossQTEStep.Start));
        stage.RunUntil(() => stage.Hero.animator.State().IsName("QTE.Mid"));
        var life = boss.curHp;
        stage.Run(120);
        Assert.InRange(stage.Hero.Transform.Position.Y, 1000, 1001);
        Assert.InRange(helper.Transform.Position.Y, 0, 1);
        Assert.Equal(life, boss.curHp);
    }

    [Fact]
    public void Only_the_hero_performs_the_final_slash_on_Zorcrennith()
    {
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        stage.Dispatch(new UGameEvent(EventTags.ZorcrennithSlash));
        Assert.Equal((PlayerStateType.JumpForSlash, PlayerStateType.Move), (stage.Hero.StateType, pet.StateType));
    }

    [Fact]
    public void A_dash_attack_does_not_hurt_an_ally()
    {
        const int huntSkill = 3;
        using var stage = new HeroStage("comet");
        var ally = AddAlly(stage);
        ally.atBrain!.Enabled = false;
        stage.RunUntil(() => ally.StateType == PlayerStateType.Move);
        var enemy = stage.Spawn("Drevon", stage.Hero.Transform.Position.Z + 3);
        stage.Hero.SetSkill(huntSkill);
        stage.RunUntil(() => enemy.curHp < enemy.HP);
        Assert.Equal(ally.HP, ally.curHp);
    }

    [Fact]
    public void The_battle_goes_on_without_a_fallen_ally()
    {
        using var stage = new HeroStage("dawn");
        DataManager.Instance.gameMode = GameMode.组队;
        var ally = AddAlly(stage);
        var defeats = 0;
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => defeats++);
        foreach (var expectedState in (PlayerStateType[])[PlayerStateType.Relive, PlayerStateType.Dead])
        {
            stage.RunUntil(() => ally.StateType == PlayerStateType.Move);
            ally.ReceiveAttack(null, new AttackParam { damage = 1e9f });
            stage.RunUntil(() => ally.StateType == expectedState);
        }
        Assert.Equal((0, GameState.Runing), (defeats, stage.Battle.CurGameState));
    }

    [Fact]
    public void The_revival_of_an_ally_does_not_undo_the_defeat()
    {
        using var stage = new HeroStage("dawn");
        stage.Hero.roleBaseType = RoleBaseType.AidPlayer;
        stage.Battle.CurGameState = GameState.Fail;
        stage.Hero.SetRelive();
        Assert.Equal((PlayerStateType.Relive, GameState.Fail), (stage.Hero.StateType, stage.Battle.CurGameState));
    }

    /// <summary>Pooled heroes are used again in later battles, not always on the same side.</summary>
    [Fact]
    public void Automatic_fighting_uses_a_single_AI_and_none_in_a_duel()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.roleBaseType = RoleBaseType.AidPlayer;
        hero.IsAutoFight = true;
        hero.roleBaseType = RoleBaseType.Player;
        hero.IsAutoFight = true;
        Assert.IsType<ATBrain>(Assert.Single(hero.Object.GetAllInChildren<ATBrain>(true), static brain => brain.Enabled));
        DataManager.Instance.gameMode = GameMode.PVP;
        hero.IsAutoFight = false;
        Assert.DoesNotContain(hero.Object.GetAllInChildren<ATBrain>(true), static brain => brain.Enabled);
    }

    [Fact]
    public void Automatic_fighting_defeats_monsters_on_both_sides()
    {
        using var stage = new HeroStage("dawn");
        Enemy[] monsters = [stage.Spawn("Drevon", 4), stage.Spawn("Drevon", -4)];
        stage.Hero.HP = stage.Hero.curHp = 1e6f;
        stage.Battle.IsInAttack = true;
        stage.Hero.IsAutoFight = true;
        stage.RunUntil(() => Array.TrueForAll(monsters, static monster => !monster.Object.ActiveSelf), 3000);
    }

    private static Player AddAlly(HeroStage stage)
    {
        var ally = Content.Template("Prefab/Heroes/dawn")!.Copy().Get<Player>()!;
        ally.roleBaseType = RoleBaseType.AidPlayer;
        ally.InitLevels([1, 1, 1, 1], 1, 1);
        ally.Transform.Position = stage.Hero.Transform.Position + new Vector3(0, 0, 1.5f);
        ally.Object.Show();
        return ally;
    }
}
