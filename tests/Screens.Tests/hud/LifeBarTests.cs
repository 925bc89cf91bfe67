namespace Game.Tests;

public sealed class LifeBarTests
{
    [Fact]
    public void A_hit_monster_shows_the_damage_and_its_life_bar_even_after_a_camera_shot()
    {
        using var game = new ScreensWorld();
        LevelShortcuts.SelectLevel(game.Profile, "F12");
        game.Screens.HidePanel<MainPanel>();
        LoadingPanel.EnterBattle();
        var player = new KeyPlayer(game);
        game.RunUntil(() =>
        {
            if (GameControl.Instance is { curPlayer.CtlPlayer: true }) player.PlayStep();
            return GameControl.Instance is { enemysBorned.Count: > 0 };
        });
        var enemy = GameControl.Instance!.enemysBorned[0];
        enemy.HP = enemy.curHp = 1e6f;

        Assert.True(ShowsBarWhenHit());
        Assert.Contains(World.All<MultipleDamageNum>(), static number => number.Object.ActiveInTree);
        foreach (var isShown in (bool[])[false, true])
        {
            CameraManager.Instance!.SetCameraShow(isShown);
            game.Run(3);
        }
        Assert.True(ShowsBarWhenHit());

        bool ShowsBarWhenHit()
        {
            enemy.ReceiveAttack(null, new AttackParam { damage = 1, hurtType = HurtType.Hurt1 });
            game.Run(2);
            return World.All<BiontHp>().Any(bar => bar.IsShownOver(enemy));
        }
    }
}
