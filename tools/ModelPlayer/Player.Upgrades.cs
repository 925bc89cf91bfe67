using Engine;
using Game;

namespace ModelPlayer;

/// <summary>What the player makes of it. He buys the first step that he can pay, and saves up for his hero's next rank.</summary>
public sealed partial class Player
{
    private const int CommonPoint = 1110, SkillPoint = 80, CardSteps = 249, FirstRelic = 10, FirstNode = 20, Nodes = 50, FirstCapsule = 1501;

    private static readonly int[] CardSlotLevels = [1, 5, 9, 14, 20, 27, 35, 44];
    private static readonly int[] CapsuleSlotSteps = [5, 15, 30, 60, 100, 150];

    /// <summary>The gold kept for the next rank, the more the nearer it is.</summary>
    private int Savings
    {
        get
        {
            if (RankPrice is not { } price) return 0;
            int first = profile.GetMinPointLevel(Hero), last = profile.GetMaxPointLevel(Hero);
            return (int)((long)price.priceInCoin * Math.Max(Point - first, 0) / (last + 1 - first));
        }
    }

    private UPayItem? RankPrice => Price(profile.GetPlayerQualityId(Hero), Rank + 1);

    private void Shop()
    {
        while (CallAlly() || RaiseSkill() || RaisePoint() || RaiseRank() || RaiseDeviceSlot() || RaiseGene() || RaiseCapsule() || RaiseRelic() || RaiseCard())
        {
        }
    }

    private bool CallAlly()
    {
        if (Hero == Ally) return false;
        var price = USDKUtils.UPay.GetPayConfigItem(Ally, 1, UDealPayReason.购买, false)!;
        if (!Store.UseItemCount(Pieces, price.priceInFragments![0].Count)) return false;
        price.GiveReward();
        return true;
    }

    private bool RaiseSkill()
    {
        var open = Enumerable.Range(0, profile.GetSkillNumPerPlayer(Hero)).Select(i => profile.GetSkillDamageId(Hero, i))
            .Where(id => UDataManager.GetValueById<UDataItem>(id)!.unLockLevel <= Rank && Store.GetItemLevel(id) < profile.GetMaxSkillLevel(Hero, false));
        foreach (int skill in open.OrderBy(Store.GetItemLevel))
        {
            int Needs(int item) => Price(skill, Store.GetItemLevel(skill) + 1)!.priceInFragments!.Find(part => part.itemId == item)!.Count;
            if (Needs(SkillPoint) > profile.GetSkillPoint(Hero) || Needs((int)ItemIdEnum.角色等级) > PlayerLevel) continue;
            profile.UseSkillPoint(Hero, Needs(SkillPoint));
            Store.UpgradeItemLevel(skill, Store.GetItemLevel(skill) + 1);
            return true;
        }
        return false;
    }

    private bool RaisePoint()
    {
        if (Hero != Ally || Point > profile.GetMaxPointLevel(Hero) || Price(CommonPoint, Point) is not { } price) return false;
        if (!Store.UseItemCount(Pieces, price.priceInFragments![0].Count)) return false;
        Store.UpgradeItemLevel(profile.GetPlayerPointId(Hero), Point + 1);
        return true;
    }

    private bool RaiseRank() => Point > profile.GetMaxPointLevel(Hero) && Pay(RankPrice, 0);

    private bool RaiseDeviceSlot()
        => profile.devices.Keys.OrderBy(slot => Store.GetItemLevel(profile.GetDevicePosId(slot))).Any(slot =>
        {
            int id = profile.GetDevicePosId(slot), level = Store.GetItemLevel(id);
            if (Price(id, level + 1) is not { } price || !CanPay(price, Savings)) return false;
            bool succeeds = Dice.Unit() < ConfigData.Instance.deviceSlotData[id][level].successRate;
            return Pay(price, Savings, succeeds);
        });

    private bool RaiseGene()
    {
        int gene = profile.GetGeneIdByPlayer(Hero), taken = Store.GetItemLevel(gene);
        if (taken >= 300) return false;
        var needs = new Gene(taken / 30 + 1, taken % 30 + 1).needLst[UDataManager.GetValueById<UDataItem>(Hero)!.roleType];
        if (!Pay(needs)) return false;
        Store.UpgradeItemLevel(gene, taken + 1);
        return true;
    }

    private bool RaiseCapsule()
    {
        var own = profile.GetEquipedCapsule().GetValueOrDefault(Hero) ?? [];
        if (own.Count < CapsuleSlotSteps.Count(step => step <= Store.GetItemLevel(profile.GetGeneIdByPlayer(Hero))))
        {
            var capsule = new Capsule(FirstCapsule + own.Count, 0, own.Count);
            if (!Pay(capsule.synthesisMaterial)) return false;
            Store.AddItemCount(capsule.id, 1);
            profile.SetCapsuleEquiped(Hero, capsule.id, 0, capsule.pos);
            return true;
        }
        foreach (var capsule in own.OrderBy(capsule => capsule.level))
        {
            if (capsule.upgardeMaterial.Count == 0 || !Pay(capsule.upgardeMaterial)) continue;
            Store.UpgradeCapsuleLv(capsule.id, capsule.index, capsule.level + 1);
            return true;
        }
        return false;
    }

    /// <summary>Node after node: the next one opens when the one before is full.</summary>
    private bool RaiseRelic()
    {
        for (int node = FirstNode; node < FirstNode + Nodes; node++)
        {
            if (Price(node, Store.GetItemLevel(node) + 1) is not { } price) continue;
            int relic = FirstRelic + (node - FirstNode) / 10;
            if (!Pay(price, Savings)) return false;
            foreach (int item in (int[])[relic, node])
                if (Store.GetItemCount(item) == 0) Store.AddItemCount(item, 1);
            return true;
        }
        return false;
    }

    private bool RaiseCard()
    {
        var next = (profile.GetEquipedCard().GetValueOrDefault(Hero) ?? [])
            .Select(card => (card, price: Price(CardSteps + card.star, card.level + 1))).Where(step => step.price != null)
            .OrderByDescending(step => Math.Pow(2, step.card.star) / step.price!.priceInFragments![0].Count).FirstOrDefault();
        if (next.price == null || !Pay(next.price, 0)) return false;
        Store.UpgradeCardLevel(next.card.cardId, next.card.index, next.card.level + 1);
        return true;
    }

    private static bool CanPay(UPayItem price, int keep)
        => Store.CoinCount - price.priceInCoin >= (price.priceInCoin > 0 ? keep : 0)
            && (price.priceInFragments ?? []).TrueForAll(part => Store.GetItemCount(part.itemId) - part.Count >= (part.itemId == Gold ? keep : 0));

    private bool Pay(UPayItem? price, int keep, bool succeeds = true)
    {
        if (price == null || !CanPay(price, keep)) return false;
        if (price.priceInCoin > 0) Spend(Gold, price.priceInCoin);
        foreach (var part in price.priceInFragments ?? []) Spend(part.itemId, part.Count);
        if (succeeds) price.GiveReward();
        return true;
    }

    private bool Pay(List<RewardAttr> needs) => Pay(
        new UPayItem { priceInFragments = needs.ConvertAll(need => new UInternalItem(need.itemId, need.num)) }, Savings);

    private void Spend(int item, int count)
    {
        if (item == Gold) goldOut += count;
        Store.UseItemCount(item, count);
    }
}
