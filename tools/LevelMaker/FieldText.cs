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
    private readonly List<EnemyWaveConfigData> waves = [];
    private readonly EnemyCreatData data;

    public float From { get; }
    public float To { get; }

    public EnemyCreatData Data
    {
        get
        {
            data.enemyWaveConfig = [.. waves];
            return data;
        }
    }

    public FieldText(WordReader words, Road road)
    {
        this.road = road;
        (From, To) = (words.NextNumber(), words.NextNumber());
        if (!road.IsFlat(From, To)) words.Fail($"the field from {From} to {To} needs level ground in one piece");
        var triggerStart = words.NumberAfter("begins", From + TriggerInset);
        // The same distance from the right door as from the left one.
        var triggerEnd = To - (triggerStart - From);
        var groundY = road.HeightAt(From);
        data = new EnemyCreatData
        {
            selfData = LevelText.TransformAt(new Vector3(0, groundY + 2, (triggerStart + triggerEnd) / 2), new Vector3(3, 4, triggerEnd - triggerStart)),
            doorData = [LevelText.PrefabAt(DoorTemplate, new Vector3(0, groundY, From)), LevelText.PrefabAt(DoorTemplate, new Vector3(0, groundY, To))],
        };
    }

    public void AddWave(WordReader words) => waves.Add(new WaveText(words, this, road).Wave);
}
