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
    /// <summary>An expedition has come back and been paid.</summary>
    public void RefreshExpeditionData(int index) => Expeditions.Draw(index);

    public ExpeditionAttr? GetExpeditionAttr(int entrance) => Expeditions.TermsOf(entrance);
    public ExpeditionBoxAttr? GetExpeditionBox(int entrance) => Expeditions.BoxOf(entrance);
    public double ExpeditionSecondsLeft(int entrance) => Expeditions.SecondsLeft(entrance);
    /// <summary>The free places of an entrance get the best cards. What is missing is told.</summary>
    public void FillExpedition(int entrance, int places, Action<string> tell) => new ExpeditionCrew(this, entrance, places, tell).Fill();
    public bool StartExpedition(int entrance) => Expeditions.Start(entrance);
    public void StopExpedition(int entrance) => Expeditions.Stop(entrance);
    public void HurryExpedition(int entrance, int minutes) => Expeditions.Hurry(entrance, minutes);
    public ExpeditionHaul? SettleExpedition(int entrance, ExpeditionArea[] failed, int places) => Expeditions.Settle(entrance, failed, places);

    internal ExpeditionAttr? ExpeditionAt(int area, int entrance) => Expeditions.At(area, entrance);
}
