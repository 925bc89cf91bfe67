namespace Game.Data;

public static partial class DataManagerExternal
{
    public static int FivePickTimes { get => CardDraws.Count; set => CardDraws.Count = value; }
    public static bool isGet4XingKa { get => CardDraws.HadGreatCard; set => CardDraws.HadGreatCard = value; }

    public static int GetRandomCardByStar(this DataManager instance, int star, bool isSimpleCard) => CardDraws.DrawWithStars(star, isSimpleCard);
    public static int GetSimplePickCard(this DataManager instance) => CardDraws.DrawSingle();
    public static int[] GetFivePickCard(this DataManager instance) => CardDraws.DrawFive();
    public static int GetPickBoxCardId(this DataManager instance) => CardDraws.DrawFromBox();

    public static int GetPickBoxRuneId(this DataManager instance, int id) => RuneDraws.DrawFromBox(instance, id);
    public static int GetRandomRuneById(this DataManager instance, int id) => RuneDraws.DrawFromGrade(instance, id);
}
