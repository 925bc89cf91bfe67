namespace Game.Screens;

/// <summary>
/// The ranking in the ranked lobby, with players that the service knows and computer-controlled rivals, and the rewards of a season.
/// </summary>
public sealed partial class RankPanel : Component
{
    private const int MaxEntries = 10;

    public Transform rankParent;
    public PaiHangItem rankItem;
    public PaiHangItem selfItem;
    public SceneObject obj_Paihang;
    public SceneObject obj_Reward;
    public SceneObject btn_paihang;
    public SceneObject btn_reward;

    /// <summary>All entries by id, and the best of them in order.</summary>
    public OrderedDictionary<string, RankScore> rankInfos { get; } = [];
    public OrderedDictionary<string, RankScore> rankNum { get; } = [];
    public List<PaiHangItem> existItems { get; } = [];

    private InfoOfUser self;

    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;
    private static PVPPreparePanel.RankItem[] Robots => PVPPreparePanel.Instance!.robotInfo;

    /// <summary>Refills the list.</summary>
    public void CheckRankPanel()
    {
        var players = RankPlayers();
        existItems.Fill(rankItem, rankParent, rankNum.Keys, (row, id) =>
        {
            if (players.Find(player => player.uid == id) is { } user) row.Init(user);
            else row.InitOf(Array.Find(Robots, robot => Texts.Of(robot.uid) == id));
        });
        selfItem.InitUser(self);
    }

    /// <summary>Ranks all entries, including the player's, and returns those of real players.</summary>
    public List<InfoOfUser> RankPlayers()
    {
        // The service's entry for the player may be older than the last fight.
        self = Pvp.LocalUserInfo();
        List<InfoOfUser> players = [.. (Pvp.jsonRank?.data ?? []).Where(user => user.uid is { Length: > 0 } id && id != self.uid)];
        // The player is listed only after a first ranked battle.
        if (Profile.PVPTotalTimes > 0) players.Add(self);
        rankInfos.Clear();
        rankNum.Clear();
        // Count duplicate entries only once.
        foreach (var user in players) rankInfos.TryAdd(user.uid!, new RankScore(user.score, user.rank));
        foreach (var robot in Robots) rankInfos.TryAdd(Texts.Of(robot.uid), new RankScore(robot.score, robot.rank));
        foreach (var (id, entry) in rankInfos.OrderByDescending(static entry => entry.Value.score).Take(MaxEntries))
        {
            entry.rank = rankNum.Count + 1;
            rankNum.Add(id, entry);
        }
        foreach (var user in players) user.rank = rankNum.GetValueOrDefault(user.uid!)?.rank ?? user.rank;
        foreach (var robot in Robots) robot.rank = rankNum.GetValueOrDefault(Texts.Of(robot.uid))?.rank ?? robot.rank;
        if (!rankNum.ContainsKey(self.uid!))
        {
            // The rank from the service doesn't count the computer-controlled rivals.
            var serviceRank = Math.Max(Pvp.jsonRank?.myRank ?? 0, 1);
            self.rank = serviceRank + Robots.Count(robot => rankNum.ContainsKey(Texts.Of(robot.uid)));
        }
        Pvp.DivisionPlace = players.Contains(self) ? self.rank : 0;
        return players;
    }

    public void Show(bool isShow)
    {
        Object.Show();
        ShowTab(isReward: false);
        ShowRewards();
        if (isShow) OnClickToShowReward();
    }

    public void OnClickToShowReward() => ShowTab(isReward: true);

    public void OnClickToPaiHang()
    {
        if (Profile.PVPTotalTimes != 0) ShowTab(isReward: false);
    }

    public void OnClickToClose() => Object.Hide();

    private void ShowTab(bool isReward)
    {
        obj_Reward.SetActive(isReward);
        btn_reward.SetActive(isReward);
        obj_Paihang.SetActive(!isReward);
        btn_paihang.SetActive(!isReward);
    }

    /// <summary>A score and the rank that it brings.</summary>
    public sealed class RankScore(int score, int rank)
    {
        public int score = score;
        public int rank = rank;
    }
}
