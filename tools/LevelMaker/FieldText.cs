using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "field 8 18": a section that closes behind the hero. "begins 9" sets where the hero triggers it; by default, one unit inside the door.
/// </summary>
internal sealed class FieldText
{
    private const float TriggerInset = 1;
    private const string DoorTemplate = "FieldDoor";

    private readonly Road road;

    public float From { get; }
    public float To { get; }
    public EnemyCreatData Data { get; }

    public FieldText(WordReader words, Road road)
    {
        this.road = road;
        From = words.NextNumber();
        To = words.NextNumber();
        if (!road.IsFlat(From, To)) words.Fail($"the field from {From} to {To} needs level ground in one piece");
        var triggerStart = words.NumberAfter("begins", From + TriggerInset);
        // The same distance from the right door as from the left one.
        var triggerEnd = To - (triggerStart - From);
        var groundY = road.HeightAt(From);
        var triggerCenter = new Vector3(0, groundY + 2, (triggerStart + triggerEnd) / 2);
        var triggerSize = new Vector3(3, 4, triggerEnd - triggerStart);
        Data = new EnemyCreatData
        {
            selfData = LevelText.TransformAt(triggerCenter, triggerSize),
            doorData =
            [
                LevelText.PrefabAt(DoorTemplate, new Vector3(0, groundY, From)),
                LevelText.PrefabAt(DoorTemplate, new Vector3(0, groundY, To)),
            ],
        };
    }

    public void AddWave(WordReader words)
    {
        var wave = new WaveText(words, this, road).Wave;
        Data.enemyWaveConfig = [.. Data.enemyWaveConfig, wave];
    }
}
