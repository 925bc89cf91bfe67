namespace ModelPlayer;

/// <summary>Simulates a new player's first evening. Without three stars the player can't sweep, so every battle is fought.</summary>
public sealed partial class SimulatedPlayer
{
    private const int MinutesPerStamina = 3, MinutesPerDraw = 1;

    /// <summary>Returns the minutes at which something new happened: a completed level, an upgrade or a draw.</summary>
    public List<double> PlayFirstEvening(int minuteLimit)
    {
        List<double> newsMinutes = [0];
        session = 2;
        stamina = FullStamina;
        minutes = 0;
        isThrifty = false;
        BeginDay();
        var regainedStamina = 0;
        while (minutes < minuteLimit)
        {
            TakeWelfare();
            TakeAchievements();
            PlayOncePerDay("tasks", minutes >= minuteLimit / 2, ClaimTasks);
            var passedLevels = storyLines[0].PassedLevels;
            var startMinutes = minutes;
            var hasPlayed = PlayLevel();
            // Replaces what PlayLevel has added, which may be the time of a sweep.
            minutes = startMinutes + (hasPlayed ? MinutesPerLevel : 1);
            EquipDevices();
            EquipCards();
            var isNew = BuyUpgrades() > 0 || storyLines[0].PassedLevels > passedLevels;
            if (!isNew)
            {
                // Using a new mode also counts.
                var minutesBefore = minutes;
                PlayRuns();
                if (minutes > minutesBefore) newsMinutes.Add(minutesBefore);
                isNew = BuyUpgrades() > 0;
            }
            if (isNew || TryDraw()) newsMinutes.Add(minutes);
            while (regainedStamina < minutes / MinutesPerStamina)
            {
                regainedStamina++;
                stamina++;
            }
        }
        return newsMinutes;
    }

    /// <summary>Makes one draw if possible. Used only after battles that brought nothing new.</summary>
    private bool TryDraw()
    {
        var price = doneToday.Contains("cheap draw") ? DrawPrice : CheapDrawPrice;
        if (doneToday.Add("free premium draw"))
        {
            DrawPremium();
        }
        else if (Store.UseDiamond(price))
        {
            doneToday.Add("cheap draw");
            DrawPremium();
        }
        else if (doneToday.Add("free plain draw") || (Rank > 1 && Pay(Gold, PlainDrawPrice, Savings)))
        {
            DrawPlain();
        }
        else
        {
            return false;
        }
        minutes += MinutesPerDraw;
        return true;
    }
}
