namespace Game.Data;

/// <summary>Three bowls of stamina a day: free while they are hot, for a few diamonds once they are cold.</summary>
public static class Meals
{
    public const int Stamina = (int)ItemIdEnum.能量;
    public const int Portion = 60;
    public const int ColdPrice = 10;
    private const int HoursOfEach = 6;

    /// <summary>Those eaten today, in their order.</summary>
    public static List<int> Eaten
        => [.. DataManager.Instance.DayTiliGetTime.Split('_').Skip(1).Select(static meal => Texts.ToInt(meal))];

    /// <summary>The one on the table; at night it is still the last that was.</summary>
    public static int Now(int before) => DataManager.Instance.GetCurSeverTime().Hour / HoursOfEach is > 0 and var part ? part - 1 : before;

    /// <summary>False for one that was eaten already.</summary>
    public static bool Eat(int meal)
    {
        if (Eaten.Contains(meal)) return false;
        DataManager.Instance.DayTiliGetTime += "_" + Texts.Of(meal);
        UDataSupport.Instance.AddItemCount(Stamina, Portion);
        return true;
    }
}
