using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>Runs one battle: puts up its place and brings in the heroes.</summary>
public sealed class GameControl : USingletonMono<GameControl>
{
    private const float BuildShare = 0.3f;
    private const float PlayerShare = 0.2f;
    private const float EnemyShare = 0.2f;

    public PlayerName[] playerNames = [];
    /// <summary>The place of the fight, one of "Places", and which of its levels.</summary>
    public string place = "";
    public int level;
    /// <summary>How far along the lane the hero stands at first.</summary>
    public float playerBitthPoint = 12;

    private Camera view;
    private bool isLoadBuilds;
    private bool isLoadPlayers;
    private bool isLoadEnemys;

    /// <summary>The hero in play; hidden until he is loaded.</summary>
    public Figure hero { get; private set; }
    /// <summary>Progress of the loading step that runs.</summary>
    public float loadedAssetPercent { get; private set; }
    /// <summary>The lane's length.</summary>
    public float RoadLength { get; private set; }

    protected override void OnCreated() => (hero, view) = (GetInChildren<Figure>(true)!, GetInChildren<Camera>()!);

    protected override void OnEnabled() => UGameEventDispatcher.addListener(GameStartEvent.EVENT_TAG, GameStart);

    protected override void OnDisabled() => UGameEventDispatcher.removeListener(GameStartEvent.EVENT_TAG, GameStart);

    // Each step runs once in a battle.
    public void LoadBuilds() => Begin(ref isLoadBuilds, PutPlace());
    public void LoadPlayers() => Begin(ref isLoadPlayers, PutHero());
    public void LoadEnemys() => Begin(ref isLoadEnemys, Report(EnemyShare));

    /// <summary>The model of a hero or skin; empty when the list has none.</summary>
    public string GetPlayerNames(int itemId) => Array.Find(playerNames, entry => entry.itemId == itemId)?.prefabName ?? "";

    /// <summary>The hero stands there at once; then the screen of the battle may come.</summary>
    private void GameStart(object? sender, UGameEvent evt)
    {
        if (evt is GameStartEvent { step: GameStartStep.ShowPlayer })
        {
            UGameEventDispatcher.dispatcherEvent(this, new GameStartEvent(GameStartStep.ShowGamePanel));
        }
    }

    private void Begin(ref bool hasRun, IEnumerator step)
    {
        if (hasRun) return;
        hasRun = true;
        loadedAssetPercent = 0;
        StartRoutine(step);
    }

    private IEnumerator PutPlace()
    {
        yield return Content.Begin<Model>("Places/" + place);
        if (Place.Load(place) is { } found && level < found.Levels.Count)
        {
            DrawWorld.Air = found.Levels[level].Air;
            found.PutLevel(found.Levels[level]);
            RoadLength = found.Levels[level].Length;
        }
        yield return StartRoutine(Report(BuildShare));
    }

    private IEnumerator PutHero()
    {
        var profile = DataManager.Instance;
        var id = profile.GetSelectRoleTeamIds().FirstOrDefault()?.roleId ?? (int)profile.CurPlayerId;
        if (profile.GetSkinIndex(id) is > 0 and var skin) id = profile.GetSkinId(id, skin);
        var reading = Content.Begin<Model>("Models/Heroes/" + GetPlayerNames(id));
        yield return reading;
        hero.model = reading.Result;
        hero.Transform.Position = new Vector3(0, 0, playerBitthPoint);
        hero.Object.Show();
        view.Transform.Position = view.Transform.Position with { Z = playerBitthPoint };
        yield return StartRoutine(Report(PlayerShare));
    }

    private IEnumerator Report(float share)
    {
        loadedAssetPercent = share;
        yield break;
    }
}
