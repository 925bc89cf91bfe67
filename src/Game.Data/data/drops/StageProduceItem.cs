namespace Game.Data;

/// <summary>The drops of a level: lists for the screens that preview them, and the drop of an actual battle.</summary>
public sealed class StageProduceItem
{
    private const int CertainProbability = 1000;

    public StageProduce_Data data;
    public DropConfig firstDropItemConfig;
    public DropConfig dropItemConfig;
    public DropConfig firstDiffDropConfig;
    public DropConfig diffDropConfig;

    private List<UDataItem>? firstDropItemList;
    private List<UDataItem>? dropItemList;
    private List<UDataItem>? rateDropList;
    private List<UDataItem>? firstDiffDropList;
    private List<UDataItem>? diffDropItemList;
    private List<UDataItem>? diffRateDropList;
    /// <summary>The result of the last <see cref="GetDropResult"/>.</summary>
    private List<DropItemData>? itemList;
    /// <summary>The result of the last <see cref="GetShowRandomDrop"/>.</summary>
    private List<DropItemData>? itemLst;

    // The drops of the first clear, then the certain and the possible drops of later clears; after that the same for hard difficulty.
    public List<UDataItem> FirstDropItemList => firstDropItemList ??= GetPreviewItems(firstDropItemConfig, onlyCertain: null);
    public List<UDataItem> DropItemList => dropItemList ??= GetPreviewItems(dropItemConfig, onlyCertain: true);
    public List<UDataItem> RateDropList => rateDropList ??= GetPreviewItems(dropItemConfig, onlyCertain: false);
    public List<UDataItem> FirstDiffDropList => firstDiffDropList ??= GetPreviewItems(firstDiffDropConfig, onlyCertain: null);
    public List<UDataItem> DiffDropItemList => diffDropItemList ??= GetPreviewItems(diffDropConfig, onlyCertain: true);
    public List<UDataItem> DiffRateDropmList => diffRateDropList ??= GetPreviewItems(diffDropConfig, onlyCertain: false);

    public StageProduceItem(StageProduce_Data data)
    {
        this.data = data;
        firstDropItemConfig = ParsePlan(data.firstProduceConfig);
        dropItemConfig = ParsePlan(data.produceConfig);
        firstDiffDropConfig = ParsePlan(data.firstDiffConfig);
        diffDropConfig = ParsePlan(data.diffProduceConfig);
    }

    /// <summary>The level's drop: drawn anew if <paramref name="isClear"/> is true, otherwise the last one again.</summary>
    public List<DropItemData> GetDropResult(bool isClear)
    {
        if (!isClear && itemList != null) return itemList;
        var (plan, isFirst) = PlanOfBattle();
        itemList = [];
        foreach (var entry in DrawEntries(plan))
        {
            if (entry.configType == DropConfigType.指定)
            {
                itemList.Add(new DropItemData(entry.dropId, entry.dropCount));
                continue;
            }
            var library = GetLibrary(entry.dropId);
            for (var i = 0; i < entry.dropCount; i++)
            {
                if (library.GetRandomItem() is { } drop) itemList.Add(new DropItemData(drop.itemId, drop.count, drop.dropWeights));
            }
        }
        if (!isFirst && DataManager.Instance.gameMode == GameMode.剧情) DoubleForEvents(itemList);
        return itemList;
    }

    /// <summary>The contents of all drop libraries that the level draws from.</summary>
    public List<DropItemData> GetShowRandomDrop(bool isClear)
    {
        if (!isClear && itemLst != null) return itemLst;
        itemLst = [];
        foreach (var entry in DrawEntries(PlanOfPreview()))
        {
            if (entry.configType == DropConfigType.随机) itemLst.AddRange(GetLibrary(entry.dropId).dataList);
        }
        return itemLst;
    }

    /// <summary>The drop plan of the current battle, and whether the battle is the first clear.</summary>
    private (DropConfig Plan, bool IsFirst) PlanOfBattle()
    {
        var profile = DataManager.Instance;
        var isHard = profile.gameDiffculty == GameDiffculty.hard;
        switch (profile.gameMode)
        {
            case GameMode.剧情:
                var isFirst = IsFirstClear(profile, profile.chapterType, isHard);
                return (StoryPlan(isHard, isFirst), isFirst);
            case GameMode.无尽: return (profile.secChallenge ? dropItemConfig : firstDropItemConfig, false);
            case GameMode.元素试炼: return (isHard ? diffDropConfig : dropItemConfig, false);
            case GameMode.终极试炼: return (firstDropItemConfig, profile.selectChapterI > profile.saveFinalChallengeI);
            default: return (dropItemConfig, false);
        }
    }

    /// <summary>The preview only looks at the player's progress in the first story line.</summary>
    private DropConfig PlanOfPreview()
    {
        var profile = DataManager.Instance;
        var isHard = profile.gameDiffculty == GameDiffculty.hard;
        return profile.gameMode switch
        {
            GameMode.剧情 => StoryPlan(isHard, IsFirstClear(profile, ChapterLevelType.斐恩篇, isHard)),
            GameMode.无尽 or GameMode.元素试炼 => PlanOfBattle().Plan,
            _ => dropItemConfig,
        };
    }

    /// <summary>Whether the selected level of a story line wasn't passed yet.</summary>
    private static bool IsFirstClear(DataManager profile, ChapterLevelType storyLine, bool isHard)
    {
        if (storyLine == ChapterLevelType.斐恩篇)
        {
            return profile.selectChapterI > (isHard ? profile.savePassDiffChapterI : profile.savePassChapterI);
        }
        return profile.selectLKChapterI > (isHard ? profile.savePassDiffLKChapterI : profile.savePassLKChapterI);
    }

    private DropConfig StoryPlan(bool isHard, bool isFirst)
    {
        if (isHard) return isFirst ? firstDiffDropConfig : diffDropConfig;
        return isFirst ? firstDropItemConfig : dropItemConfig;
    }

    private static void DoubleForEvents(List<DropItemData> drops)
    {
        var isAnniversary = ServerDataControl.instance is { isShowAnnivers: true };
        var isNewYear = ServerDataControl.IsNewYear;
        foreach (var drop in drops)
        {
            if (isAnniversary || (isNewYear && drop.itemId == (int)ItemIdEnum.金币)) drop.count *= 2;
        }
    }

    /// <summary>The entries that are dropped, by their chance in 1000. A draw equal to the chance still counts.</summary>
    private static IEnumerable<DropConfigData> DrawEntries(DropConfig plan)
        => plan.datas.Where(static entry => Dice.Int(0, 1000) <= entry.dropProbability);

    /// <summary>The items that represent the entries on a screen: all entries, only the certain ones, or only the others.</summary>
    private static List<UDataItem> GetPreviewItems(DropConfig plan, bool? onlyCertain)
    {
        var items = new List<UDataItem>();
        foreach (var entry in plan.datas)
        {
            var library = entry.configType == DropConfigType.随机 ? GetLibrary(entry.dropId).libraryData : null;
            var isCertain = entry.dropProbability == CertainProbability && (library is null or { libraryShowType: 0 });
            if (onlyCertain is { } requiresCertain && requiresCertain != isCertain) continue;
            if (UDataManager.GetValueById<UDataItem>(library?.libraryShowID ?? entry.dropId) is { } item) items.Add(item);
        }
        return items;
    }

    private static DropLibraryItem GetLibrary(int id) => new(ConfigData.Instance.dropLibraryData[id]);

    private static DropConfig ParsePlan(string text) => new()
    {
        datas = Array.ConvertAll(text.Split(';', StringSplitOptions.RemoveEmptyEntries), entry =>
        {
            var fields = Array.ConvertAll(entry.Split(','), field => Texts.ToInt(field));
            return new DropConfigData
            {
                configType = (DropConfigType)fields[0],
                dropId = fields[1],
                dropCount = fields[2],
                dropProbability = fields.Length > 3 ? fields[3] : CertainProbability,
            };
        }),
    };
}
