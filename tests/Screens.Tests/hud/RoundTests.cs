namespace Game.Tests;

/// <summary>The breaks between the rounds of a ranked duel.</summary>
public sealed class RoundTests
{
    [Fact]
    public void A_round_ends_when_its_time_is_up()
    {
        using var world = new HudWorld(static profile => (profile.gameMode, profile.pvpType) = (GameMode.PVP, PVPType.普通));
        var endCount = 0;
        world.Hud.Listen(EventTags.PVPEndTime, () => endCount++);
        world.RunSeconds(60);
        Assert.Equal(0, endCount);
        world.RunSeconds(8);
        Assert.Equal(1, endCount);
    }

    [Fact]
    public void A_round_winner_who_dies_of_poison_is_replaced_before_the_next_round()
    {
        using var world = new HudWorld(static profile => (profile.gameMode, profile.pvpType) = (GameMode.PVP, PVPType.普通));
        var hud = world.Hud;
        List<string> events = [];
        hud.Listen<PvpWaitChangeRoleEvent>(PvpWaitChangeRoleEvent.PvpWaitChangeRoleEventTag, evt => events.Add(evt.isPlayer ? "hero" : "rival"));
        hud.Listen<PVPTimeResetEvent>(PVPTimeResetEvent.PVPTimeResetEventTag, _ => events.Add("round"));
        world.RunSeconds(5);

        world.Dispatch(new PVPChangeRoleEvent(false, false));
        world.RunSeconds(4);
        Assert.True(hud.pvp_NextReady.ActiveSelf);
        world.Dispatch(new PVPChangeRoleEvent(true, true));
        Assert.Equal((true, false), (hud.pvp_fail.ActiveSelf, hud.pvp_NextReady.ActiveSelf));
        world.RunSeconds(10);
        Assert.Equal(["rival", "hero", "round"], events);
    }
}
