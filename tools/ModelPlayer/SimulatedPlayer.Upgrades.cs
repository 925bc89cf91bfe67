using System.Xml.Linq;
using Engine;

namespace ModelPlayer;

/// <summary>Spends resources: buys the first affordable upgrade, and saves gold for the hero's next rank.</summary>
public sealed partial class SimulatedPlayer
{
    private const int CardPriceOffset = 249, FirstCapsule = 1501;
    private const int FirstRelic = 10, FirstNode = 20, NodeCount = 50, NodesPerRelic = 10;
    /// <summary>The level of a node that unlocks the ones behind it.</summary>
    private const int UnlockingNodeLevel = 5;

    private static readonly int[] CapsuleSlotGeneLevels = [5, 15, 30, 60, 100, 150];

    /// <summary>The player level at which each relic opens.</summary>
    private static readonly int[] RelicPlayerLevels = [1, 22, 25, 28, 31];
    private static readonly string[] RelicPages = ["RelicSword", "RelicSaw", "RelicClaw", "RelicTrident", "RelicHalo"];

    private double goldSinceRankUp;
    private bool isThrifty = true;

    private UPayItem? RankPrice => Price(profile.GetPlayerQualityId(HeroId), Rank + 1);

    /// <summary>The gold to keep for the next rank: more of the price the nearer the rank is. A third of the gold always remains available.</summary>
    private double Savings
    {
        get
        {
            if (!isThrifty) return 0;
            int firstPoint = profile.GetMinPointLevel(HeroId), lastPoint = profile.GetMaxPointLevel(HeroId);
            var rankProgress = Math.Max(Point - firstPoint, 0) / (lastPoint + 1.0 - firstPoint);
            return Math.Min((RankPrice?.priceInCoin ?? 0) * rankProgress * rankProgress, goldSinceRankUp * 2 / 3);
        }
    }

    /// <summary>Returns the number of upgrades bought.</summary>
    private int BuyUpgrades()
    {
        Func<bool>[] upgrades = [RecruitAlly, RaiseSkill, RaisePoint, RaiseRank, RaiseDeviceSlot, RaiseGene, RaiseCapsule, RaiseRelic, RaiseCard];
        var upgradeCount = 0;
        // Each purchase starts again at the first kind of upgrade.
        while (Array.Exists(upgrades, upgrade => upgrade())) upgradeCount++;
        return upgradeCount;
    }

    private bool RecruitAlly()
    {
        if (HeroId == AllyId) return false;
        var price = USDKUtils.UPay.GetPayConfigItem(AllyId, 1, UDealPayReason.购买, false)!;
        if (!Store.UseItemCount(AllyPiece, price.priceInFragments![0].Count)) return false;
        price.GiveReward();
        return true;
    }

    private bool RaiseSkill()
    {
        var maxLevel = profile.GetMaxSkillLevel(HeroId, false);
        var openSkills = Enumerable.Range(0, profile.GetSkillNumPerPlayer(HeroId)).Select(i => profile.GetSkillDamageId(HeroId, i))
            .Where(skill => UDataManager.GetValueById<UDataItem>(skill)!.unLockLevel <= Rank && Store.GetItemLevel(skill) < maxLevel);
        foreach (var skill in openSkills.OrderBy(Store.GetItemLevel))
        {
            var level = Store.GetItemLevel(skill) + 1;
            var costs = Price(skill, level)!.priceInFragments!.ToDictionary(cost => cost.itemId, cost => cost.Count);
            if (costs[SkillPoint] > profile.GetSkillPoint(HeroId) || costs[(int)ItemIdEnum.角色等级] > PlayerExperience.Level) continue;
            profile.UseSkillPoint(HeroId, costs[SkillPoint]);
            Store.UpgradeItemLevel(skill, level);
            return true;
        }
        return false;
    }

    private bool RaisePoint()
    {
        if (HeroId != AllyId || Point > profile.GetMaxPointLevel(HeroId) || Price(TriedPoint, Point) is not { } price) return false;
        if (!Store.UseItemCount(AllyPiece, price.priceInFragments![0].Count)) return false;
        Store.UpgradeItemLevel(profile.GetPlayerPointId(HeroId), Point + 1);
        return true;
    }

    private bool RaiseRank()
    {
        if (Point <= profile.GetMaxPointLevel(HeroId) || !Pay(RankPrice, 0)) return false;
        goldSinceRankUp = 0;
        return true;
    }

    private bool RaiseDeviceSlot()
    {
        MakeMetal(Steel);
        MakeMetal(Adamant);
        foreach (var slot in profile.devices.Keys.Select(profile.GetDevicePosId).OrderBy(Store.GetItemLevel))
        {
            if (Price(slot, Store.GetItemLevel(slot) + 1) is not { } price) continue;
            var isGuaranteed = Blessing.IsFull;
            var succeeds = Blessing.Draw(slot);
            if (!Pay(price, Savings, succeeds)) continue;
            if (!succeeds) Blessing.AddPoints(slot);
            else if (isGuaranteed) Blessing.Spend();
            return true;
        }
        return false;
    }

    /// <summary>Melts as much of a metal as the next device slot upgrade requires.</summary>
    private void MakeMetal(int metalId)
    {
        foreach (var slot in profile.devices.Keys.Select(profile.GetDevicePosId))
        {
            if (Price(slot, Store.GetItemLevel(slot) + 1)?.priceInFragments?.Find(cost => cost.itemId == metalId) is not { } metalCost) continue;
            var missingCount = metalCost.Count - Store.GetItemCount(metalId);
            MetalMaking.Make(metalId, missingCount);
        }
    }

    private bool RaiseGene()
    {
        int gene = profile.GetGeneIdByPlayer(HeroId), geneLevel = Store.GetItemLevel(gene);
        var nextStep = GeneSteps.NextStep(geneLevel);
        if (!ConfigData.Instance.geneUpConfigData.ContainsKey(nextStep.id)) return false;
        if (!Pay(nextStep.needLst[UDataManager.GetValueById<UDataItem>(HeroId)!.roleType])) return false;
        Store.UpgradeItemLevel(gene, geneLevel + 1);
        return true;
    }

    private bool RaiseCapsule()
    {
        var capsules = profile.GetEquipedCapsule().GetValueOrDefault(HeroId) ?? [];
        var geneLevel = Store.GetItemLevel(profile.GetGeneIdByPlayer(HeroId));
        var openSlotCount = CapsuleSlotGeneLevels.Count(requiredLevel => requiredLevel <= geneLevel);
        if (capsules.Count < openSlotCount)
        {
            var newCapsule = new Capsule(FirstCapsule + capsules.Count, 0, capsules.Count);
            if (!Pay(newCapsule.synthesisMaterial)) return false;
            Store.AddItemCount(newCapsule.id, 1);
            profile.SetCapsuleEquiped(HeroId, newCapsule.id, newCapsule.index, newCapsule.pos);
            return true;
        }
        var lowestCapsule = capsules.OrderBy(capsule => capsule.level).FirstOrDefault(capsule => capsule.upgardeMaterial.Count > 0);
        if (lowestCapsule == null || !Pay(lowestCapsule.upgardeMaterial)) return false;
        Store.UpgradeCapsuleLv(lowestCapsule.id, lowestCapsule.index, lowestCapsule.level + 1);
        return true;
    }

    /// <summary>Upgrades the nodes of all open relics one after the other: each opens when the previous one is complete.</summary>
    private bool RaiseRelic()
    {
        for (var relic = 0; relic < RelicPlayerLevels.Length; relic++)
        {
            if (!FeatureUnlocks.AreRelicsOpen || PlayerExperience.Level < RelicPlayerLevels[relic]) continue;
            var firstNode = FirstNode + NodesPerRelic * relic;
            var node = Enumerable.Range(firstNode, NodesPerRelic).FirstOrDefault(node => Price(node, Store.GetItemLevel(node) + 1) != null);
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
    private void UnlockNodes()
    {
        for (var relic = 0; relic < RelicPages.Length; relic++)
        {
            if (Store.GetItemCount(FirstRelic + relic) == 0) continue;
            var firstNode = FirstNode + NodesPerRelic * relic;
            var page = XDocument.Load(Path.Combine(Content.Folder, "Widgets", RelicPages[relic] + ".xml"));
            foreach (var button in page.Descendants("Use"))
            {
                if (button.Attribute("nextHolyPoints") is not { } nextNodes) continue;
                var node = firstNode + (int)button.Attribute("i")!;
                if (Store.GetItemLevel(node) < UnlockingNodeLevel) continue;
                foreach (var nextNode in nextNodes.Value.Split(',').Select(name => firstNode + int.Parse(name[1..])))
                {
                    if (Store.GetItemCount(nextNode) == 0) Store.AddItemCount(nextNode, 1);
                }
            }
            var upgradableNodes = Enumerable.Range(firstNode, NodesPerRelic)
                .Where(node => Store.GetItemCount(node) > 0 && Price(node, Store.GetItemLevel(node) + 1) != null);
            profile.dir_holyId_holyPointId_canLvUp[FirstRelic + relic] = [.. upgradableNodes];
        }
        profile.SaveCanUpLvHolyPointId();
    }

    /// <summary>Upgrades the card whose next level gives most for its price.</summary>
    private bool RaiseCard()
    {
        var nextStep = Deck.Where(card => !CardGrowth.NeedsBreakThrough(card))
            .Select(card => (Card: card, Price: Price(CardPriceOffset + card.star, card.level + 1))).Where(step => step.Price != null)
            .OrderByDescending(step => Math.Pow(2, step.Card.star) / step.Price!.priceInFragments![0].Count).FirstOrDefault();
        if (!Pay(nextStep.Price, 0)) return false;
        var nextCard = nextStep.Card;
        Store.UpgradeCardLevel(nextCard.cardId, nextCard.index, nextCard.level + 1);
        return true;
    }

    private static UPayItem? Price(int item, int level) => USDKUtils.UPay.GetPayConfigItem(item, level, UDealPayReason.升级, true);

    private bool Pay(List<RewardAttr> materials)
        => Pay(new UPayItem { priceInFragments = materials.ConvertAll(material => new UInternalItem(material.itemId, material.num)) }, Savings);

    /// <summary>Pays a price if enough gold remains, and adds the purchased item.</summary>
    private bool Pay(UPayItem? price, double goldToKeep, bool succeeds = true)
    {
        if (price == null) return false;
        List<(int Item, int Count)> costs = [.. (price.priceInFragments ?? []).Select(cost => (cost.itemId, cost.Count))];
        if (price.priceInCoin > 0) costs.Add((Gold, price.priceInCoin));
        if (costs.Exists(cost => Store.GetItemCount(cost.Item) - cost.Count < (cost.Item == Gold ? goldToKeep : 0))) return false;
        foreach (var (item, count) in costs)
        {
            if (item == Gold) RecordGold(-count);
            Store.UseItemCount(item, count);
        }
        if (succeeds) price.GiveReward();
        return true;
    }

    private void RecordGold(int count)
    {
        if (count > 0)
        {
            goldEarned += count / 1000.0;
            goldSinceRankUp += count;
        }
        else
        {
            goldSpent -= count / 1000.0;
        }
    }
}
