using static Game.Tests.GrowingHero;

namespace Game.Tests;

public sealed class HeroGiftTests
{
    [Fact]
    public void The_daily_pieces_never_belong_to_the_hero_of_the_month()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.RolePieceId = LucePieces;
        MonthCards.StartPieceCard();
        foreach (var heroId in (int[])[513, 1001, 1003]) Store.AddItemCount(heroId, 1);
        RolePieceGiftPanel.Show();
        var gift = RolePieceGiftPanel.Instance!;
        var todaysPieces = gift.rolePieceId;
        Assert.Equal(3, todaysPieces.Distinct().Count());
        Assert.DoesNotContain(LucePieces, todaysPieces);

        gift.OnClickToGet();
        Assert.Equal("请选择碎片", Assert.Single(hero.World.Tips));
        gift.HidePanelSelf(true);
        RolePieceGiftPanel.Show();
        gift = RolePieceGiftPanel.Instance!;
        Assert.Equal(todaysPieces, gift.rolePieceId);

        var (monthPieces, otherPieces) = (Store.GetItemCount(LucePieces), Store.GetItemCount(todaysPieces[1]));
        gift.OnClick(1);
        gift.OnClickToGet();
        Assert.Equal(monthPieces + 10, Store.GetItemCount(LucePieces));
        Assert.Equal(otherPieces + gift.CheckNum(todaysPieces[1]), Store.GetItemCount(todaysPieces[1]));
        Assert.Equal([LucePieces, todaysPieces[1]], GetNewPanel.Instance!.rewardAttrsLst.Select(reward => reward.itemId));
        Assert.True(HeroPieceMonthCard.IsClaimedToday);
        Assert.Empty(hero.World.Errors);
    }

    [Fact]
    public void The_gene_pack_stays_open_until_one_reward_is_chosen()
    {
        using var hero = new GrowingHero();
        GeneGiftPanel.Show();
        GeneGiftPanel.Instance!.OnClose();
        Assert.True(hero.World.IsOpen("GeneGiftPanel"));
        // Simulates closing and restarting the game.
        GeneGiftPanel.Instance!.HidePanelSelf(true);
        GeneGiftPanel.Resume();

        var gift = GeneGiftPanel.Instance!;
        var before = Store.GetItemCount(83);
        gift.OnClikReward(2);
        gift.OnClickGet();
        gift.OnClickGet();
        Assert.Equal(before + gift.rewards[2].num, Store.GetItemCount(83));
        GetNewPanel.Instance!.OnClose();
        Assert.False(hero.World.IsOpen("GeneGiftPanel"));
        GeneGiftPanel.Resume();
        Assert.False(hero.World.IsOpen("GeneGiftPanel"));
    }

    [Fact]
    public void The_offer_of_a_trial_hero_pauses_the_battle()
    {
        using var hero = new GrowingHero();
        var trialHeroes = new List<RolesId>();
        UGameEventDispatcher.addListener(TryEvent.EVENT_TAG, (_, evt) => trialHeroes.Add(((TryEvent)evt).rolesId));
        TryPanel.Show(Ika);
        Assert.Equal(0f, Time.Scale);
        Assert.True(hero.World.Profile.tryInfo.isTry);
        TryPanel.Instance!.OnClickToTry();
        Assert.Equal(1f, Time.Scale);
        Assert.Equal((RolesId)Ika, Assert.Single(trialHeroes));

        TryPanel.Show(false);
        Assert.False(hero.World.Profile.tryInfo.isTry);
        TryPanel.Instance.OnClose();
        Assert.False(hero.World.IsOpen("TryPanel"));

        TryPanel.Show(false);
        Store.AddDiamond(6800);
        TryPanel.Instance!.OnClickToBuyTryRole();
        Assert.Equal(1, Store.GetItemCount(Ika));
        hero.World.RunUntil(() => hero.World.IsOpen("GetNewPanel"));
        Assert.False(hero.World.IsOpen("SuitUpPanel"));
        Assert.Empty(hero.World.Errors);
    }
}
