using System.Numerics;

namespace Game.Tests;

/// <summary>Traps and moving scenery.</summary>
public sealed class LevelPartTests
{
    [Theory]
    [InlineData(2), InlineData(-3)]
    public void A_ramp_joins_the_upper_edges_of_two_boxes(float height)
    {
        using var arena = new Arena(0.5f);
        var ramp = new SceneObject("ramp").Add<TiltHelp>();
        (ramp.leftTF, ramp.rightTF) = (AddBox(0, 0), AddBox(height, 10));
        ramp.SetTiltConfig();
        foreach (var (localZ, corner) in new[] { (-0.5f, new Vector3(0, 0.5f, 2)), (0.5f, new Vector3(0, height + 0.5f, 8)) })
        {
            Assert.True(Vector3.Distance(corner, ramp.Transform.TransformPoint(new Vector3(0, 0.5f, localZ))) < 0.001f);
        }

        static Transform AddBox(float y, float z)
        {
            var box = new SceneObject("box").Transform;
            box.Position = new Vector3(0, y, z);
            box.LocalScale = new Vector3(3, 1, 4);
            return box;
        }
    }

    [Fact]
    public void A_repeating_trap_stops_after_the_hero_has_passed_it()
    {
        using var stage = new HeroStage("dawn");
        LevelPart.Style = "harbour";
        var warnings = 0;
        UGameEventDispatcher.addListener(EventTags.OrganWarning, (_, _) => warnings++);
        var trap = new SceneObject("trap");
        trap.Hide();
        trap.Transform.Position = new Vector3(0, 0, 6);
        trap.Add<Animator>().machine = Content.Machine("Animators/LevelPart");
        var box = trap.Add<ContactBox>();
        trap.Add<LevelPart>().part = "spikes";
        trap.Add<RepeatAnimator>().Deserialize(new RepeatAnimatorData { hide = true, repeatCD = 4 });
        trap.Show();

        // In the first story levels the trap is active for 0.5 s, then rests for 2 s.
        bool IsActive() => box.Enabled && trap.GetAllInChildren<Renderer>().TrueForAll(static part => part.Enabled);
        bool IsResting() => !box.Enabled && !trap.GetAllInChildren<Renderer>().Exists(static part => part.Enabled);
        stage.Run();
        Assert.True(IsResting());
        for (var round = 1; round <= 2; round++)
        {
            stage.RunUntil(IsActive);
            Assert.Equal(round, warnings);
            Assert.InRange(stage.RunUntil(IsResting), 10, 20);
        }
        stage.Hero.Transform.Position = new Vector3(0, 0.05f, 7);
        stage.RunUntil(IsActive);
        stage.RunUntil(IsResting);
        stage.Run(300);
        Assert.Equal((3, true), (warnings, IsResting()));

        // Later, two seconds pass between the warning and the strike.
        DataManager.Instance.savePassChapterI = 2;
        trap.Hide();
        trap.Show();
        stage.RunUntil(() => warnings == 4);
        Assert.InRange(stage.RunUntil(IsActive), 58, 62);
    }

    [Theory]
    [InlineData("Luce", false), InlineData("Reka", true)]
    public void The_current_hero_does_not_appear_as_a_figure_beside_the_road(string friend, bool isVisible)
    {
        using var stage = new HeroStage("dawn");
        var figure = Content.Template("Prefab/Level/" + friend)!.Copy();
        figure.Show();
        stage.Run();
        Assert.Equal(isVisible, figure.GetInChildren<Figure>() is { Object.ActiveInTree: true });
    }

    [Fact]
    public void Moving_scenery_repeats_without_gaps()
    {
        const float length = 12;
        using var arena = new Arena(0.5f);
        new SceneObject("camera").Add<CameraManager>();
        new SceneObject("walls").Add<DoorsOfLevel>().Deserialize(new DoorsOfLevelData { leftDoor = TransformAt(-5), rightDoor = TransformAt(40) });
        var strips = Enumerable.Range(0, 4).Select(i =>
        {
            var strip = new SceneObject($"strip{i}").Add<CycleBG>();
            strip.Deserialize(new CycleBGData { pos = new Vector3(0, 0, (i - 1) * length), endLocalPosZ = length, speed = 5 });
            return strip.Transform;
        }).ToArray();
        arena.Run(1);
        Assert.Equal(-length, strips[0].Position.Z);

        new SceneObject("starter").Add<StartCycleBG>().StartCycle();
        for (var second = 0; second < 60; second++)
        {
            arena.Run(1);
            var positions = strips.Select(static strip => strip.Position.Z).Order().ToArray();
            for (var i = 1; i < positions.Length; i++) Assert.Equal(length, positions[i] - positions[i - 1], 0.2f);
            Assert.InRange(positions[0], -5 - length - 10 - 6, -5);
        }
    }

    [Fact]
    public void A_swinging_load_hits_once_in_each_direction()
    {
        using var stage = new HeroStage("dawn");
        LevelPart.Style = "harbour";
        stage.Battle.StopAttackPlayer = true;
        var load = Content.Template("Prefab/Level/Swing")!.Copy();
        load.Transform.Position = new Vector3(0, 0, 10);
        load.Show();
        var monster = stage.Spawn("Drevon", 9);
        monster.HP = monster.curHp = 1e6f;
        // The load swings from the left, then from the right.
        foreach (var z in (float[])[9, 11])
        {
            var life = monster.curHp;
            monster.Transform.Position = monster.Transform.Position with { Z = z };
            stage.Run(66);
            Assert.Equal(0.35f, (life - monster.curHp) / stage.Hero.HP, 0.01f);
        }
    }

    [Fact]
    public void Lava_burns_after_a_harmless_moment_and_then_pauses()
    {
        using var stage = new HeroStage("dawn");
        var hero = stage.Hero;
        hero.HP = hero.curHp = 1000;
        var lava = new SceneObject("lava");
        lava.Hide();
        lava.Transform.Position = hero.Transform.Position;
        lava.Add<ContactBox>().isTrigger = true;
        lava.Get<ContactBox>()!.size = new Vector3(3);
        var damage = lava.Add<OrganDamage>();
        damage.colliderOnce = false;
        damage.delayCd = 1;
        damage.attackCD = 0.5f;
        damage.stayTm = 2.2f;
        damage.openCD = 2;
        damage.animaPoint.AttackArgument = 0.01f;
        lava.Show();

        // Each hit takes 10.
        foreach (var (seconds, expectedLife) in new[] { (0.9f, 1000), (1.4f, 970), (2.7f, 970), (0.4f, 960) })
        {
            stage.Run((int)(seconds / Time.FrameStep));
            Assert.Equal(expectedLife, hero.curHp);
        }
    }

    [Fact]
    public void A_warned_trap_follows_the_hero_until_its_door_is_closed()
    {
        using var stage = new HeroStage("dawn");
        LevelPart.Style = "harbour";
        var hero = stage.Hero;
        var trap = new OrganWithWarningData { prefabInfo = new PrefabInfoData { buildName = "StoneFall", transformData = TransformAt(0) } };
        var startSwitch = new SceneObject("rain").Add<SwitchDoor>();
        startSwitch.Deserialize(new SwitchDoorData { open = true, showCD = 3, organWithWarning = trap });
        var endSwitch = new SceneObject("end").Add<SwitchDoor>();
        endSwitch.Deserialize(new SwitchDoorData());
        stage.Run(150);
        Assert.Equal(hero.HP, hero.curHp);

        startSwitch.Solve();
        stage.RunUntil(() => hero.curHp < hero.HP);
        Assert.Equal(0.92f, hero.curHp / hero.HP, 0.01f);
        hero.Transform.Position = new Vector3(0, 0.05f, 9);
        Assert.Equal(90, stage.RunUntil(() => hero.curHp < 0.9f * hero.HP), 2f);

        endSwitch.Solve();
        var lifeBefore = hero.curHp;
        stage.Run(300);
        Assert.Equal(lifeBefore, hero.curHp);
        Assert.DoesNotContain(World.All<PooledEffect>(), static mark => mark.Object.ActiveInTree);
    }

    [Fact]
    public void A_hero_interrupted_at_a_switch_can_use_it_again()
    {
        using var stage = new HeroStage("dawn");
        LevelPart.Style = "harbour";
        var hero = stage.Hero;
        static PrefabInfoData NewPart(string name, float y, float z)
            => new() { buildName = name, transformData = new() { localPosition = new Vector3(0, y, z), localScale = Vector3.One } };
        var organ = new SceneObject("organ").Add<Organ>();
        organ.Deserialize(new OrganData
        {
            selfData = new TransformData { localPosition = new Vector3(0, 1, 5), localScale = new Vector3(3, 3, 1) }, openType = OpenType.Open,
            doAnimators = [NewPart("OrganDoor", -1, 3)],
            setActives = [new() { prefabInfo = NewPart("FireRow", -1, 20) }, new() { prefabInfo = NewPart("FireRow", -1, 30), isShow = true }],
            moves = [new() { prefabInfo = NewPart("Lift", -1, 0), goalPos = new Vector3(0, 2, 0), moveTm = 1, playerMove = true }],
            organClose = TransformAt(15),
        });
        var offerCount = 0;
        UGameEventDispatcher.addListener(StartOrgan.EVENT_TAG, (_, evt) =>
        {
            if (((StartOrgan)evt).info.step != OrganStep.NoticeUI) return;
            offerCount++;
            UGameEventDispatcher.dispatcherEvent(this, new StartOrgan(new OrganStepInfo { step = OrganStep.UIClick }));
        });

        hero.Transform.Position = new Vector3(0, 0.05f, 5);
        stage.RunUntil(() => hero.StateType == PlayerStateType.OpenDoor);
        hero.ReceiveAttack(null, new AttackParam { hurtType = HurtType.Hurt1, damage = 1 });
        stage.RunUntil(() => hero.StateType == PlayerStateType.Hurt);
        stage.RunUntil(() => organ.setActives[0].Object.ActiveSelf);
        Assert.Equal((2, false), (offerCount, organ.setActives[1].Object.ActiveSelf));
        stage.Run(60);
        Assert.Equal((1, 3), (organ.doAnimators[0].GetInChildren<LevelPart>()!.Phase, MathF.Round(hero.Transform.Position.Y)));

        hero.Transform.Position = new Vector3(0, 0.05f, 20);
        stage.Run(3);
        Assert.False(organ.Object.ActiveSelf);
    }

    [Fact]
    public void Only_the_hero_starts_a_lift_not_his_companion()
    {
        using var stage = new HeroStage("tempest");
        LevelPart.Style = "harbour";
        var organ = new SceneObject("organ").Add<Organ>();
        organ.Deserialize(new OrganData
        {
            selfData = new TransformData { localPosition = new Vector3(0, 1, 7), localScale = new Vector3(3, 3, 1) },
            moves =
            [
                new()
                {
                    prefabInfo = new() { buildName = "Lift", transformData = new() { localPosition = -Vector3.UnitY, localScale = Vector3.One } },
                    goalPos = new Vector3(0, 2, 0), moveTm = 1, playerMove = true,
                },
            ],
        });
        stage.Hero.Transform.Position = new Vector3(0, 0.05f, 4.6f);
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.InitPet));
        stage.Run(60);
        Assert.Equal(0, organ.moves[0].Transform.Position.Y, 2);
        stage.Hero.Transform.Position = new Vector3(0, 0.05f, 7);
        stage.Run(60);
        Assert.Equal(3, stage.Hero.Transform.Position.Y, 0.1f);
        Assert.Equal([true, false], organ.moves[0].doors.Select(static gate => gate.Object.ActiveSelf));
    }

    [Fact]
    public void A_trigger_zone_reacts_to_the_hero_not_to_his_attacks()
    {
        using var stage = new HeroStage("dawn");
        LevelPart.Style = "harbour";
        var organ = new SceneObject("organ").Add<Organ>();
        organ.Deserialize(new OrganData
        {
            selfData = new TransformData { localPosition = new Vector3(0, 1, 5), localScale = new Vector3(3, 3, 1) },
            setActives = [new() { prefabInfo = new() { buildName = "FireRow", transformData = new() { localScale = Vector3.One } } }],
        });
        var flame = new SceneObject("flame") { Layer = stage.Hero.Object.Layer };
        flame.Transform.SetParent(stage.Hero.Transform, keepWorldTransform: false);
        var box = flame.Add<ContactBox>();
        box.isTrigger = true;
        box.size = new Vector3(1, 2, 12);

        stage.Run(10);
        Assert.False(organ.setActives[0].Object.ActiveSelf);

        stage.Hero.Transform.Position = new Vector3(0, 0.05f, 5);
        stage.Run(3);
        Assert.True(organ.setActives[0].Object.ActiveSelf);
    }

    [Fact]
    public void A_walking_zone_affects_only_the_hero_who_entered_it()
    {
        using var stage = new HeroStage("dawn");
        new SceneObject("gait").Add<MoveModeChange>()
            .Deserialize(new MoveModeChangeData { selfData = TransformAt(5), moveMode = PlayerMoveMode.WalkMode });
        stage.Hero.Transform.Position = new Vector3(0, 0.05f, 5);
        stage.RunUntil(() => stage.Hero.moveMode == PlayerMoveMode.WalkMode);
        stage.Battle.playerNames = [new ItemId_PrefabName { itemId = HeroId.Pyre, prefabName = "pyre" }];
        UGameEventDispatcher.dispatcherEvent(this, new TryEvent((RolesId)HeroId.Pyre, TryStep.NoticeGame));
        Assert.Equal((HeroId.Pyre, PlayerMoveMode.RunMode), ((int)stage.Battle.curPlayer!.roleType, stage.Battle.curPlayer.moveMode));
    }

    [Theory]
    [InlineData("F0"), InlineData("F1")]
    public void Monsters_jump_after_a_hero_on_a_higher_platform(string level)
    {
        using var stage = new HeroStage("dawn");
        var (battle, hero) = (stage.Battle, stage.Hero);
        // Without a camera manager, no platform becomes solid below the hero.
        new SceneObject("camera").Add<CameraManager>();
        var segment = LevelSaver.LoadRoadSystemSegment(level)!;
        segment.enemys = [];
        RoadModelConfig.CreateSegment(segment, new SceneObject("level").Transform);
        World.Find("floor")!.Destroy();
        // A breakable wall is no reason to attack the springs.
        var wall = Content.Template("Prefab/Level/WeakWall")!.Copy();
        wall.Transform.Position = new Vector3(0, 0, 78);
        wall.Show();
        stage.Run(5);
        battle.SortBoards();
        hero.isInvincibleInQTE = true;
        var ledges = battle.groundBoards.Where(static board => board.leftSpring != null).ToArray();
        Assert.NotEmpty(ledges);
        foreach (var ledge in ledges)
        {
            hero.Transform.Position = (ledge.pointLeft + ledge.pointRight) / 2 + new Vector3(0, 0.05f, 0);
            stage.RunUntil(() => hero.curGroundBoard == ledge);
            foreach (var sideZ in (float[])[ledge.pointLeft.Z - 2.5f, ledge.pointRight.Z + 2.5f])
            {
                var monster = stage.Spawn("Drevon", sideZ);
                monster.Transform.Position = EnemyConfig.GetPosition(new Vector3(0, ledge.pointLeft.Y - 1, sideZ));
                stage.RunUntil(() => monster.curGroundBoard == ledge && monster.IsGround, 180);
                monster.SetDisappear();
            }
        }
        // Back on the road, the hero may stand slightly too deep; monsters must not treat him as still on the ledge and ignore him.
        hero.Transform.Position = new Vector3(0, 0.05f, ledges[^1].pointRight.Z + 2);
        stage.RunUntil(() => hero.IsGround && hero.curGroundBoard != ledges[^1]);
        var road = hero.curGroundBoard;
        hero.Transform.Position -= new Vector3(0, 0.002f, 0);
        hero.curGroundBoard = ledges[^1];
        hero.checkBoard();
        Assert.Equal(road, hero.curGroundBoard);
    }

    [Fact]
    public void Scenery_starts_at_its_place_and_reacts_to_the_hero()
    {
        using var stage = new HeroStage("dawn");
        LevelPart.Style = "drowned";
        var group = new SceneObject("scenery").Add<BuildGroup>();
        string[] names = ["Parcel", "Hat", "SleepingQuarnoid", "Tenant1", "Tenant2"];
        group.SetData(new BuildGroupData { notBuilds = [.. names.Select((name, i)
            => new PrefabInfoData { buildName = name, transformData = TransformAt(20 - 3 * i) })] });
        group.ShowBuild();
        stage.Run(8);
        // The parcel slides towards the hero; the other objects stay in place.
        var (parcel, hat) = (World.All<DoMove>()[0].Transform, World.All<FloatingGuide>()[0].Transform);
        Assert.InRange(parcel.Position.Z, 19, 20);
        Assert.Equal(17, hat.Position.Z, 0.01f);

        var eyes = World.All<Sleeper>()[0].body!;
        Assert.InRange(eyes.power, 0, 0.1f);
        stage.Hero.Transform.Position = new Vector3(0, 0.05f, 16);
        stage.Run(90);
        Assert.Equal((1, true), (eyes.power, hat.Position.Z > 18));

        // The first door is the one further left.
        UGameEventDispatcher.dispatcherEvent(null, new KillEnemyEvent(EnemyType.Drevon));
        stage.Run(30);
        Assert.Equal([1, 0], World.All<TenantDoor>().OrderBy(static door => door.Transform.Position.Z)
            .Select(static door => door.GetInChildren<LevelPart>()!.Phase));
    }

    [Fact]
    public void Simultaneous_light_changes_do_not_affect_each_other()
    {
        using var arena = new Arena(0.5f);
        DrawWorld.Atmosphere = new Atmosphere { Light = 0.2f, LitWindows = 0.5f };
        var lightObject = new SceneObject("thing");
        lightObject.Hide();
        lightObject.Add<PlaceLight>().seconds = 1;
        lightObject.Add<WindowLights>().seconds = 2;
        var laterChange = lightObject.Add<PlaceLight>();
        laterChange.share = 0.1f;
        laterChange.delay = 3;
        lightObject.Show();

        arena.Run(2.5f);
        Assert.Equal((1, 0.2f), (DrawWorld.Atmosphere.Light, DrawWorld.Atmosphere.LitWindows));
        arena.Run(2.5f);
        Assert.Equal((0.1f, 0.2f), (DrawWorld.Atmosphere.Light, DrawWorld.Atmosphere.LitWindows));
    }

    [Fact]
    public void A_blinking_object_is_shown_and_hidden_in_its_rhythm()
    {
        using var arena = new Arena(0.5f);
        var blinkingObject = new SceneObject("thing");
        blinkingObject.Hide();
        var blinker = new SceneObject("blinker");
        blinker.Hide();
        var rhythm = blinker.Add<OrganSetIntervalShow>();
        rhythm.damageOrgan = blinkingObject.Transform;
        rhythm.continueShowTm = 1;
        rhythm.nextShowIntervalTm = 2;
        blinker.Show();
        arena.Run(0.1f);
        Assert.True(blinkingObject.ActiveSelf);

        var visibleCount = 0;
        for (var i = 0; i < 90; i++)
        {
            arena.Run(0.1f);
            if (blinkingObject.ActiveSelf) visibleCount++;
        }
        Assert.InRange(visibleCount, 27, 33);
    }

    [Theory]
    [InlineData(0.7f, 0.95f), InlineData(0.9f, 1), InlineData(0, 0)]
    public void A_healing_orb_heals_only_living_heroes(float before, float after)
    {
        using var world = new HeroWorld();
        DataManager.Instance.savePassChapterI = -1;
        var hero = world.Hero;
        hero.ChangeCurHp(before * hero.HP, isAssign: true);
        var orb = new SceneObject("orb");
        orb.Transform.Position = world.Position;
        orb.Add<ContactBox>().isTrigger = true;
        orb.Add<HealOrb>();
        world.Run(3);
        Assert.Equal(after * hero.HP, hero.curHp, 1f);
        Assert.Equal(before == 0, orb.ActiveSelf);
    }

    [Theory]
    [InlineData(3, 0, 1)]
    [InlineData(4, 0, 0)]
    [InlineData(3, 1, 0)]
    public void A_hero_can_be_tried_in_the_next_level_by_a_player_who_does_not_own_him(int level, int owned, int expectedOffers)
    {
        const int heroId = HeroId.Umbra;
        using var world = new HeroWorld();
        DataManager.Instance.savePassChapterI = 2;
        DataManager.Instance.selectChapterI = level;
        if (owned > 0) UDataSupport.Instance.AddItemCount(heroId, owned);
        var offer = new SceneObject("offer").Add<TriggerTry>();
        offer.rolesId = heroId;
        var offerCount = 0;
        world.Hero.Listen<TryEvent>(TryEvent.EVENT_TAG, _ => offerCount++);
        offer.Try();
        Assert.Equal(expectedOffers, offerCount);
    }

    private static TransformData TransformAt(float z) => new() { localPosition = new Vector3(0, 0, z), localScale = Vector3.One };
}
