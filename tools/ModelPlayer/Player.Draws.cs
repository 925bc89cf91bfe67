using Engine;

namespace ModelPlayer;

/// <summary>Summons, including the guaranteed cards.</summary>
public sealed partial class Player
{
    private const int DrawPrice = 150, CheapDrawPrice = 90, PlainDrawPrice = 2000, PlainDraws = 20;
    private const int DaysToAFreeDraw = 3;

    private SummonPools Pools => field ??= Content.Template("Objects/Summons")!.Copy().Get<SummonPools>()!;

    /// <summary>A plain draw is free in each session, a premium one every third day; the first paid one of a day is cheaper.</summary>
    private void Summon()
    {
        DrawPlain();
        if (session == 0 && day % DaysToAFreeDraw == 1) DrawPremium();
        for (var i = 0; i < PlainDraws / 3 && Pay(Gold, PlainDrawPrice, Savings); i++) DrawPlain();
        if (IsSavingForCard) return;
        if (!doneToday.Contains("cheap draw") && Store.UseDiamond(CheapDrawPrice)) Daily("cheap draw", true, DrawPremium);
        while (Store.UseDiamond(DrawPrice)) DrawPremium();
    }

    private void DrawPremium() => Get(Pools.RefreshReward());

    private void DrawPlain()
    {
        Get(profile.guidePickCard == FirstHeroTutorial.Summon ? SummonPools.First : Pools.RefreshNomalReward());
        profile.guidePickCard = FirstHeroTutorial.Done;
    }

    private void Get(Summoned won) => Get(won.Item, won.Count);
}
