namespace Game;

/// <summary>Draws that cost nothing, each after its time.</summary>
public sealed partial class DataManager
{
    private const int FreeDrawsPerDay = 5;

    public DateTime lastFreeNormalTime
    {
        get => Saved.Date("lastFreeNormalTime");
        set
        {
            Saved.SetDate("lastFreeNormalTime", value);
            Deeds.HearPlainDraws(this, 1);
        }
    }

    public DateTime lastFreeSpeciualTime { get => Saved.Date("lastFreeSpeciualTime"); set => Saved.SetDate("lastFreeSpeciualTime", value); }

    public bool IsFreeNormal
        => (Time.Clock.Now - lastFreeNormalTime).TotalHours >= freeNormalCD && UPlayerUtils.GetInt("FreeNomallNum", FreeDrawsPerDay) > 0;
}
