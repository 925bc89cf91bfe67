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
    private const float WhenNobodyIsLeft = 1000000;
    /// <summary>The minimum distance from a door for monsters that enter.</summary>
    private const float FromDoor = 1.8f;
    private const float Apart = 1.1f;
    private const float GroupGap = 4.5f;
    private const float EliteSize = 1.2f;
    private const float EliteLife = 3.2f;
    private const int InRing = 4;
    private const int InStack = 3;
    /// <summary>
    /// A ring gathers above the picture, each monster near its place in the ring. Above the road they would be placed on the ground.
    /// </summary>
    private static readonly Vector3[] RingGathers = [new(-2.6f, 7, 2), new(-2.6f, 7, 0), new(-2.6f, 7, -2), new(2.6f, 7, 0)];
    private const string Ways = "<>^vosz=*$";

    private static readonly Dictionary<string, EnemyType> Kinds = new()
    {
        ["D"] = EnemyType.Drevon, ["Q"] = EnemyType.Quarnoid, ["V"] = EnemyType.VULM, ["T"] = EnemyType.Thessik, ["O"] = EnemyType.Ombrel,
        ["P"] = EnemyType.Plessor, ["A"] = EnemyType.SarkunNormal, ["Gt"] = EnemyType.ZorTobrak, ["Bx"] = EnemyType.Brakmor,
        ["Lv"] = EnemyType.BrakmorEX, ["Ow"] = EnemyType.Sarkun, ["Hk"] = EnemyType.HyperDrevon, ["Ic"] = EnemyType.HyperDrevonAvatar,
        ["Co"] = EnemyType.ZorDrusk, ["Fu"] = EnemyType.ZorHulvar, ["Mo"] = EnemyType.ThessikCoin,
    };

    private readonly WordReader words;
    private readonly FieldText field;
    private readonly Road road;
    private readonly float every;
    private int group;
    private readonly int level;
    private readonly float speed;
    private readonly float wakesAt;
    private readonly List<EnemyConfigData> entries = [];
    private readonly List<MovePathPropData> signs = [];
    private int ahead, behind, spread;
    private float lastAsleep;

    public EnemyWaveConfigData Wave { get; }

    public WaveText(WordReader words, FieldText field, Road road)
    {
        this.words = words;
        this.field = field;
        this.road = road;
        every = words.After("every", 0.6f);
        // Any number unique to this group.
        group = words.Has("together") ? (int)field.From : -1;
        var delay = words.After("after", WhenNobodyIsLeft);
        level = (int)words.After("level", -1);
        speed = words.After("speed", 0);
        wakesAt = words.After("wakes", 3);
        while (words.HasMore)
        {
            var word = words.Next();
            if (word == "brings") signs.Add(Entrances.Gliding(words.Next(), LevelText.OnRoad(road, words.Number()), LevelText.OnRoad(road, words.Number())));
            else if (!WaveWords.Values.TryGetValue(word, out var values)) Add(word);
            else for (; values > 0; values--) words.Next();
        }
        CheckTeams();
        Wave = new EnemyWaveConfigData { creatDelayTm = delay, enemyConfig = [.. entries], movePathProp = [.. signs] };
    }

    /// <summary>An incomplete group would wait for its missing members, and couldn't be hit meanwhile.</summary>
    private void CheckTeams()
    {
        foreach (var team in entries.Where(static entry => entry.isStartTeam).GroupBy(static entry => entry.enemyType))
        {
            if (team.Count() != (team.Key == EnemyType.VULM ? InStack : InRing)) words.Fail($"{InRing} make a ring and {InStack} a stack, not {team.Count()}");
        }
    }

    private void Add(string word)
    {
        var digits = word.TakeWhile(char.IsAsciiDigit).Count();
        var count = digits == 0 ? 1 : int.Parse(word[..digits], CultureInfo.InvariantCulture);
        var rest = word[digits..];
        var places = TakePlaces(ref rest);
        // The longest prefix that names a monster is its kind; the remaining characters say how it enters.
        var letters = rest.Length;
        EnemyType type = default;
        while (letters > 0 && !TryFind(rest[..letters], out type)) letters--;
        var ways = rest[letters..];
        if (letters == 0 || ways.Any(static way => !Ways.Contains(way))) words.Fail($"\"{word}\" isn't a monster and ways to come");
        if (places.Length > 0) count = places.Length;
        var sides = ways.Where("<>".Contains).ToArray();
        for (var i = 0; i < count; i++)
        {
            var side = sides.Length == 0 ? '<' : sides[i % sides.Length];
            entries.Add(Entry(type, ways, side, places.Length > 0 ? places[i] : null));
        }
    }

    private static bool TryFind(string name, out EnemyType type)
        => Kinds.TryGetValue(name, out type) || name.Length > 2 && Enum.TryParse(name, out type) && Enum.IsDefined(type);

    private float[] TakePlaces(ref string rest)
    {
        var at = rest.IndexOf('@');
        if (at < 0) return [];
        var end = at + 1;
        while (end < rest.Length && (char.IsAsciiDigit(rest[end]) || rest[end] is '.' or ',')) end++;
        float[] places = [.. rest[(at + 1)..end].Split(',').Select(words.ToNumber)];
        rest = rest.Remove(at, end - at);
        return places;
    }

    private EnemyConfigData Entry(EnemyType type, string ways, char side, float? place)
    {
        var isElsewhere = ways.IndexOfAny(['^', 'v', 'o', 's', 'z']) >= 0;
        var isInRing = type == EnemyType.Ombrel && ways.Contains('=');
        var along = place ?? (isInRing ? (field.From + field.To) / 2 : isElsewhere ? Spread()
            : side == '<' ? field.To - FromDoor - Apart * ahead++ : field.From + FromDoor + Apart * behind++);
        if (along <= field.From || along >= field.To) words.Fail($"{type} at {along} stands outside its field");
        if (type == EnemyType.Ombrel && road.HasLedge(field.From, field.To)) words.Fail("who flies hovers above a ledge, too high for the picture");
        var at = new Vector3(0, ways.Contains('^') ? road.TopAt(along) : road.HeightAt(along), along);
        var spot = LevelText.At(isInRing ? at + RingGathers[entries.Count(static entry => entry.isStartTeam) % InRing] : at);
        var entry = new EnemyConfigData
        {
            enemyType = type, NextTime = isInRing ? 0 : every, spawnPointType = SpawnPointType.WithPoint, CreatPos = spot, CreatPositionOfView = 0,
            lookRight = side == '>', enemyLevel = level, enemyBuffLevel = -1, groupIndex = -1, waveIndex = -1, firstWaveDelay = 5, waveDelay = 10,
            isStartTeam = ways.Contains('='), dropID = ways.Contains('$') ? 0 : -1, speed = speed,
        };
        if (ways.Contains('*'))
        {
            entry.isElite = true;
            entry.eliteScale = new Vector3(EliteSize);
            entry.hpAdd = EliteLife;
        }
        if (ways.Contains('z'))
        {
            // A sleeping monster turns its back to the hero, unless "<" makes it face him.
            entry.enemyCome = EnemyComeAnimation.DefaultIdle;
            entry.searchRadius = wakesAt;
            entry.groupIndex = GroupAt(along);
            entry.lookRight = !ways.Contains('<');
            var turn = entry.lookRight ? default : new Vector3(0, 180, 0);
            entry.sceneEnemy = new SceneEnemyData { selfData = LevelText.At(spot.localPosition, Vector3.Zero, turn) };
        }
        else if (Entrances.Of(type, ways, spot.localPosition, side == '<' ? field.To : field.From) is { } path)
        {
            entry.enemyCome = EnemyComeAnimation.Move;
            entry.path = path;
            if (ways.Contains('s')) signs.Add(Entrances.Splash(along, every * entries.Count));
        }
        return entry;
    }

    /// <summary>A gap between sleeping monsters splits them into two groups.</summary>
    private int GroupAt(float along)
    {
        if (group >= 0 && along > lastAsleep + GroupGap && lastAsleep > 0) group++;
        lastAsleep = along;
        return group;
    }

    /// <summary>Distributes monsters over the field, without using a position twice.</summary>
    private float Spread() => float.Lerp(field.From + FromDoor, field.To - FromDoor, (0.5f + 0.382f * spread++) % 1);
}
