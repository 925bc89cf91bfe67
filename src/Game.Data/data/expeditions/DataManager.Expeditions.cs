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

    public ExpeditionAttr? GetExpeditionAttr(int entrance) => Expeditions.TermsOf(entrance);
    public ExpeditionBoxAttr? GetExpeditionBox(int entrance) => Expeditions.BoxOf(entrance);
    public double ExpeditionSecondsLeft(int entrance) => Expeditions.SecondsLeft(entrance);
    /// <summary>Fills the free places of an entrance with the best cards. <paramref name="tell"/> gets a message if some are missing.</summary>
    public void FillExpedition(int entrance, int places, Action<string> tell) => new ExpeditionAutoFill(this, entrance, places, tell).Fill();
    public bool StartExpedition(int entrance) => Expeditions.Start(entrance);
    public void StopExpedition(int entrance) => Expeditions.Stop(entrance);
    public void ShortenExpedition(int entrance, int minutes) => Expeditions.Shorten(entrance, minutes);
    public ExpeditionResult? SettleExpedition(int entrance, ExpeditionArea[] failed, int places) => Expeditions.Settle(entrance, failed, places);

    internal ExpeditionAttr? ExpeditionAt(int area, int entrance) => Expeditions.At(area, entrance);
}
