using static Game.Tests.GrowingHero;

namespace Game.Tests;

public sealed class HeroGrowthTests
{
    [Fact]
    public void After_ten_upgrade_points_the_next_rank_costs_gold()
    {
        using var hero = new GrowingHero();
        Store.AddItemCount(Piece, 100);
        hero.Show();
        Assert.Equal(("0/10", "升阶"), (Screen.stongerInfo.text, Screen.upgradePointText.text));
        var power = hero.World.Profile.GetPower(Hero);

        for (var i = 0; i < 10; i++) Screen.OnClickToUpPoint();
        Assert.Equal("10/10", Screen.stongerInfo.text);
        Assert.Equal("突破", Screen.upgradePointText.text);
        Assert.Equal("1500", Screen.upGradeShowCost.costNum.text);
        Assert.Equal(11, Store.GetItemLevel(Point));
        Assert.True(hero.World.Profile.GetPower(Hero) > power);

        Store.UseCoin(Store.CoinCount);
        Screen.OnClickToUpPoint();
        hero.World.RunUntil(() => hero.World.Tips.Any(tip => tip.StartsWith("还差金币 x ")));
        Assert.Single(hero.World.Tips, tip => tip.StartsWith("还差"));
        Assert.Equal(1, Store.GetItemLevel(Rank));

        Store.AddCoin(6000);
        var pieces = Store.GetItemCount(Piece);
        Screen.OnClickToUpPoint();
        Assert.Equal(2, Store.GetItemLevel(Rank));
        Assert.Equal(pieces, Store.GetItemCount(Piece));
        Assert.Equal(4500, Store.CoinCount);
        Assert.Equal("10/30", Screen.stongerInfo.text);
        Assert.True(hero.World.IsOpen("GetNewPanel"));
        Assert.Empty(hero.World.Errors);
    }

    /// <summary>Both ways unlock the same number of points for the same price.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Upgrade_all_continues_as_long_as_pieces_and_gold_last(bool isChained)
    {
        using var hero = new GrowingHero();
        Store.AddItemCount(Piece, 55 + 9 + 9 + 5);
        Store.AddCoin(6000);
        hero.Show();

        if (isChained) Screen.DoOneKeyUpLv();
        else Screen.OnclickOneKeyUpLv();

        Assert.Equal(2, Store.GetItemLevel(Rank));
        Assert.Equal(13, Store.GetItemLevel(Point));
        Assert.Equal(5, Store.GetItemCount(Piece));
        Assert.False(UIHelp.Instance!.isOnekeyUpLv);
        hero.World.Run(8);
        Assert.Contains("一键升阶成功", hero.World.Tips);
    }

    [Fact]
    public void Upgrade_all_uses_no_pieces_at_the_highest_rank()
    {
        using var hero = new GrowingHero();
        Store.UpgradeItemLevel(Rank, 5);
        Store.UpgradeItemLevel(Point, 91);
        Store.AddItemCount(Piece, 100);
        Store.AddCoin(6000000);
        hero.Show();

        Screen.OnclickOneKeyUpLv();
        Assert.Equal((6, 100), (Store.GetItemLevel(Rank), Store.GetItemCount(Piece)));
    }

    [Fact]
    public void A_hero_who_is_not_owned_shows_his_maximum_values()
    {
        using var hero = new GrowingHero(isOwned: false);
        hero.World.Profile.curPlayerI = hero.World.Profile.GetPlayerIndex(510);
        hero.Show();

        Assert.True(Screen.obj_lock.ActiveSelf);
        Assert.False(Screen.obj_upGradeBtn.ActiveSelf);
        Assert.Equal("王者", Screen.txt_roleClass.text);
        var maxLife = ConfigData.Instance.roleConfigData[510][6][60].life + ConfigData.Instance.GetRolePointData(510, true).life;
        Assert.Equal(Texts.Of(maxLife), Screen.showAttrs[0].attrNumText.text);

        hero.World.Profile.curPlayerI = 0;
        Screen.OnClickPre();
        Assert.Equal(23, hero.World.Profile.curPlayerI);
        Assert.Equal(1008, Screen.roleId);
        Assert.Equal(1008, UIModelSceneManager.Instance!.uiRoleModelItem.curUIModelId);
        Screen.OnClickNext();
        Assert.Equal(Hero, Screen.roleId);
    }

    [Fact]
    public void Card_links_are_added_to_the_base_attributes()
    {
        using var hero = new GrowingHero();
        hero.Show();
        var link = new CardLinkInfo { attrAdd = [new AttrAdd(AttrEnum.力, true, 0.1f),
            new AttrAdd(AttrEnum.体, false, 7.9f), new AttrAdd(DerectAttrEnum.攻击力, false, 50)] };
        CardSlotManager.Instance!.CardLinkInfos.Clear();
        CardSlotManager.Instance!.CardLinkInfos.Add(link);

        var bonuses = Screen.CheckAddCardAttr([0], [], new() { [AttrEnum.力] = 255, [AttrEnum.体] = 100 });

        Assert.Equal(new Dictionary<AttrEnum, int> { [AttrEnum.力] = 25, [AttrEnum.体] = 7 }, bonuses);
    }

    [Fact]
    public void Each_rune_counts_for_its_own_attribute()
    {
        using var hero = new GrowingHero();
        hero.Show();
        for (var rune = 360; rune <= 364; rune++)
        {
            hero.World.Profile.AddRuneNum(rune, 1, 1);
            hero.World.Profile.SetRuneEquiped(0, rune, 1, rune - 359, false);
        }
        Assert.Equal([AttrEnum.体, AttrEnum.力, AttrEnum.敏, AttrEnum.智, AttrEnum.甲], Screen.CheckRuneAttr([]).Keys.Order());
    }

    [Fact]
    public void Back_returns_to_the_opener_or_to_the_lobby()
    {
        using var hero = new GrowingHero();
        var wasCalled = false;
        LumaronUpgradePanel.Show(() => wasCalled = true, false);
        Screen.OnClose();
        Assert.Equal((true, false), (wasCalled, hero.World.IsOpen("SelectRolePanel")));

        hero.Show();
        Screen.OnClose();
        hero.World.RunUntil(() => hero.World.IsOpen("SelectRolePanel"));
        Assert.False(hero.World.IsOpen("LumaronUpgradePanel"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_deck_returns_to_the_lobby_or_during_a_battle_to_the_former_tab(bool isGaming)
    {
        using var hero = new GrowingHero();
        // An earlier visit from the lobby, left for another room without closing the deck.
        CardGroupPanel.Show(SelectRolePanel.Show);
        CardGroupPanel.Instance!.HidePanelSelf();
        hero.World.Profile.isGaming = isGaming;
        hero.Show(isSkill: true);
        LumaronUpgradePanel.Instance!.OnclickToCardPanel();
        Assert.False(hero.World.IsOpen("LumaronUpgradePanel"));
        CardGroupPanel.Instance!.OnClose();
        Assert.Equal(isGaming, LumaronUpgradePanel.Instance.obj_skillInfo.ActiveInTree);
        Assert.Equal(!isGaming, hero.World.IsOpen("SelectRolePanel"));
    }

    [Fact]
    public void A_skin_can_be_previewed_before_it_is_bought()
    {
        using var hero = new GrowingHero();
        hero.Show();
        Screen.OnClickToSkin();
        var skin = Screen.skinPanel.skinObjs[1];

        skin.OnClickChoose();
        Assert.Equal(0, hero.World.Profile.GetSkinIndex(Hero));
        Assert.Equal("攻击力加成2%\n生命值加成2%", Screen.skinPanel.Text_Content.text);

        Screen.OnClickToInfo();
        Assert.Equal(Hero, UIModelSceneManager.Instance!.uiRoleModelItem.curUIModelId);
        Screen.OnClickToSkin();

        Store.AddDiamond(300);
        skin.OnClickBuy();
        Assert.Equal((1, 1), (hero.World.Profile.GetSkinIndex(Hero), Store.GetItemCount(5011)));
        Assert.Equal(Hero, GetNewPanel.Instance!.itemId);
        Assert.Equal(Store.GetItemName(5011), GetNewPanel.Instance.txt_news.text);
        GetNewPanel.Instance.OnClose();
        Assert.False(skin.obj_lock.ActiveSelf);
        Assert.Empty(hero.World.Errors);
    }

    [Theory]
    [InlineData(0, "1阶基因组", "1阶0级", false)]
    [InlineData(30, "2阶基因组", "1阶30级", true)]
    [InlineData(31, "2阶基因组", "2阶1级", false)]
    [InlineData(60, "3阶基因组", "2阶30级", true)]
    [InlineData(300, "10阶基因组", "10阶30级", false)]
    public void A_gene_stage_has_thirty_steps(int level, string title, string step, bool isStageComplete)
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 14;
        if (level > 0) Store.UpgradeItemLevel(GeneItem, level);
        Store.AddItemCount(StrengthFactor, 5000);
        Store.AddItemCount(Shard, 1000);
        Store.AddCoin(5000000);
        hero.Show();
        Screen.OnClickToGene();

        var genePanel = Screen.genePanel;
        Assert.Equal(title, genePanel.txt_Title.text);
        Assert.Equal(step, genePanel.txt_nowLevel.text);
        Assert.Equal(isStageComplete, genePanel.obj_Tupo.ActiveSelf);
        genePanel.OnClickToUp();
        Assert.Equal(Math.Min(level + 1, 300), Store.GetItemLevel(GeneItem));
        Screen.OnClickNext();
        Assert.Equal(Screen.roleId, genePanel.playerId);
        Assert.Empty(hero.World.Errors);
    }

    [Fact]
    public void Power_gained_from_genes_is_shown_on_the_next_tab()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 14;
        hero.Show();
        Screen.OnClickToGene();
        Store.UpgradeItemLevel(GeneItem, 30);

        Screen.OnClickToSkin();
        hero.World.Run(40);

        Assert.Equal($"{hero.World.Profile.GetPower(Hero)}", Screen.txt_power.Get<Text>()!.text);
    }

    [Fact]
    public void Each_gene_stage_ends_with_one_percent_less_cooldown()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 14;
        hero.Show();
        Screen.OnClickToGene();
        var attributes = Screen.genePanel.attr;
        for (var stage = 1; stage <= 10; stage++)
        {
            Store.UpgradeItemLevel(GeneItem, stage * 30 - 1);
            Screen.genePanel.Refersh();
            Assert.Equal($"{stage - 1}%", attributes.cdReduce.text);
            Assert.Equal("+1%", attributes.nextcdReduce!.text);
            Assert.True(attributes.nextcdReduce.Object.ActiveSelf);
        }
    }
}
