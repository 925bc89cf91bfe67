using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "stream 1.2 slag_carts1,slag_carts2 every 2.8 near -1.95,1.85 size 0.85": scenery pieces that pass by alternately and endlessly, once the hero has
/// triggered a "belt".
/// </summary>
internal static class StreamText
{
    private const float LongEnough = 24;
    /// <summary>
    /// How far a strip is behind the wall before it moves to the other end, and how much of the road is visible beyond the other wall.
    /// </summary>
    private const float OutOfSight = 30;

    public static IEnumerable<BuildGroupData> Read(WordReader words, string place, Road road)
    {
        var speed = words.Number();
        var kinds = words.Next().Split(',');
        var every = words.After("every", 3);
        var depths = (words.TextAfter("near") ?? "0").Split(',').Select(words.ToNumber).ToArray();
        var size = new Vector3(words.After("size", 1));
        var count = (int)MathF.Ceiling(LongEnough / every);
        var pieces = Enumerable.Range(0, count).SelectMany(i => depths.Select((near, row) => new PrefabInfoData
        {
            buildName = kinds[(i + row) % kinds.Length], transformData = LevelText.At(new Vector3(near, 0, (i + 0.5f) * every), size),
        })).ToArray();
        var (length, from, to) = (count * every, road.Walls.leftDoor!.localPosition.Z, road.Walls.rightDoor!.localPosition.Z);
        for (var at = from - length; at < to + length + OutOfSight; at += length)
        {
            yield return new BuildGroupData
            {
                scenery = new LevelSceneryData { place = place, level = LevelSceneryData.PiecesOnly, pieces = pieces },
                cycleBG = new CycleBGData { pos = new Vector3(0, 0, at), endLocalPosZ = length, speed = speed },
            };
        }
    }
}
