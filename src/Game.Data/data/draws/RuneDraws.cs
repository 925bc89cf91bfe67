namespace Game.Data;

/// <summary>Draws runes from boxes. Any other item is returned as it is.</summary>
internal static class RuneDraws
{
    public static int DrawFromBox(DataManager profile, int id) => (ItemIdEnum)id switch
    {
        ItemIdEnum.初级符文宝箱 => DrawFromGrade(profile, Chances.PlainRuneBox.Draw()),
        ItemIdEnum.高级符文宝箱 => DrawFromGrade(profile, Chances.GoodRuneBox.Draw()),
        _ => id,
    };

    public static int DrawFromGrade(DataManager profile, int id) => Draws.ByWeight(profile.GetRuneIds(id) ?? [], row => row.simpleCardQZ, id);
}
