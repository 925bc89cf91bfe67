using Engine;
using Game;
using Summons = TableMaker.Objects.Summons;

namespace ModelPlayer;

/// <summary>The summons, with the good cards that they make sure of.</summary>
public sealed partial class Player
{
    private const int DrawPrice = 150, CheapDrawPrice = 90, PlainDrawPrice = 2000, PlainDraws = 20;
    private const int DaysToAFreeDraw = 3;

    private int sincePremiumCard;
    private int plainCards;

    /// <summary>A plain draw is free in each session, a premium one every third day; the first that he pays in a day is cheaper.</summary>
    private void Summon()
    {
        DrawPlain();
        if (session == 0 && day % DaysToAFreeDraw == 1) DrawPremium();
        if (!doneToday.Contains("cheap draw") && Store.UseDiamond(CheapDrawPrice)) Daily("cheap draw", true, DrawPremium);
        while (Store.UseDiamond(DrawPrice)) DrawPremium();
        for (var i = 0; i < PlainDraws / 3 && Pay(Gold, PlainDrawPrice, Savings); i++) DrawPlain();
    }

    private void DrawPremium()
    {
        var (pot, draw) = (Summons.Premium, Dice.Unit());
        if (++sincePremiumCard >= Summons.SureCard)
        {
            sincePremiumCard = 0;
            Get(profile.GetRandomCardByStar(4, false), 1);
        }
        else if (draw < pot.Cards) Get(profile.GetPickBoxCardId(), 1);
        else Take(draw < pot.Heroes ? pot.OfHeroes : pot.Materials);
    }

    private void DrawPlain()
    {
        var (pot, draw) = (Summons.Plain, Dice.Unit());
        if (draw >= pot.Cards) Take(draw < pot.Heroes ? pot.OfHeroes : pot.Materials);
        else
        {
            plainCards++;
            Get(profile.GetRandomCardByStar(plainCards % Summons.SurePlainCard == 0 ? 3 : plainCards % Summons.SureCard == 0 ? 2 : 1, true), 1);
        }
    }

    private void Take(Summons.Lot[] lots)
    {
        var left = Dice.Float(0, (float)lots.Sum(lot => lot.Weight));
        var drawn = lots.FirstOrDefault(lot => (left -= (float)lot.Weight) < 0) ?? lots[^1];
        Get(drawn.Item, drawn.From == drawn.To ? drawn.From : Dice.Int(drawn.From, drawn.To));
    }
}
