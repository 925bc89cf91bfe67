using System.Xml.Linq;
using Engine;

namespace ModelPlayer;

/// <summary>Spends resources: buys the first affordable upgrade, and saves gold for the hero's next rank.</summary>
public sealed partial class Player
{
    private const int CardSteps = 249, FirstCapsule = 1501;
    private const int FirstRelic = 10, FirstNode = 20, Nodes = 50, NodesOfARelic = 10;
    /// <summary>The level of a node that unlocks the ones behind it.</summary>
    private const int OpensNext = 5;

    private static readonly int[] CapsuleSlotsAt = [5, 15, 30, 60, 100, 150];

    /// <summary>The player level at which each relic opens.</summary>
    private static readonly int[] RelicsFrom = [1, 22, 25, 28, 31];
    private static readonly string[] RelicPages = ["RelicSword", "RelicSaw", "RelicClaw", "RelicTrident", "RelicHalo"];

    private double earnedSinceRank;
    private bool isThrifty = true;

    private UPayItem? RankPrice => Price(profile.GetPlayerQualityId(Hero), Rank + 1);

    /// <summary>The gold to keep for the next rank: more of the price the nearer the rank is. A third of the gold always remains available.</summary>
    private double Savings
    {
        get
        {
            if (!isThrifty) return 0;
            int first = profile.GetMinPointLevel(Hero), last = profile.GetMaxPointLevel(Hero);
            var near = Math.Max(Point - first, 0) / (last + 1.0 - first);
            return Math.Min((RankPrice?.priceInCoin ?? 0) * near * near, earnedSinceRank * 2 / 3);
        }
    }

    /// <summary>Returns the number of upgrades bought.</summary>
    private int Shop()
    {
        Func<bool>[] steps = [CallAlly, RaiseSkill, RaisePoint, RaiseRank, RaiseDeviceSlot, RaiseGene, RaiseCapsule, RaiseRelic, RaiseCard];
        var paid = 0;
        while (Array.Exists(steps, step => step())) paid++;
        return paid;
    }

    private bool CallAlly()
    {
        if (Hero == Ally) return false;
        var price = USDKUtils.UPay.GetPayConfigItem(Ally, 1, UDealPayReason.购买, false)!;
        if (!Store.UseItemCount(AllyPiece, price.priceInFragments![0].Count)) return false;
        price.GiveReward();
        return true;
    }

    private bool RaiseSkill()
    {
        var top = profile.GetMaxSkillLevel(Hero, false);
        var open = Enumerable.Range(0, profile.GetSkillNumPerPlayer(Hero)).Select(i => profile.GetSkillDamageId(Hero, i))
            .Where(skill => UDataManager.GetValueById<UDataItem>(skill)!.unLockLevel <= Rank && Store.GetItemLevel(skill) < top);
        foreach (var skill in open.OrderBy(Store.GetItemLevel))
        {
            var level = Store.GetItemLevel(skill) + 1;
            var needs = Price(skill, level)!.priceInFragments!.ToDictionary(part => part.itemId, part => part.Count);
            if (needs[SkillPoint] > profile.GetSkillPoint(Hero) || needs[(int)ItemIdEnum.角色等级] > PlayerExperience.Level) continue;
            profile.UseSkillPoint(Hero, needs[SkillPoint]);
            Store.UpgradeItemLevel(skill, level);
            return true;
        }
        return false;
    }

    private bool RaisePoint()
    {
        if (Hero != Ally || Point > profile.GetMaxPointLevel(Hero) || Price(TriedPoint, Point) is not { } price) return false;
        if (!Store.UseItemCount(AllyPiece, price.priceInFragments![0].Count)) return false;
        Store.UpgradeItemLevel(profile.GetPlayerPointId(Hero), Point + 1);
        return true;
    }

    private bool RaiseRank()
    {
        if (Point <= profile.GetMaxPointLevel(Hero) || !Pay(RankPrice, 0)) return false;
        earnedSinceRank = 0;
        return true;
    }

    private bool RaiseDeviceSlot()
    {
        Melt(Steel);
        Melt(Adamant);
        return profile.devices.Keys.Select(profile.GetDevicePosId).OrderBy(Store.GetItemLevel).Any(slot =>
        {
            if (Price(slot, Store.GetItemLevel(slot) + 1) is not { } price) return false;
            var (isSure, succeeds) = (Blessing.IsFull, Blessing.Draw(slot));
            if (!Pay(price, Savings, succeeds)) return false;
            if (!succeeds) Blessing.AddPoints(slot);
            else if (isSure) Blessing.Spend();
            return true;
        });
    }

    /// <summary>Melts as much of a metal as the next device slot upgrade requires.</summary>
    private void Melt(int metal)
    {
        foreach (var slot in profile.devices.Keys.Select(profile.GetDevicePosId))
        {
            if (Price(slot, Store.GetItemLevel(slot) + 1)?.priceInFragments?.Find(part => part.itemId == metal) is not { } needs) continue;
            var missing = needs.Count - Store.GetItemCount(metal);
            MetalMaking.Make(metal, missing);
        }
    }

    private bool RaiseGene()
    {
        int gene = profile.GetGeneIdByPlayer(Hero), taken = Store.GetItemLevel(gene);
        var next = GeneSteps.After(taken);
        if (!ConfigData.Instance.geneUpConfigData.ContainsKey(next.id)) return false;
        if (!Pay(next.needLst[UDataManager.GetValueById<UDataItem>(Hero)!.roleType])) return false;
        Store.UpgradeItemLevel(gene, taken + 1);
        return true;
    }

    private bool RaiseCapsule()
    {
        var own = profile.GetEquipedCapsule().GetValueOrDefault(Hero) ?? [];
        if (own.Count < CapsuleSlotsAt.Count(step => step <= Store.GetItemLevel(profile.GetGeneIdByPlayer(Hero))))
        {
            var made = new Capsule(FirstCapsule + own.Count, 0, own.Count);
            if (!Pay(made.synthesisMaterial)) return false;
            Store.AddItemCount(made.id, 1);
            profile.SetCapsuleEquiped(Hero, made.id, made.index, made.pos);
            return true;
        }
        var lowest = own.OrderBy(capsule => capsule.level).FirstOrDefault(capsule => capsule.upgardeMaterial.Count > 0);
        if (lowest == null || !Pay(lowest.upgardeMaterial)) return false;
        Store.UpgradeCapsuleLv(lowest.id, lowest.index, lowest.level + 1);
        return true;
    }

    /// <summary>Upgrades the nodes of all open relics one after the other: each opens when the previous one is complete.</summary>
    private bool RaiseRelic()
    {
        for (var relic = 0; relic < RelicsFrom.Length; relic++)
        {
            if (!FeatureUnlocks.AreRelicsOpen || PlayerExperience.Level < RelicsFrom[relic]) continue;
            var first = FirstNode + NodesOfARelic * relic;
            var node = Enumerable.Range(first, NodesOfARelic).FirstOrDefault(node => Price(node, Store.GetItemLevel(node) + 1) != null);
            if (node == 0 || !Pay(Price(node, Store.GetItemLevel(node) + 1), Savings)) continue;
            foreach (var item in (int[])[FirstRelic + relic, node])
            {
                if (Store.GetItemCount(item) == 0) Store.AddItemCount(item, 1);
            }
            return true;
        }
        return false;
    }

    /// <summary>
    /// Unlocks the next relic nodes, which the relic page does in the game, and lists those that can be upgraded: the lobby's red point uses that
    /// list.
    /// </summary>
    private void OpenNodes()
    {
        for (var relic = 0; relic < RelicPages.Length; relic++)
        {
            if (Store.GetItemCount(FirstRelic + relic) == 0) continue;
            var first = FirstNode + NodesOfARelic * relic;
            foreach (var node in XDocument.Load(Path.Combine(Content.Folder, "Widgets", RelicPages[relic] + ".xml")).Descendants("Use"))
            {
                if (node.Attribute("nextHolyPoints") is not { } ways || Store.GetItemLevel(first + (int)node.Attribute("i")!) < OpensNext) continue;
                foreach (var next in ways.Value.Split(',').Select(name => first + int.Parse(name[1..])))
                {
                    if (Store.GetItemCount(next) == 0) Store.AddItemCount(next, 1);
                }
            }
            profile.dir_holyId_holyPointId_canLvUp[FirstRelic + relic] =
                [.. Enumerable.Range(first, NodesOfARelic).Where(node => Store.GetItemCount(node) > 0 && Price(node, Store.GetItemLevel(node) + 1) != null)];
        }
        profile.SaveCanUpLvHolyPointId();
    }

    private bool RaiseCard()
    {
        var next = Deck.Where(card => !CardGrowth.IsAtGate(card))
            .Select(card => (card, price: Price(CardSteps + card.star, card.level + 1))).Where(step => step.price != null)
            .OrderByDescending(step => Math.Pow(2, step.card.star) / step.price!.priceInFragments![0].Count).FirstOrDefault();
        if (!Pay(next.price, 0)) return false;
        Store.UpgradeCardLevel(next.card.cardId, next.card.index, next.card.level + 1);
        return true;
    }

    private static UPayItem? Price(int item, int level) => USDKUtils.UPay.GetPayConfigItem(item, level, UDealPayReason.升级, true);

    private bool Pay(List<RewardAttr> needs)
        => Pay(new UPayItem { priceInFragments = needs.ConvertAll(need => new UInternalItem(need.itemId, need.num)) }, Savings);

    /// <summary>Pays a price if enough gold remains, and adds the purchased item.</summary>
    private bool Pay(UPayItem? price, double goldToKeep, bool succeeds = true)
    {
        if (price == null) return false;
        List<(int Item, int Count)> needs = [.. (price.priceInFragments ?? []).Select(part => (part.itemId, part.Count))];
        if (price.priceInCoin > 0) needs.Add((Gold, price.priceInCoin));
        if (needs.Exists(need => Store.GetItemCount(need.Item) - need.Count < (need.Item == Gold ? goldToKeep : 0))) return false;
        foreach (var (item, count) in needs)
        {
            if (item == Gold) CountGold(-count);
            Store.UseItemCount(item, count);
        }
        if (succeeds) price.GiveReward();
        return true;
    }

    private void CountGold(int count)
    {
        if (count > 0) (goldIn, earnedSinceRank) = (goldIn + count / 1000.0, earnedSinceRank + count);
        else goldOut -= count / 1000.0;
    }
}
