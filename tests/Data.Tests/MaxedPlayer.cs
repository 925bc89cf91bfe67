namespace Game.Tests;

/// <summary>Gives a player everything: every hero at the highest level, with full slots.</summary>
public static class MaxedPlayer
{
    private const int RuneSlots = 18;

    public static void Fill(DataManager profile)
    {
        var store = UDataSupport.Instance;
        Raise((int)ItemIdEnum.角色等级, 60);
        foreach (var (relic, node) in Enumerable.Range(0, 5).SelectMany(relic => Enumerable.Range(0, 10).Select(node => (relic, node))))
        {
            if (node == 0) store.AddItemCount(10 + relic, 1);
            store.AddItemCount(20 + 10 * relic + node, 1);
            Raise(20 + 10 * relic + node, 5);
        }
        for (var slot = 0; slot < 6; slot++)
        {
            var device = 749 + 50 * slot;
            store.AddItemCount(device, 1);
            profile.devices[slot] = new Device(device, DataManagerExternal.devicesIndexDic[device][^1]);
            Raise(profile.GetDevicePosId(slot), 20);
        }
        profile.SaveDevices();
        for (var i = 0; i < RuneSlots; i++)
        {
            var (rune, level) = (368 + i, i < 7 ? 10 : 5);
            profile.AddRuneNum(rune, level, 1);
            profile.SetRuneEquiped(0, rune, level, i + 1, false);
        }
        foreach (var hero in RosterHero.All) Fill(profile, hero);
    }

    private static void Fill(DataManager profile, RosterHero hero)
    {
        var store = UDataSupport.Instance;
        if (store.GetItemCount(hero.Id) == 0) store.AddItemCount(hero.Id, 1);
        Raise(hero.Quality, 6);
        Raise(hero.Point, 91);
        Raise(hero.Gene, 300);
        for (var i = 0; i < 6; i++) Raise(profile.GetSkillDamageId(hero.Id, i), 30);
        profile.SetSkinIndex(hero.Id, 1);
        for (var slot = 0; slot < 8; slot++)
        {
            var card = 162 + slot;
            store.AddItemCount(card, 1);
            var index = DataManagerExternal.cardIndexDic[card][^1];
            store.UpgradeCardLevel(card, index, 60);
            profile.SetCardAttrPercent(card, index, AttrEnum.体, 1.3f);
            profile.SetCardEquiped(hero.Id, card, index, slot, false);
        }
        for (var slot = 0; slot < 6; slot++)
        {
            var capsule = 1511 + slot;
            store.AddItemCount(capsule, 1);
            var index = DataManagerExternal.capsuleIndexDic[capsule][^1];
            store.UpgradeCapsuleLv(capsule, index, 10);
            profile.SetCapsuleEquiped(hero.Id, capsule, index, slot);
        }
    }

    private static void Raise(int itemId, int level) => UDataSupport.Instance.UpgradeItemLevel(itemId, level);
}
