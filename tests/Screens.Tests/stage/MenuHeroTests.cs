namespace Game.Tests;

public sealed class MenuHeroTests
{
    [Fact]
    public void An_idle_menu_hero_alternates_between_two_animations()
    {
        using var world = new ScreensWorld();
        var role = Show(Luce);
        List<string> states = [];
        for (var step = 0; step < 600; step++)
        {
            world.Run();
            var state = role.myAnimator.State().Name;
            if (role.curAnimType == ModelAnimType.UiShow) state += role.showIndex;
            if (states.LastOrDefault() != state) states.Add(state);
        }

        // During a cross-fade, the old state is still reported.
        var moves = states.Where(state => state is "UiIdle" or "UiShow0" or "UiShow1").Take(5);
        Assert.Equal(["UiIdle", "UiShow0", "UiIdle", "UiShow1", "UiIdle"], moves);
        role.SetModelAnim(ModelAnimType.UiIdle, true);
        world.Run(600);
        Assert.Equal(ModelAnimType.UiIdle, role.curAnimType);
    }

    [Fact]
    public void Effects_of_a_menu_animation_start_on_time_and_end_with_it()
    {
        using var world = new ScreensWorld();
        var role = Show(Luce);
        var effectGroup = role.dir_uiEffect[ModelAnimType.UiCome][0][0];
        role.SetModelAnim(ModelAnimType.UiCome, false);
        world.Run(4);
        Assert.False(effectGroup.effects[0].ActiveSelf);

        world.RunUntil(() => role.myAnimator.State().NormalisedTime > effectGroup.showTime + 0.05f);
        Assert.True(effectGroup.effects[0].ActiveSelf);
        world.RunUntil(() => role.curAnimType == ModelAnimType.UiIdle);
        world.Run(10);
        Assert.False(effectGroup.effects[0].ActiveSelf);
    }

    /// <summary>A hero behind other screens is silent, but sounds on those screens and in the next fight are audible.</summary>
    [Fact]
    public void A_menu_hero_speaks_only_on_his_own_screens()
    {
        using var world = new ScreensWorld();
        var sound = SoundManager.self;
        world.Run(5);
        var role = Show(Luce);
        world.Screens.AddShownPanel("SelectRolePanel", new SceneObject("SelectRolePanel"));
        world.Screens.AddPanelStack("SelectRolePanel");
        Assert.True(IsHeard());

        world.Screens.RemovePanelStack("SelectRolePanel");
        Assert.False(IsHeard());
        Assert.Equal((1, 1), (sound.speakAS.volume, sound.loopAS.volume));
        world.Screens.AddPanelStack("SelectRolePanel");
        Assert.True(IsHeard());

        bool IsHeard()
        {
            world.Run(5);
            role.SetModelAnim(ModelAnimType.UiCome, false);
            var isHeard = false;
            world.RunUntil(() => (isHeard |= sound.speakAS.IsPlaying) | role.curAnimType == ModelAnimType.UiIdle);
            sound.SetStopSpeakAC();
            return isHeard;
        }
    }

    private static UIRole Show(int hero)
    {
        UPanelManager.Instance!.HidePanel<MainPanel>();
        var stage = UIModelSceneManager.Instance!;
        stage.obj_totalModel.Show();
        stage.uiRoleModelItem.ShowUIModel(hero, 0, false);
        return stage.uiRoleModelItem.dir_uiModel[hero].Get<UIRole>()!;
    }
}
