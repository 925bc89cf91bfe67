namespace Game;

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

    internal ExpeditionAttr? ExpeditionAt(int area, int entrance) => Expeditions.At(area, entrance);
}
