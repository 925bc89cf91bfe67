using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "stream 1.2 slag_carts1,slag_carts2 every 2.8 near -1.95,1.85 size 0.85": scenery pieces that pass by alternately and endlessly, once the hero has
/// triggered a "belt".
/// </summary>
internal static class StreamText
{
    private const float MinLoopLength = 24;
    /// <summary>
    /// How far a strip is behind the wall before it moves to the other end, and how much of the road is visible beyond the other wall.
    /// </summary>
    private const float HiddenLength = 30;

    public static IEnumerable<BuildGroupData> Read(WordReader words, string place, Road road)
    {
        var speed = words.NextNumber();
        var pieceNames = words.Next().Split(',');
        var spacing = words.NumberAfter("every", 3);
        var xs = (words.TextAfter("near") ?? "0").Split(',').Select(words.ToNumber).ToArray();
        var size = new Vector3(words.NumberAfter("size", 1));
        var count = (int)MathF.Ceiling(MinLoopLength / spacing);
        var pieces = Enumerable.Range(0, count).SelectMany(i => xs.Select((x, row) => new PrefabInfoData
        {
            buildName = pieceNames[(i + row) % pieceNames.Length],
            transformData = LevelText.TransformAt(new Vector3(x, 0, (i + 0.5f) * spacing), size),
        })).ToArray();
        var length = count * spacing;
        float from = road.Walls.leftDoor!.localPosition.Z, to = road.Walls.rightDoor!.localPosition.Z;
        for (var z = from - length; z < to + length + HiddenLength; z += length)
        {
            yield return new BuildGroupData
            {
                scenery = new LevelSceneryData { place = place, level = LevelSceneryData.PiecesOnly, pieces = pieces },
                cycleBG = new CycleBGData { pos = new Vector3(0, 0, z), endLocalPosZ = length, speed = speed },
            };
        }
    }
}
