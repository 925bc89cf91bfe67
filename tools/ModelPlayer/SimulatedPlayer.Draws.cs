using Engine;

namespace ModelPlayer;

/// <summary>Summons, including the guaranteed cards.</summary>
public sealed partial class SimulatedPlayer
{
    private const int DrawPrice = 150, CheapDrawPrice = 90, PlainDrawPrice = 2000, PlainDrawsPerDay = 20;
    private const int DaysPerFreeDraw = 3;

    private SummonPools Pools => field ??= Content.Template("Objects/Summons")!.Copy().Get<SummonPools>()!;

    /// <summary>A plain draw is free in each session, a premium one every third day; the first paid one of a day is cheaper.</summary>
    private void Summon()
    {
        DrawPlain();
        if (session == 0 && day % DaysPerFreeDraw == 1) DrawPremium();
        for (var i = 0; i < PlainDrawsPerDay / 3; i++)
        {
            if (!Pay(Gold, PlainDrawPrice, Savings)) break;
            DrawPlain();
        }
        if (IsSavingForCard) return;
        if (!doneToday.Contains("cheap draw") && Store.UseDiamond(CheapDrawPrice)) PlayOncePerDay("cheap draw", isOpen: true, DrawPremium);
        while (Store.UseDiamond(DrawPrice)) DrawPremium();
    }

    private void DrawPremium() => Receive(Pools.RefreshReward());

    private void DrawPlain()
    {
        Receive(profile.guidePickCard == FirstHeroTutorial.Summon ? SummonPools.First : Pools.RefreshNomalReward());
        profile.guidePickCard = FirstHeroTutorial.Done;
    }

    private void Receive(Summoned reward) => Receive(reward.Item, reward.Count);
}
