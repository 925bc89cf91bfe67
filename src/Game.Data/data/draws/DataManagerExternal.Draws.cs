namespace Game.Data;

public static partial class DataManagerExternal
{
    public static int FivePickTimes { get => CardDraws.Count; set => CardDraws.Count = value; }
    public static bool isGet4XingKa { get => CardDraws.HadGreatCard; set => CardDraws.HadGreatCard = value; }

    public static int GetRandomCardByStar(this DataManager instance, int star, bool isSimpleCard) => CardDraws.OfStars(star, isSimpleCard);
    public static int GetSimplePickCard(this DataManager instance) => CardDraws.Single();
    public static int[] GetFivePickCard(this DataManager instance) => CardDraws.Five();
    public static int GetPickBoxCardId(this DataManager instance) => CardDraws.FromBox();

    public static int GetPickBoxRuneId(this DataManager instance, int id) => RuneDraws.FromBox(instance, id);
    public static int GetRandomRuneById(this DataManager instance, int id) => RuneDraws.OfKind(instance, id);
}
