using System.Globalization;
using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "wave 3D&lt; 2Q*&gt;": the monsters of a wave and how they enter. Letters name the kind, "*" marks an elite, "$" the one that carries the reward;
/// then "&lt;" from ahead, "&gt;" from behind, "^" from above, "v" out of the ground, "o" out of the scenery, "s" out of the sea; "z" waits in place,
/// "=" joins a ring or stack. "D@31,33.5s" sets the positions. "every 0.8" is the time between two monsters. A wave starts when all monsters before
/// it are defeated; with "after 12", at the latest 12 seconds after the previous one. With "together", neighbouring sleepers wake together; "wakes 2"
/// is the distance at which the hero wakes them. "level 21" replaces the stage's monster level; "speed 3.9" is the speed of a thief; "brings SoupBowl
/// 30 52" lets an object glide along the road.
/// </summary>
internal sealed class WaveText
{
    private const float NoTimeLimit = 1000000;
    /// <summary>The minimum distance from a door for monsters that enter.</summary>
    private const float MinDoorDistance = 1.8f;
    private const float MonsterSpacing = 1.1f;
    private const float GroupGap = 4.5f;
    private const float EliteScale = 1.2f;
    private const float EliteHealthFactor = 3.2f;
    private const int RingSize = 4;
    private const int StackSize = 3;
    /// <summary>
    /// A ring gathers above the picture, each monster near its place in the ring. Above the road they would be placed on the ground.
    /// </summary>
    private static readonly Vector3[] RingStartOffsets = [new(-2.6f, 7, 2), new(-2.6f, 7, 0), new(-2.6f, 7, -2), new(2.6f, 7, 0)];
    private const string EntryFlags = "<>^vosz=*$";

    private static readonly Dictionary<string, EnemyType> EnemyTypes = new()
    {
        ["D"] = EnemyType.Drevon, ["Q"] = EnemyType.Quarnoid, ["V"] = EnemyType.VULM, ["T"] = EnemyType.Thessik, ["O"] = EnemyType.Ombrel,
        ["P"] = EnemyType.Plessor, ["A"] = EnemyType.SarkunNormal, ["Gt"] = EnemyType.ZorTobrak, ["Bx"] = EnemyType.Brakmor,
        ["Lv"] = EnemyType.BrakmorEX, ["Ow"] = EnemyType.Sarkun, ["Hk"] = EnemyType.HyperDrevon, ["Ic"] = EnemyType.HyperDrevonAvatar,
        ["Co"] = EnemyType.ZorDrusk, ["Fu"] = EnemyType.ZorHulvar, ["Mo"] = EnemyType.ThessikCoin,
    };

    private readonly WordReader words;
    private readonly FieldText field;
    private readonly Road road;
    private readonly float interval;
    private int group;
    private readonly int level;
    private readonly float speed;
    private readonly float wakeDistance;
    private readonly List<EnemyConfigData> entries = [];
    private readonly List<MovePathPropData> movingProps = [];
    private int aheadCount, behindCount, spreadCount;
    private float lastSleeperZ;

    public EnemyWaveConfigData Wave { get; }

    public WaveText(WordReader words, FieldText field, Road road)
    {
        this.words = words;
        this.field = field;
        this.road = road;
        interval = words.NumberAfter("every", 0.6f);
        // Any number unique to this group.
        group = words.Has("together") ? (int)field.From : -1;
        var delay = words.NumberAfter("after", NoTimeLimit);
        level = (int)words.NumberAfter("level", -1);
        speed = words.NumberAfter("speed", 0);
        wakeDistance = words.NumberAfter("wakes", 3);
        while (words.HasMore)
        {
            var word = words.Next();
            if (word == "brings")
            {
                var template = words.Next();
                var start = LevelText.PositionOnRoad(road, words.NextNumber());
                var end = LevelText.PositionOnRoad(road, words.NextNumber());
                movingProps.Add(Entrances.Gliding(template, start, end));
            }
            else if (WaveWords.ValueCounts.TryGetValue(word, out var valueCount))
            {
                // These values have been read above.
                for (var i = 0; i < valueCount; i++) words.Next();
            }
            else
            {
                AddMonsters(word);
            }
        }
        CheckTeams();
        Wave = new EnemyWaveConfigData { creatDelayTm = delay, enemyConfig = [.. entries], movePathProp = [.. movingProps] };
    }

    /// <summary>An incomplete group would wait for its missing members, and couldn't be hit meanwhile.</summary>
    private void CheckTeams()
    {
        foreach (var team in entries.Where(static entry => entry.isStartTeam).GroupBy(static entry => entry.enemyType))
        {
            var requiredCount = team.Key == EnemyType.VULM ? StackSize : RingSize;
            if (team.Count() != requiredCount) words.Fail($"{RingSize} make a ring and {StackSize} a stack, not {team.Count()}");
        }
    }

    private void AddMonsters(string word)
    {
        var digits = word.TakeWhile(char.IsAsciiDigit).Count();
        var count = digits == 0 ? 1 : int.Parse(word[..digits], CultureInfo.InvariantCulture);
        var remainingText = word[digits..];
        var positions = TakePositions(ref remainingText);
        // The longest prefix that names a monster is its kind; the remaining characters say how it enters.
        var typeLength = remainingText.Length;
        EnemyType type = default;
        while (typeLength > 0 && !TryFindType(remainingText[..typeLength], out type)) typeLength--;
        var flags = remainingText[typeLength..];
        if (typeLength == 0 || flags.Any(static flag => !EntryFlags.Contains(flag))) words.Fail($"\"{word}\" isn't a monster and ways to come");
        if (positions.Length > 0) count = positions.Length;
        var sides = flags.Where("<>".Contains).ToArray();
        for (var i = 0; i < count; i++)
        {
            var side = sides.Length == 0 ? '<' : sides[i % sides.Length];
            entries.Add(CreateEntry(type, flags, side, positions.Length > 0 ? positions[i] : null));
        }
    }

    /// <summary>Monsters without an abbreviation have their full name.</summary>
    private static bool TryFindType(string name, out EnemyType type)
        => EnemyTypes.TryGetValue(name, out type) || (name.Length > 2 && Enum.TryParse(name, out type) && Enum.IsDefined(type));

    private float[] TakePositions(ref string remainingText)
    {
        var markIndex = remainingText.IndexOf('@');
        if (markIndex < 0) return [];
        var end = markIndex + 1;
        while (end < remainingText.Length && (char.IsAsciiDigit(remainingText[end]) || remainingText[end] is '.' or ',')) end++;
        float[] positions = [.. remainingText[(markIndex + 1)..end].Split(',').Select(words.ToNumber)];
        remainingText = remainingText.Remove(markIndex, end - markIndex);
        return positions;
    }

    private EnemyConfigData CreateEntry(EnemyType type, string flags, char side, float? position)
    {
        var isInRing = type == EnemyType.Ombrel && flags.Contains('=');
        var z = position ?? (isInRing ? (field.From + field.To) / 2 : NextFreeZ(flags, side));
        if (z <= field.From || z >= field.To) words.Fail($"{type} at {z} stands outside its field");
        if (type == EnemyType.Ombrel && road.HasLedge(field.From, field.To)) words.Fail("who flies hovers above a ledge, too high for the picture");
        var groundPosition = new Vector3(0, flags.Contains('^') ? road.SurfaceHeightAt(z) : road.HeightAt(z), z);
        var startPosition = groundPosition;
        if (isInRing) startPosition += RingStartOffsets[entries.Count(static entry => entry.isStartTeam) % RingSize];
        var spawnPoint = LevelText.TransformAt(startPosition);
        var entry = new EnemyConfigData
        {
            enemyType = type, NextTime = isInRing ? 0 : interval,
            spawnPointType = SpawnPointType.WithPoint, CreatPos = spawnPoint, CreatPositionOfView = 0,
            lookRight = side == '>', enemyLevel = level, enemyBuffLevel = -1, groupIndex = -1, waveIndex = -1, firstWaveDelay = 5, waveDelay = 10,
            isStartTeam = flags.Contains('='), dropID = flags.Contains('$') ? 0 : -1, speed = speed,
        };
        if (flags.Contains('*'))
        {
            entry.isElite = true;
            entry.eliteScale = new Vector3(EliteScale);
            entry.hpAdd = EliteHealthFactor;
        }
        if (flags.Contains('z'))
        {
            // A sleeping monster turns its back to the hero, unless "<" makes it face him.
            entry.enemyCome = EnemyComeAnimation.DefaultIdle;
            entry.searchRadius = wakeDistance;
            entry.groupIndex = GroupAt(z);
            entry.lookRight = !flags.Contains('<');
            var angles = entry.lookRight ? default : new Vector3(0, 180, 0);
            entry.sceneEnemy = new SceneEnemyData { selfData = LevelText.TransformAt(spawnPoint.localPosition, Vector3.Zero, angles) };
        }
        else if (Entrances.Of(type, flags, spawnPoint.localPosition, side == '<' ? field.To : field.From) is { } path)
        {
            entry.enemyCome = EnemyComeAnimation.Move;
            entry.path = path;
            if (flags.Contains('s')) movingProps.Add(Entrances.Splash(z, interval * entries.Count));
        }
        return entry;
    }

    /// <summary>A gap between sleeping monsters splits them into two groups.</summary>
    private int GroupAt(float z)
    {
        if (group >= 0 && z > lastSleeperZ + GroupGap && lastSleeperZ > 0) group++;
        lastSleeperZ = z;
        return group;
    }

    /// <summary>A position that no other monster has. Those that enter over a door line up behind it, all others spread over the field.</summary>
    private float NextFreeZ(string flags, char side)
    {
        float start = field.From + MinDoorDistance, end = field.To - MinDoorDistance;
        var entersOverDoor = flags.IndexOfAny(['^', 'v', 'o', 's', 'z']) < 0;
        if (entersOverDoor) return side == '<' ? end - MonsterSpacing * aheadCount++ : start + MonsterSpacing * behindCount++;
        // Steps of the golden ratio never come back to an earlier position.
        var fraction = (0.5f + 0.382f * spreadCount) % 1;
        spreadCount++;
        return float.Lerp(start, end, fraction);
    }
}
