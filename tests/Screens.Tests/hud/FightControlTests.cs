namespace Game.Tests;

public sealed class FightControlTests
{
    [Fact]
    public void A_tap_attacks_once_and_a_held_key_attacks_repeatedly()
    {
        using var battle = new HudWorld();
        battle.Tap(Key.J);
        battle.RunSeconds(1);
        Assert.Equal(["attack"], battle.Requests);

        battle.Requests.Clear();
        Input.FeedKey(Key.J, true);
        battle.RunSeconds(1);
        Input.FeedKey(Key.J, false);
        battle.RunSeconds(0.5f);
        Assert.InRange(battle.Requests.Count(request => request == "attack"), 20, 30);
        Assert.Equal("will attack False", battle.Requests[^1]);
    }

    [Fact]
    public void A_skill_has_a_cooldown_and_is_released_if_its_button_disappears()
    {
        using var battle = new HudWorld { Cooldown = 2.2f };
        battle.Tap(Key.U);
        battle.RunSeconds(0.1f);
        Assert.Equal(["let go 0"], battle.Requests);
        battle.Dispatch(new StartSkillCD(0));
        battle.Dispatch(new PlayerExplosiveGas(1.5f));
        Assert.Equal(("3", "2"), (battle.Hud.txt_skillCD[0].text, battle.Hud.txt_baoQiCD.text));

        battle.Requests.Clear();
        battle.Cooldown = 0;
        Input.FeedKey(Key.I, true);
        battle.RunStep();
        battle.Dispatch(new SkillCameraChangeEvent(true));
        battle.RunStep();
        Assert.Equal(["skill 1", "let go 1"], battle.Requests);
    }

    /// <summary>A skill that starts during the flight would still keep the hero busy when the player is asked to use the new one.</summary>
    [Fact]
    public void No_skill_starts_while_the_icon_of_a_new_one_flies_to_its_place()
    {
        using var battle = new HudWorld();
        battle.Dispatch(new GuideEvent(GuideSteps.Skill3));
        battle.RunSeconds(0.5f);
        battle.Tap(Key.U);
        battle.RunSeconds(0.5f);
        Assert.Empty(battle.Requests);
    }

    [Fact]
    public void A_companions_skill_does_not_change_the_heros_cooldown()
    {
        using var battle = new HudWorld { Cooldown = 10 };
        battle.Dispatch(new StartSkillCD(0));
        battle.Cooldown = 4;
        battle.Dispatch(new StartSkillCD(0));
        battle.RunStep();
        Assert.Equal(0.4f, battle.Hud.img_skillCDMask[0].fillAmount, 0.01f);
    }

    /// <summary>The skill calls the companion a moment after the press. A companion that left in between would come back without an end.</summary>
    [Fact]
    public void A_companion_called_again_just_before_its_time_is_up_stays_for_the_same_time_again()
    {
        const int summonSkill = 2;
        using var battle = new HudWorld();
        battle.Profile.curPlayerI = battle.Profile.GetPlayerIndex((int)Companion.Summoner);
        battle.Hud.petCd = 2;
        SummonCompanion();
        battle.HasCompanion = true;
        battle.RunSeconds(1.8f);
        Assert.True(battle.Hud.img_PetCd is { Enabled: true, Object.ActiveSelf: true });
        battle.HasCompanion = false;
        battle.RunStep();
        Assert.False(battle.Hud.img_PetCd.Enabled);
        battle.HasCompanion = true;
        SummonCompanion();
        battle.RunSeconds(1.8f);
        Assert.Empty(battle.Requests);
        battle.RunSeconds(0.4f);
        Assert.Equal(["companion leaves"], battle.Requests);
        Assert.False(battle.Hud.img_PetCd.Object.ActiveSelf);

        void SummonCompanion()
        {
            battle.Cooldown = 1;
            battle.Dispatch(new StartSkillCD(summonSkill));
            battle.Cooldown = 0;
        }
    }

    [Fact]
    public void The_beam_charges_by_itself_and_by_hits_and_is_only_spent_by_its_use()
    {
        using var battle = new HudWorld(
            static profile => UDataSupport.Instance.UpgradeItemLevel(profile.GetPlayerQualityId((int)profile.CurPlayerId), 4));
        battle.Hud.maxLaserPower = 2;
        battle.Hud.laserAddTime = 0.5f;
        for (var press = 0; press < 3; press++)
        {
            battle.Dispatch(new ChangePlayerEvent(true));
            battle.Tap(Key.L);
            battle.RunSeconds(0.6f);
        }
        Assert.Equal(["beam"], battle.Requests);

        // Hits and skills charge it too.
        battle.Hud.laserAddTime = 100;
        battle.Dispatch(new LaserPowerEvent(2));
        battle.Tap(Key.L);
        battle.RunSeconds(0.1f);
        Assert.Equal(["beam", "beam"], battle.Requests);
    }

    [Theory]
    [InlineData(GameMode.剧情, 0, false)]
    [InlineData(GameMode.剧情, 1, true)]
    [InlineData(GameMode.PVP, 1, false)]
    public void The_beam_is_available_from_the_second_level_but_not_against_other_players(GameMode mode, int level, bool isShown)
    {
        using var battle = new HudWorld(profile => (profile.gameMode, profile.selectChapterI, profile.selectLKChapterI) = (mode, level, 0));
        Assert.Equal(isShown, battle.Hud.laserSkillObj.ActiveSelf);
    }

    [Fact]
    public void Each_capsule_skill_is_used_once_in_a_battle()
    {
        using var battle = new HudWorld();
        battle.Hud.capsuleSkills = [new(1, 1), new(2, 1)];
        battle.Hud.obj_capsule.Show();
        battle.RunStep();
        for (var press = 0; press < 3; press++)
        {
            battle.Tap(Key.E);
            battle.RunSeconds(4);
        }
        Assert.Equal(["capsule skill 1", "capsule skill 2"], battle.Requests);
        // The next hero still has all of his.
        battle.Profile.curPlayerI++;
        battle.Hud.CheckCapuleSkill();
        Assert.Equal(0, battle.Hud.capsuleSkillIndex);
    }

    [Fact]
    public void The_battle_waits_while_capsules_merge_and_then_shows_their_skill_until_it_ends()
    {
        using var battle = new HudWorld();
        battle.Hud.capsuleSkills = [new(1, 1)];
        battle.Hud.obj_capsule.Show();
        battle.RunStep();
        battle.Tap(Key.E);
        battle.RunSeconds(0.2f);
        Assert.Equal(0, Time.Scale);
        battle.RunSeconds(4);
        Assert.Equal((1, 1), (Time.Scale, CountVisibleBuffs()));
        battle.RunSeconds(battle.Hud.capsuleCD);
        Assert.Equal(0, CountVisibleBuffs());

        int CountVisibleBuffs() => battle.Hud.trans_buffParent.Children.Count(static icon => icon.Object.ActiveInTree);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_finisher_pauses_the_battle_for_its_cut_in_and_is_lost_during_a_skill(bool isInSkill)
    {
        using var battle = new HudWorld { IsInSkill = isInSkill };
        battle.Dispatch(new NoticeUIKO(true));
        battle.RunStep();
        battle.Tap(Key.Space);
        battle.RunSeconds(0.2f);
        Assert.Equal(isInSkill ? 1 : 0, Time.Scale);
        Assert.Equal(!isInSkill, battle.Hud.obj_BtnKO.ActiveSelf);
        battle.RunSeconds(1.5f);
        Assert.Equal(1, Time.Scale);
        Assert.False(battle.Hud.skelAnim.Object.ActiveSelf);
    }

    [Fact]
    public void The_later_of_two_movement_keys_decides_the_direction()
    {
        using var battle = new HudWorld();
        Input.FeedKey(Key.D, true);
        battle.RunStep();
        Assert.Equal(1, battle.WalkDirection);
        Input.FeedKey(Key.A, true);
        battle.RunSeconds(0.1f);
        Assert.Equal(-1, battle.WalkDirection);
        Input.FeedKey(Key.A, false);
        battle.RunStep();
        Assert.Equal(1, battle.WalkDirection);
        Input.FeedKey(Key.D, false);
        battle.RunStep();
        Assert.Equal(0, battle.WalkDirection);
    }

    [Fact]
    public void The_arrow_pad_moves_the_hero_to_the_pressed_side()
    {
        using var battle = new HudWorld();
        battle.Hud.yaoGan.Enabled = false;
        var pad = new SceneObject("pad", battle.Hud.Transform, isRect: true).Add<OperationJianTou>();
        (pad.rtJoy2, pad.tfLeft, pad.tfRight) = (AddPart("middle"), AddPart("left"), AddPart("right"));
        pad.rtJoy2.AnchoredPosition = new(120, 100);

        pad.OnInitializePotentialDrag(PointerAt(60));
        battle.RunStep();
        Assert.Equal((-1, 1.2f), (battle.WalkDirection, pad.tfLeft.LocalScale.X));
        pad.OnDrag(PointerAt(200));
        battle.RunStep();
        Assert.Equal((1, 55.2f), (battle.WalkDirection, pad.tfRight.LocalPosition.X));
        pad.OnEndDrag(PointerAt(200));
        battle.RunStep();
        Assert.Equal(0, battle.WalkDirection);

        UIRect AddPart(string name) => (UIRect)new SceneObject(name, pad.Transform, isRect: true).Transform;
        static PointerData PointerAt(float x) => new() { Position = new(x * Display.Width / 960, 100) };
    }

    [Theory]
    [InlineData(GameMode.剧情, false)]
    [InlineData(GameMode.无尽, true)]
    public void Only_the_tower_remembers_automatic_fighting(GameMode mode, bool staysAutomatic)
    {
        using var battle = new HudWorld(profile => (profile.gameMode, profile.EndlessAutoFight) = (mode, 1));
        Assert.Equal(staysAutomatic, battle.Hud.obj_autoFightSign.ActiveSelf);
    }

    [Fact]
    public void Leaving_the_tower_ends_its_automatic_fighting()
    {
        using var battle = new HudWorld(static profile => (profile.gameMode, profile.EndlessAutoFight) = (GameMode.无尽, 1));
        battle.Tap(Key.Escape);
        battle.RunSeconds(0.5f);
        StopPanel.Instance!.OnClickToExit();
        Assert.Equal(0, battle.Profile.EndlessAutoFight);
    }

    [Fact]
    public void The_name_beside_the_life_follows_a_switch_of_heroes()
    {
        using var battle = new HudWorld();
        var nameText = battle.Hud.playerHP.txt_roleName;
        var (firstName, secondName) = (nameText.text, Language.Of(UDataSupport.Instance.GetItemName(Reka)));
        battle.Profile.curPlayerI = battle.Profile.GetPlayerIndex(Reka);
        // A rival's switch doesn't concern it.
        battle.Dispatch(new ChangePlayerEvent(false));
        Assert.Equal(firstName, nameText.text);
        battle.Dispatch(new ChangePlayerEvent(true));
        Assert.Equal(secondName, nameText.text);
    }

    [Fact]
    public void A_hero_on_trial_fights_alone()
    {
        using var battle = new HudWorld(static profile => profile.SaveSelectRoleTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, Reka, 0)]));
        Assert.True(battle.Hud.obj_change.ActiveSelf);
        battle.Dispatch(new TryEvent((RolesId)Rok, TryStep.NoticeUI));
        Assert.Equal(0, Time.Scale);
        TryPanel.Instance!.OnClickToTry();
        Assert.Equal(1, Time.Scale);
        Assert.False(battle.Hud.obj_change.ActiveSelf);
    }

    [Fact]
    public void Automatic_fighting_can_be_switched_off_right_after_a_hero_switch()
    {
        using var battle = new HudWorld();
        battle.Hud.OnClickToAutoFight();
        var eventCount = 0;
        battle.Hud.Listen(EventTags.ClickAutoFight, () => eventCount++);
        battle.Dispatch(new UGameEvent(EventTags.ChangePlayerSuccess));
        battle.RunSeconds(3);
        Assert.Equal(1, eventCount);
        Assert.True(battle.Hud.img_changeCDMask.Object.ActiveSelf);

        battle.Dispatch(new UGameEvent(EventTags.ChangePlayerSuccess));
        battle.RunSeconds(1);
        battle.Hud.OnClickToAutoFight();
        battle.RunSeconds(3);
        Assert.Equal(1, eventCount);
        Assert.False(battle.Hud.obj_autoFightSign.ActiveSelf);
    }

    [Theory]
    [InlineData(Reka, false, GameMode.剧情, true)]
    [InlineData(0, false, GameMode.剧情, false)]
    [InlineData(Reka, true, GameMode.剧情, false)]
    [InlineData(Reka, false, GameMode.终极试炼, false)]
    public void The_button_for_switching_heroes_appears_only_in_modes_with_two_heroes(int secondHero, bool isBossLevel, GameMode mode, bool canChange)
    {
        using var battle = new HudWorld(profile =>
        {
            profile.SaveSelectRoleTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, secondHero, 0)]);
            profile.IsBossChapter = isBossLevel;
            profile.gameMode = mode;
        });
        Assert.Equal(canChange, battle.Hud.obj_change.ActiveSelf);

        var isRequested = false;
        battle.Hud.Listen(EventTags.UIChangePlayer, () => isRequested = true);
        battle.Tap(Key.Q);
        battle.RunStep();
        Assert.Equal(canChange, isRequested);
    }
}
