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
        UGameEventDispatcher.addListener(GameWinEvent.EVENT_TAG, (_, evt) => results += evt is GameWinEvent { step: WinStep.NoticeUIShowResult } ? 1 : 0);
        stage.Tell(new GameResultEvent(true));
        stage.Tell(new GameWinEvent(WinStep.UIEndStory));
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
            var monster = stage.Send("Drevon", pet.Transform.Position.Z + 1.5f);
            pet.ChangeRotation(true);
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
        var monster = stage.Put(stage.Hero.Transform.Position.Z + 1.4f);
        stage.Battle.RegisterEnemysBorned(monster);
        Assert.True(stage.Hero.SetSkill(1));
        stage.RunUntil(() => monster.Hits.Exists(static hit => hit.Blow.hurtType == HurtType.Hurt2), 90);
    }

    [Fact]
    public void A_companion_joins_a_queued_skill_too()
    {
        const int together = 2;
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        stage.Hero.SetSkill(0);
        stage.RunUntil(() =>
        {
            stage.Hero.SetSkill(together);
            return stage.Hero.willSkillI == together;
        });
        stage.RunUntil(() => stage.Hero.CurSkill == together);
        Assert.Equal((PlayerStateType.Skill, together), (pet.StateType, pet.CurSkill));
    }

    [Fact]
    public void Enemies_change_their_target_when_a_companion_leaves()
    {
        using var stage = new HeroStage("tempest");
        var pet = stage.CallPet();
        var monster = stage.Send("Drevon", 30);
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
    public void Helpers_stay_on_the_road_during_the_attack_in_the_sky(RoleBaseType kind)
    {
        using var stage = new HeroStage("tempest");
        var helper = kind == RoleBaseType.Pet ? stage.CallPet() : NewFriend(stage);
        stage.RunUntil(() => helper.StateType == PlayerStateType.Move);
        var boss = stage.Send("VaelSylth", stage.Hero.Transform.Position.Z + 4);
        stage.RunUntil(() => boss.IsBorned);
        boss.HP = boss.curHp = 1e6f;
        stage.Battle.IsInAttack = true;
        stage.Run(60);
        stage.Tell(new BossQTEEvent(BossQTEStep.Start));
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
        stage.Tell(new UGameEvent(EventTags.ZorcrennithSlash));
        Assert.Equal((PlayerStateType.JumpForSlash, PlayerStateType.Move), (stage.Hero.StateType, pet.StateType));
    }

    [Fact]
    public void A_dash_attack_does_not_hurt_an_ally()
    {
        const int hunt = 3;
        using var stage = new HeroStage("comet");
        var friend = NewFriend(stage);
        friend.atBrain!.Enabled = false;
        stage.RunUntil(() => friend.StateType == PlayerStateType.Move);
        var foe = stage.Send("Drevon", stage.Hero.Transform.Position.Z + 3);
        stage.Hero.SetSkill(hunt);
        stage.RunUntil(() => foe.curHp < foe.HP);
        Assert.Equal(friend.HP, friend.curHp);
    }

    [Fact]
    public void The_battle_goes_on_without_a_fallen_ally()
    {
        using var stage = new HeroStage("dawn");
        DataManager.Instance.gameMode = GameMode.组队;
        var friend = NewFriend(stage);
        var defeats = 0;
        UGameEventDispatcher.addListener(EventTags.PlayerDead, (_, _) => defeats++);
        foreach (var next in (PlayerStateType[])[PlayerStateType.Relive, PlayerStateType.Dead])
        {
            stage.RunUntil(() => friend.StateType == PlayerStateType.Move);
            friend.ReceiveAttack(null, new AttackParam { damage = 1e9f });
            stage.RunUntil(() => friend.StateType == next);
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
        var he = stage.Hero;
        he.roleBaseType = RoleBaseType.AidPlayer;
        he.IsAutoFight = true;
        he.roleBaseType = RoleBaseType.Player;
        he.IsAutoFight = true;
        Assert.IsType<ATBrain>(Assert.Single(he.Object.GetAllInChildren<ATBrain>(true), static brain => brain.Enabled));
        DataManager.Instance.gameMode = GameMode.PVP;
        he.IsAutoFight = false;
        Assert.DoesNotContain(he.Object.GetAllInChildren<ATBrain>(true), static brain => brain.Enabled);
    }

    [Fact]
    public void Automatic_fighting_defeats_monsters_on_both_sides()
    {
        using var stage = new HeroStage("dawn");
        Enemy[] monsters = [stage.Send("Drevon", 4), stage.Send("Drevon", -4)];
        stage.Hero.HP = stage.Hero.curHp = 1e6f;
        stage.Battle.IsInAttack = true;
        stage.Hero.IsAutoFight = true;
        stage.RunUntil(() => Array.TrueForAll(monsters, static monster => !monster.Object.ActiveSelf), 3000);
    }

    private static Player NewFriend(HeroStage stage)
    {
        var friend = Content.Template("Prefab/Heroes/dawn")!.Copy().Get<Player>()!;
        friend.roleBaseType = RoleBaseType.AidPlayer;
        friend.InitLevels([1, 1, 1, 1], 1, 1);
        friend.Transform.Position = stage.Hero.Transform.Position + new Vector3(0, 0, 1.5f);
        friend.Object.Show();
        return friend;
    }
}
