namespace ModelPlayer;

/// <summary>Simulates a new player's first evening. Without three stars the player can't sweep, so every battle is fought.</summary>
public sealed partial class Player
{
    private const int MinutesOfAPoint = 3, MinutesOfADraw = 1;

    /// <summary>Returns the minutes at which something new happened: a completed level, an upgrade or a draw.</summary>
    public List<double> PlayFirstEvening(int length)
    {
        List<double> news = [0];
        session = 2;
        stamina = FullStamina;
        minutes = 0;
        isThrifty = false;
        BeginDay();
        for (var regained = 0; minutes < length;)
        {
            TakeWelfare();
            TakeAchievements();
            Daily("tasks", minutes >= length / 2, DoTasks);
            var (start, passed) = (minutes, lines[0].Passed);
            minutes = start + (PlayLevel() ? MinutesOfALevel : 1);
            WearDevices();
            WearCards();
            var isNew = Shop() > 0 || lines[0].Passed > passed;
            if (!isNew)
            {
                // Using a new mode also counts.
                var before = minutes;
                PlayRuns();
                if (minutes > before) news.Add(before);
                isNew = Shop() > 0;
            }
            if (isNew || Draws()) news.Add(minutes);
            for (; regained < minutes / MinutesOfAPoint; regained++) stamina++;
        }
        return news;
    }

    /// <summary>Makes one draw if possible. Used only after battles that brought nothing new.</summary>
    private bool Draws()
    {
        var price = doneToday.Contains("cheap draw") ? DrawPrice : CheapDrawPrice;
        if (doneToday.Add("free premium draw")) DrawPremium();
        else if (Store.UseDiamond(price))
        {
            doneToday.Add("cheap draw");
            DrawPremium();
        }
        else if (doneToday.Add("free plain draw") || Rank > 1 && Pay(Gold, PlainDrawPrice, Savings)) DrawPlain();
        else return false;
        minutes += MinutesOfADraw;
        return true;
    }
}
