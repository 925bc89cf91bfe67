namespace Game.Data;

public sealed partial class DataManager
{
    public ExpeditionArea[] expeditionArea = [];

    private Expeditions Expeditions => field ??= new Expeditions(this);

    public ExpeditionData?[] expeditionData
    {
        get
        {
            CheckTime();
            return Expeditions.Read();
        }
        set => Expeditions.Save(value);
    }

    public void RefreshAllExpeditionData() => Expeditions.DrawAll();
    /// <summary>Redraws an entrance after its expedition has returned and was paid.</summary>
    public void RefreshExpeditionData(int index) => Expeditions.Draw(index);

    public ExpeditionAttr? GetExpeditionAttr(int entrance) => Expeditions.DetailsOf(entrance);
    public ExpeditionBoxAttr? GetExpeditionBox(int entrance) => Expeditions.BoxOf(entrance);
    public double ExpeditionRemainingSeconds(int entrance) => Expeditions.RemainingSeconds(entrance);
    /// <summary>Fills the free slots of an entrance with the best cards. <paramref name="notify"/> gets a message if some are missing.</summary>
    public void FillExpedition(int entrance, int slotCount, Action<string> notify)
        => new ExpeditionAutoFill(this, entrance, slotCount, notify).Fill();
    public bool StartExpedition(int entrance) => Expeditions.Start(entrance);
    public void StopExpedition(int entrance) => Expeditions.Stop(entrance);
    public void ShortenExpedition(int entrance, int minutes) => Expeditions.Shorten(entrance, minutes);
    public ExpeditionResult? FinishExpedition(int entrance, ExpeditionArea[] failedAreas, int maxRewards)
        => Expeditions.Finish(entrance, failedAreas, maxRewards);

    internal ExpeditionAttr? FindExpedition(int area, int entrance) => Expeditions.FindExpedition(area, entrance);
}
