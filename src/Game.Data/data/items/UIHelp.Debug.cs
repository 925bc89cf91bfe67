namespace Game.Data;

/// <summary>Actions that developers can start from a button.</summary>
public sealed partial class UIHelp
{
    /// <summary>A mail list as the server would send it.</summary>
    public string reward = "";
    /// <summary>"hero:card_index_position,...;".</summary>
    public string cards = "";

    public readonly Dictionary<int, List<Card>> dir_test = [];

    public void TestUnloadMemory() => Content.FreeUnused();
    public void TestPVPReward() => DataManager.Instance.GetMailInfo(reward);
    public void TestCard() => InserizeCard();
    public void TestSegementReward() => DataManager.Instance.GetSegmentReward();
    public void TestClearAllPanel() => UPanelManager.Instance?.DoRealDestroyAllPanel();

    public void AddCustomEmail() => DataManager.Instance.AddCustomEmail("测试邮件", "人工邮件",
    [
        new RewardAttr((int)ItemIdEnum.钻石, 19) { rewadrType = 1 },
        new RewardAttr((int)ItemIdEnum.金币, Dice.Int(20, 1000)) { rewadrType = 1 },
    ]);

    /// <summary>Adds all <see cref="cards"/> to the deck of one hero until it is full.</summary>
    public void InserizeCard()
    {
        const int heroId = (int)ItemIdEnum.斐恩琉瑟;
        foreach (var record in cards.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            foreach (var entry in record.Split(':')[1].Split(',', StringSplitOptions.RemoveEmptyEntries))
            {
                var parts = entry.Split('_');
                dir_test.TryAdd(heroId, []);
                var deck = dir_test[heroId];
                if (deck.Count < PlayerGear.CardSlots) deck.Add(new Card(Texts.ToInt(parts[0]), Texts.ToInt(parts[1]), Texts.ToInt(parts[2])));
            }
        }
    }
}
