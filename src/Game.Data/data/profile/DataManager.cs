namespace Game.Data;

/// <summary>
/// The player's profile and the state of the current run, in one component that exists as long as the game runs. Each feature has its own file,
/// and saves its values immediately. Only the saved fields of this file need a call of <see cref="SetSaveData"/>.
/// </summary>
public sealed partial class DataManager : Component
{
    public const int expeditionDataNum = 3;
    public const string card_DCBAS = "UI_equipCard_layer";
    public const string card_TYPES = "UI_equipCard_ic_";
    public const string player_DCBAS = "UI_main_rank";
    public const string player_DCBAS_Big = "UI_main_hero";

    public static DataManager Instance { get; private set; } = null!;

    /// <summary>Starts the game with every level passed.</summary>
    public bool isPassAllChapter;
    public bool isUnLockAllGameMode;
    /// <summary>Developer switches: the day checks of the tower, or of everything, use the device clock.</summary>
    public bool testEndless;
    public bool TestCurTime;
    /// <summary>The pool for the templates of the battle; the screens have their own.</summary>
    public ResourcePool fightPool;

    /// <summary>The number of levels in each of the two story lines.</summary>
    public int ChapterMaxNum = 25;
    public int LKChapterMaxNum = 20;

    // Saved by SetSaveData.
    public SavePlayer[] _savePlayers = [];
    public HallowProperty?[] _saveHallows = new HallowProperty?[5];
    /// <summary>Stars won on each level: first line, its hard mode, second line, its hard mode.</summary>
    public int[] chapterStars = [];
    public int[] chapterStarsDiff = [];
    public int[] LKchapterStars = [];
    public int[] LKchapterStarsDiff = [];
    /// <summary>The highest level passed, -1 for none.</summary>
    public int savePassChapterI = -1;
    public int savePassDiffChapterI = -1;
    public int savePassEndlessChapter;
    public int saveHisPassEndless;
    public int saveFinalChallengeI = -1;
    public int savePassLKChapterI = -1;
    public int savePassDiffLKChapterI = -1;

    // The battle or level that is selected or being played.
    public GameMode gameMode;
    public PVPType pvpType;
    public ChapterLevelType chapterType = ChapterLevelType.斐恩篇;
    public ExpeditionLevelType expeditionLevelType;
    public ChallengeType curBossChallengeType;
    public ResChallengeType curResChallengeType;
    public StageProduceItem? curLevelDataItem;
    public int curPlayerI;
    public int curPlayerIndex;
    public int curPVPPlayerId;
    /// <summary>The map page and level chosen in each line, and the page being shown.</summary>
    public int selectPlanetI;
    public int selectLKPlanetI;
    public int curPlanet;
    public int selectChapterI = -1;
    public int selectLKChapterI = -1;
    public int selectAcChapterI = -1;
    public int selectFinalChallengeI;
    /// <summary>Whether the floor of the tower was cleared before.</summary>
    public bool secChallenge;
    public bool isGaming;
    /// <summary>Whether another player was found whose hero helps out.</summary>
    public bool isAidPlayer;

    public ResourcePool uiPool { get; private set; } = null!;
    public PVPHelper pvpHelper { get; private set; } = null!;
    public TryInfo tryInfo = new();
    /// <summary>The numbers of the <see cref="VideoWatchPos"/> at which the ad service offers a video.</summary>
    public List<int> AdIndex = [];
    public List<int> PlayerIds = [];
    public List<int> PlayerPieceIds = [];

    // Flags of this run, kept for the screens.
    public bool isPushCardGift = true;
    public bool isPushDeviceGift = true;
    public bool isFirstEnterEquipPanel = true;
    public bool isAddExp;
    public bool isAddCoin;
    public bool isAddMaterial;
    public bool needCardOrder = true;
    public bool isUpData = true;
    public bool isGetPvp = true;
    public bool isGetLeiTai = true;
    public bool isGetWolrdRank = true;
    public bool isNeedShowUiCome = true;
    public bool IsHaveFuli = true;
    public bool isFirstPVPStart = true;
    public bool isGetNewCard;

    public bool IsBossChapter { get; set; }
    public ExpeditionLevelType ExpeditionLevelType { get => expeditionLevelType; set => expeditionLevelType = value; }
    public int CurPVPPlayerId { get => curPVPPlayerId; set => curPVPPlayerId = value; }

    /// <summary>Whether the battle is against another player. Arena battles don't count.</summary>
    public bool GetIsPVP => gameMode is GameMode.PVP or GameMode.角斗场
        || (gameMode == GameMode.远征 && expeditionLevelType == ExpeditionLevelType.PVP);

    /// <summary>Whether the player can switch between two heroes in the battle.</summary>
    public bool GetCanDoublePlayer => gameMode is not (GameMode.PVP or GameMode.远征 or GameMode.组队 or GameMode.终极试炼);

    protected override void OnCreated()
    {
        chapterStars = new int[ChapterMaxNum];
        chapterStarsDiff = new int[ChapterMaxNum];
        LKchapterStars = new int[LKChapterMaxNum];
        LKchapterStarsDiff = new int[LKChapterMaxNum];
        _savePlayers = [.. RosterHero.All.Select(_ => new SavePlayer())];
        Instance = this;
        Object.SurviveSceneLoads();
        Display.KeepsScreenOn = true;
        UDataSupport.Instance ??= new UDataSupportImpl();
        uiPool = UIHelp.Instance?.uiPool!;
        pvpHelper = Get<PVPHelper>()!;
        // The first access determines the graphics quality.
        _ = DeviceQualitySettings.level;
    }
}
