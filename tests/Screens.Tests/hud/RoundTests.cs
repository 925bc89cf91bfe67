namespace Game.Tests;

/// <summary>The breaks between the rounds of a ranked duel.</summary>
public sealed class RoundTests
{
    [Fact]
    public void A_round_ends_when_its_time_is_up()
    {
        using var world = new HudWorld(static profile => (profile.gameMode, profile.pvpType) = (GameMode.PVP, PVPType.普通));
        var ended = 0;
        world.Hud.Listen(EventTags.PVPEndTime, () => ended++);
        world.Run(60);
        Assert.Equal(0, ended);
        world.Run(8);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void A_round_winner_who_dies_of_poison_is_replaced_before_the_next_round()
    {
        using var world = new HudWorld(static profile => (profile.gameMode, profile.pvpType) = (GameMode.PVP, PVPType.普通));
        var hud = world.Hud;
        List<string> told = [];
        hud.Listen<PvpWaitChangeRoleEvent>(PvpWaitChangeRoleEvent.PvpWaitChangeRoleEventTag, evt => told.Add(evt.isPlayer ? "hero" : "rival"));
        hud.Listen<PVPTimeResetEvent>(PVPTimeResetEvent.PVPTimeResetEventTag, _ => told.Add("round"));
        world.Run(5);

        world.Say(new PVPChangeRoleEvent(false, false));
        world.Run(4);
        Assert.True(hud.pvp_NextReady.ActiveSelf);
        world.Say(new PVPChangeRoleEvent(true, true));
        Assert.Equal((true, false), (hud.pvp_fail.ActiveSelf, hud.pvp_NextReady.ActiveSelf));
        world.Run(10);
        Assert.Equal(["rival", "hero", "round"], told);
    }
}
