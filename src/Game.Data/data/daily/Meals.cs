namespace Game.Data;

/// <summary>Three portions of stamina a day: each is free during its own hours, and costs a few diamonds after them.</summary>
public static class Meals
{
    public const int Stamina = (int)ItemIdEnum.能量;
    public const int StaminaPerMeal = 60;
    public const int LatePrice = 10;
    private const int HoursPerMeal = 6;

    /// <summary>The meals taken today, in the order in which they were taken.</summary>
    public static List<int> Eaten
        => [.. DataManager.Instance.DayTiliGetTime.Split('_').Skip(1).Select(static meal => Texts.ToInt(meal))];

    /// <summary>The meal that is free now. From 0 to 6 o'clock there is none, and <paramref name="previousMeal"/> is returned.</summary>
    public static int CurrentMeal(int previousMeal)
    {
        var quarterOfDay = DataManager.Instance.GetCurSeverTime().Hour / HoursPerMeal;
        return quarterOfDay > 0 ? quarterOfDay - 1 : previousMeal;
    }

    /// <summary>Returns false if this meal was taken today already.</summary>
    public static bool Eat(int meal)
    {
        if (Eaten.Contains(meal)) return false;
        DataManager.Instance.DayTiliGetTime += "_" + Texts.Of(meal);
        UDataSupport.Instance.AddItemCount(Stamina, StaminaPerMeal);
        return true;
    }
}
