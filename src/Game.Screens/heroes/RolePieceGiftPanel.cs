namespace Game.Screens;

/// <summary>
/// The daily reward of the month card for hero pieces: pieces of the month's hero, and of one of three others that are drawn each day.
/// </summary>
public sealed class RolePieceGiftPanel : UPanelBase<RolePieceGiftPanel>
{
    private const int MonthHeroPieces = 10;
    private const int CandidateCount = 3;
    private const int RarePieceId = (int)ItemIdEnum.瓦伦贡达碎片;

    /// <summary>
    /// Saves refer to these entries by index, so their order must stay. The last three are offered only to players who own the hero.
    /// </summary>
    private static readonly (int PieceId, int RequiredHeroId)[] Pool =
    [
        (548, 0), (549, 0), (550, 0), (551, 0), (552, 0), (553, 0), (554, 0), (555, 0), (556, 0), (558, 0), (559, 0), (560, 0), (562, 0),
        (563, 513), (1053, 1003), (1051, 1001),
    ];

    public Image Img_main;
    /// <summary>The three to choose from, then the hero of the month.</summary>
    public RolePieceGift[] item_reward = [];
    public SceneObject btn_get;

    /// <summary>The pieces of the month's hero.</summary>
    public int playerId { get; private set; }
    /// <summary>The pieces that the player has chosen; 0 for none.</summary>
    public int chooseId { get; private set; }
    public bool isHaveGetReward { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public DateTime lastRefreshPieceTime
    {
        get => Saved.Date(nameof(lastRefreshPieceTime));
        set => Saved.SetDate(nameof(lastRefreshPieceTime), value);
    }

    /// <summary>The pieces to choose from today. Set as indices into the pool.</summary>
    public List<int> rolePieceId
    {
        get
        {
            var now = Profile.GetCurSeverTime();
            if (Saved.IsLaterDay(now, lastRefreshPieceTime))
            {
                lastRefreshPieceTime = now;
                rolePieceId = GetRandomId(Profile.RolePieceId);
            }
            var poolIndices = SaveText.ParseList(UPlayerUtils.GetString(nameof(rolePieceId), ""), 1, numbers => numbers[0], '_');
            return [.. poolIndices.Where(poolIndex => poolIndex >= 0 && poolIndex < Pool.Length).Select(poolIndex => Pool[poolIndex].PieceId)];
        }
        set => UPlayerUtils.Save(nameof(rolePieceId), SaveText.OfList(value, Texts.Of, '_'));
    }

    public static void Show() => Open().RefreshPanel();

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        chooseId = 0;
        NextButton.Highlight(btn_get, isNext: false);
        playerId = Profile.RolePieceId;
        ImageUtil.SetSprite(Img_main, UDataManager.GetValueById<UDataItem>(playerId)?.icon ?? "");
        item_reward[CandidateCount].Init(Profile.PlayerIds[Profile.PlayerPieceIds.IndexOf(playerId)], 0, isLibao: false);
        var todayPieceIds = rolePieceId;
        for (var i = 0; i < CandidateCount; i++)
        {
            item_reward[i].Object.SetActive(i < todayPieceIds.Count);
            if (i < todayPieceIds.Count) item_reward[i].Init(todayPieceIds[i], CheckNum(todayPieceIds[i]), isLibao: false);
        }
    }

    /// <summary>Draws indices into the pool, but never that of the month's hero.</summary>
    public List<int> GetRandomId(int itemId)
    {
        var availableIndices = Enumerable.Range(0, Pool.Length).Where(poolIndex =>
        {
            var (pieceId, requiredHeroId) = Pool[poolIndex];
            return pieceId != itemId && (requiredHeroId == 0 || Store.GetItemCount(requiredHeroId) > 0);
        }).ToList();
        return [.. Profile.getRandoms(0, availableIndices.Count, CandidateCount).Select(drawnIndex => availableIndices[drawnIndex])];
    }

    /// <summary>Returns the number of pieces: fewer for rarer heroes.</summary>
    public int CheckNum(int id) => id == RarePieceId ? 6 : UDataManager.GetValueById<UDataItem>(id)?.stars switch
    {
        2 or 3 => 10,
        4 => 8,
        _ => 6,
    };

    public void OnClick(int index)
    {
        for (var i = 0; i < CandidateCount; i++) item_reward[i].obj_select?.SetActive(i == index);
        chooseId = item_reward[index].id;
        NextButton.Highlight(btn_get, isNext: true);
    }

    public void OnClickToGet()
    {
        if (chooseId == 0)
        {
            Tip.Show("请选择碎片");
            return;
        }
        List<RewardAttr> pieces = [new(playerId, MonthHeroPieces), new(chooseId, CheckNum(chooseId))];
        foreach (var reward in pieces) Store.AddItemCount(reward.itemId, reward.num);
        Profile.lastGetRolePieceTime = Profile.GetCurSeverTime();
        Profile.isMissionOrderGet = false;
        isHaveGetReward = true;
        HidePanelSelf();
        if (UPanelManager.Instance!.IsOpen(nameof(SelectRolePanel))) SelectRolePanel.Instance!.CheckRolePieceGift();
        GetNewPanel.Show(pieces, null);
    }

    public override void OnClose() => HidePanelSelf();
}
