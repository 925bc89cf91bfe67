namespace Game.Tests;

/// <summary>The hero at the end of some expeditions.</summary>
public sealed class ExpeditionRivalTests
{
    [Fact]
    public void The_expeditions_rival_appears_at_the_start_and_attacks()
    {
        using var arena = new Arena(0.5f);
        var profile = DataManager.Instance;
        profile.gameMode = GameMode.远征;
        profile.expeditionLevelType = ExpeditionLevelType.PVP;
        profile.savePassChapterI = 20;
        Dice.Source = new SystemDice(5);
        UDataSupport.Instance!.UpgradeItemLevel((int)ItemIdEnum.角色等级, 20);
        var battle = arena.RestartBattle();
        arena.ShowFighters();
        var (user, rival) = (battle.curPlayer!, battle.curPVPPlayer!);
        Assert.Equal(4, rival.Transform.Position.Z, 0.1f);

        UGameEventDispatcher.dispatcherEvent(null, new GameStartEvent(GameStartStep.StartFight));
        arena.Run(12);
        Assert.True(user.curHp < user.HP, $"{rival.roleType} {rival.Transform.Position} in {rival.StateType}");
        Assert.Empty(arena.Errors);
    }
}
