namespace Game.Tests;

public sealed class DuelTests
{
    [Fact]
    public void Bonuses_of_chosen_duel_cards_add_up_by_kind()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        profile.listJueDouPropty =
        [
            new JueDouAttrAdd { id = 3, curAttrAdd = JueDouAttrEnum.攻击力增幅, addNum = 0.1f },
            new JueDouAttrAdd { id = 5, curAttrAdd = JueDouAttrEnum.攻击力增幅, addNum = 0.2f },
        ];
        profile.PVPJueDouProptystring = "3;5;9;";
        profile.InitJueDouAttrData();
        Assert.Equal(0.3f, profile.GetCurProptyAdd(JueDouAttrEnum.攻击力增幅), 5);
        Assert.Equal(0, profile.GetCurProptyAdd(JueDouAttrEnum.血量上限));

        profile.ResetJueDouData();
        profile.InitJueDouAttrData();
        Assert.Empty(profile.curAttrs);
    }

    [Theory]
    [InlineData(0, PVPBrainLevel.普通)]
    [InlineData(0.5f, PVPBrainLevel.大师)]
    [InlineData(1, PVPBrainLevel.大师)]
    public void The_AI_level_of_duel_rivals_is_drawn_by_weight(float draw, PVPBrainLevel expected)
    {
        using var world = new PlayerWorld(draw);
        world.Profile.listJueDouAIs =
        [
            new JueDouTimeAi
            {
                id = 4,
                listBains = [new JueDouAi { curBrain = PVPBrainLevel.普通, weight = 1 }, new JueDouAi { curBrain = PVPBrainLevel.大师, weight = 3 }],
            },
        ];
        Assert.Equal(expected, world.Profile.GetJueDouAi(4));
        Assert.Equal(PVPBrainLevel.新手, world.Profile.GetJueDouAi(5));
    }

    [Fact]
    public void The_arenas_missions_restart_each_day()
    {
        using var world = new PlayerWorld();
        world.Profile.AddLeitaiProcess(1, 2);
        Assert.False(world.Profile.IsLeitaiMissionComplete(1));
        world.Profile.AddLeitaiProcess(1, 1);
        world.Profile.SetGetLeitaiReward(1);
        Assert.True(world.Profile.IsLeitaiMissionComplete(1));

        world.World.Clock.Advance(24 * 3600);
        Assert.Equal(0, world.Profile.GetLeiTaiMissionProcess(1));
        Assert.False(world.Profile.IsGetLeitaiReward(1));
    }
}
