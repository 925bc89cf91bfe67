using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "field 8 18": a section that closes behind the hero. "begins 9" sets where the hero triggers it; by default, one unit inside the door.
/// </summary>
internal sealed class FieldText
{
    private const float Inside = 1;
    private const string Door = "FieldDoor";

    private readonly Road road;
    private readonly List<EnemyWaveConfigData> waves = [];
    private readonly EnemyCreatData fight;

    public float From { get; }
    public float To { get; }

    public EnemyCreatData Field
    {
        get
        {
            fight.enemyWaveConfig = [.. waves];
            return fight;
        }
    }

    public FieldText(WordReader words, Road road)
    {
        this.road = road;
        (From, To) = (words.Number(), words.Number());
        if (!road.IsOnePiece(From, To)) words.Fail($"the field from {From} to {To} needs level ground in one piece");
        var begins = words.After("begins", From + Inside);
        // The same distance from the right door as from the left one.
        var ends = To - (begins - From);
        var up = road.HeightAt(From);
        fight = new EnemyCreatData
        {
            selfData = LevelText.At(new Vector3(0, up + 2, (begins + ends) / 2), new Vector3(3, 4, ends - begins)),
            doorData = [LevelText.Part(Door, new Vector3(0, up, From)), LevelText.Part(Door, new Vector3(0, up, To))],
        };
    }

    public void AddWave(WordReader words) => waves.Add(new WaveText(words, this, road).Wave);
}
