namespace Game.Tests;

public sealed class LaboratoryTests
{
    private const int Hero = Luce, OtherHero = Sael;
    private const int Energy = (int)ItemIdEnum.试炼精力;

    private static UDataSupport Store => UDataSupport.Instance;
    private static LaboratoryPanel Screen => LaboratoryPanel.Instance!;
    private static int FactorCount => Enumerable.Range(StrengthFactor, 3).Sum(Store.GetItemCount);

    private static void Open()
    {
        foreach (var hero in (int[])[Hero, OtherHero]) if (Store.GetItemCount(hero) == 0) Store.AddItemCount(hero, 1);
        Store.AddItemCount(Energy, 100);
        LaboratoryPanel.Show(null);
        Screen.OnClickGene();
    }

    private static void SendHero(int trial, int hero)
    {
        Screen.trialItems[trial].OnClickRole();
        Assert.True(Screen.obj_ShowRole.ActiveSelf);
        Screen.itemLst.Find(icon => icon.id == hero)!.OnClickRole();
    }

    [Fact]
    public void A_trial_continues_on_other_screens_and_pays_once()
    {
        using var world = new ScreensWorld();
        Open();
        SendHero(0, Hero);
        Assert.False(Screen.obj_ShowRole.ActiveSelf);
        Screen.trialItems[0].OnClickTrial();
        var energy = Store.GetItemCount(Energy);
        Screen.trialItems[0].OnClickTrial();
        Assert.Equal(energy, Store.GetItemCount(Energy));
        Screen.OnClose();

        var factorsBefore = FactorCount;
        ((FixedClock)Time.Clock).Advance(15 * 60);
        Open();
        var factorsAfterwards = FactorCount;
        Assert.True(factorsAfterwards > factorsBefore);
        Assert.True(world.IsOpen(nameof(GetNewPanel)));
        Open();
        Assert.Equal(factorsAfterwards, FactorCount);
        // The hero stays selected for the next trial.
        Assert.False(Screen.trialItems[0].isTrial);
        Assert.Equal(Hero, Screen.trialItems[0].useRole);
    }

    [Fact]
    public void Space_makes_a_capsule_but_no_second_copy()
    {
        using var world = new ScreensWorld();
        LaboratoryPanel.Show(null);
        foreach (var material in Screen.nowMaterail) Store.AddItemCount(material.itemId, 3 * material.num);
        LaboratoryPanel.Show(null);
        for (var press = 0; press < 4; press++)
        {
            world.Run(40);
            world.Tap(Key.Space);
        }
        Assert.Equal(1, Store.GetItemCount(Screen.curCapsuleId));
    }

    [Fact]
    public void The_selected_capsule_is_made_from_its_own_materials()
    {
        using var world = new ScreensWorld();
        LaboratoryPanel.Show(null);
        var capsule = Screen.capsuleItems[2];
        capsule.OnClickShow();
        var materials = new Capsule(capsule.capsuleId, 0, -1).synthesisMaterial;
        foreach (var material in materials) Store.AddItemCount(material.itemId, material.num);
        Screen.OnClickSyn();
        Assert.Equal(1, Store.GetItemCount(capsule.capsuleId));
        Assert.All(materials, static material => Assert.Equal(0, Store.GetItemCount(material.itemId)));
    }

    [Fact]
    public void The_button_for_making_a_capsule_is_gold_only_with_enough_materials()
    {
        using var world = new ScreensWorld();
        LaboratoryPanel.Show(null);
        Assert.Equal("button_blue", Screen.obj_GetBtn.Get<Image>()!.sprite!.Name);
        foreach (var material in Screen.nowMaterail) Store.AddItemCount(material.itemId, material.num);
        LaboratoryPanel.Show(null);
        Assert.Equal("button_gold", Screen.obj_GetBtn.Get<Image>()!.sprite!.Name);
    }

    [Fact]
    public void A_trial_ends_exactly_when_its_countdown_does()
    {
        using var world = new ScreensWorld();
        Open();
        SendHero(0, Hero);
        Screen.trialItems[0].OnClickTrial();
        ((FixedClock)Time.Clock).Advance(15 * 60 - 1.5);
        world.Run(35);
        Assert.True(Screen.trialItems[0].isTrial);

        world.Run(35);
        Assert.False(Screen.trialItems[0].isTrial);
        Assert.True(world.IsOpen(nameof(GetNewPanel)));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void The_log_of_a_trial_does_not_change_when_the_player_returns()
    {
        using var world = new ScreensWorld();
        Open();
        SendHero(0, Hero);
        Screen.trialItems[0].OnClickTrial();
        ((FixedClock)Time.Clock).Advance(65);
        Screen.RefreshGene();
        var dialogLines = TrialItem.CheckDialog(Screen.trialItems[0].trialDialog).Select(line => line.content).ToArray();
        Assert.Equal(3, dialogLines.Length);

        Screen.OnClose();
        Open();
        world.Run(2);
        Assert.Equal(dialogLines, Screen.trialItems[0].lines.trans.Children.Select(line => line.Object.Get<DialogItem>()!.txt_Content.text));
    }

    [Fact]
    public void A_hero_can_be_in_only_one_trial()
    {
        using var world = new ScreensWorld();
        Open();
        SendHero(0, Hero);
        SendHero(1, Hero);
        Assert.Equal(0, Screen.trialItems[0].useRole);
        Assert.Equal(Hero, Screen.trialItems[1].useRole);

        Screen.trialItems[1].OnClickTrial();
        SendHero(2, Hero);
        Assert.Equal("角色正在试炼中", Assert.Single(world.Tips));
        Assert.Equal(0, Screen.trialItems[2].useRole);
    }

    [Fact]
    public void Without_enough_energy_the_player_is_told_when_it_regenerates()
    {
        using var world = new ScreensWorld();
        Open();
        Store.UseItemCount(Energy, Store.GetItemCount(Energy) - 14);
        Assert.StartsWith("14/", Screen.trialItems[0].txt_Energy.text);
        SendHero(0, Hero);
        Screen.trialItems[0].OnClickTrial();
        Assert.Equal("精力不够，再歇5分钟", Assert.Single(world.Tips));
        Assert.False(Screen.trialItems[0].isTrial);
        Assert.Equal(14, Store.GetItemCount(Energy));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Making_a_capsule_never_uses_equipped_cards(bool isEquipped, bool isMade)
    {
        using var world = new ScreensWorld();
        const int card = 100, capsule = 1502;
        Store.AddItemCount(card, 2);
        Store.AddItemCount(Shard, 40);
        Store.AddItemCount(Hero, 1);
        if (isEquipped) world.Profile.SetCardEquiped(Hero, card, 0, 0, true);

        Assert.Equal(isMade, CapsuleMaking.Make(capsule, [new RewardAttr(card, 2), new RewardAttr(Shard, 40)]));

        Assert.Equal(isMade ? (0, 0, 1) : (2, 40, 0), (Store.GetItemCount(card), Store.GetItemCount(Shard), Store.GetItemCount(capsule)));
    }
}
