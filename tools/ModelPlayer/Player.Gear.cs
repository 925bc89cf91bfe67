using TableMaker.Objects;

namespace ModelPlayer;

/// <summary>Cards, runes and devices: equips whatever adds most to the hero's power.</summary>
public sealed partial class Player
{
    private const int CopiesOfARune = 3;

    private static readonly int[] StartDevices = [700, 750, 800, 850, 900, 950];

    private void Equip()
    {
        TendCards();
        Summon();
        WearDevices();
        if (FeatureUnlocks.AreRunesOpen) WearRunes();
    }

    private void WearDevices()
    {
        // The workshop gives a new player one device per slot.
        if (FeatureUnlocks.AreDevicesOpen && StarterDevices.AreDue)
        {
            StarterDevices.GiveFullSet(profile, StartDevices);
            StarterDevices.Settle(profile);
        }
        foreach (var device in profile.GetUnusedDevices(Hero, PlayerExperience.Level).OrderBy(profile.GetDevicePower))
        {
            var worn = profile.devices.GetValueOrDefault(device.deviceType);
            if (worn == null || profile.GetDevicePower(worn) < profile.GetDevicePower(device)) profile.devices[device.deviceType] = device;
        }
        profile.SaveDevices();
        foreach (var spare in profile.GetUnusedDevices(Hero, PlayerExperience.Level)) WashWith(spare);
        DeviceSalvage.Salvage(profile, profile.GetUnusedDevices(Hero, PlayerExperience.Level));
    }

    /// <summary>
    /// Transfers an attribute of a spare device to the weakest one of the equipped device, if that is likely to help. Pays to undo a bad result.
    /// </summary>
    private void WashWith(Game.Data.Device spare)
    {
        if (profile.devices.GetValueOrDefault(spare.deviceType) is not { } worn || spare.level > worn.level) return;
        var (lines, offers) = (worn.DeviceAdditiveAttrInfoLst, spare.DeviceAdditiveAttrInfoLst);
        if (lines.Count == 0 || offers.Count == 0) return;
        var weakest = lines.IndexOf(lines.MinBy(DeviceWash.Worth)!);
        float[] weights = [.. offers.Select(offer => DeviceWash.Weight(spare, offer))];
        var hope = offers.Select((offer, i) => weights[i] * DeviceWash.Worth(offer)).Sum() / weights.Sum();
        if (hope <= DeviceWash.Worth(lines[weakest])) return;
        var comes = DeviceWash.Draw(weights) ?? 0;
        if (DeviceWash.Worth(offers[comes]) > DeviceWash.Worth(lines[weakest]) || !Store.UseDiamond(DeviceWash.KeepPrice))
        {
            DeviceWash.Exchange(profile, worn, weakest, spare, comes);
        }
        else DeviceWash.UseUp(profile, spare);
    }

    private void WearCards()
    {
        if (!FeatureUnlocks.IsDeckOpen) return;
        profile.SetAllCardUnEquiped(Hero);
        // A card with more stars soon overtakes one with more experience.
        var best = profile.GetUnusedCard().ToList()
            .OrderByDescending(card => card.star)
            .ThenByDescending(card => PowerWith(() => PutIn(card, 0), () => profile.SetCardUnEquiped(Hero, card.cardId, card.index)))
            .DistinctBy(card => card.cardId).ToList();
        // Slots that accept any card are filled last.
        foreach (var (slot, place) in CardSlots.CardPlaces.Index().OrderBy(static place => place.Item.Element == CardSlots.AnyElement))
        {
            if (place.Level > PlayerExperience.Level
                || best.Find(card => place.Element == CardSlots.AnyElement || place.Element == ElementOf(card)) is not { } card) continue;
            best.Remove(card);
            PutIn(card, slot);
        }

        static string ElementOf(Card card) => ((CardAndSlotAttr)UDataManager.GetValueById<UDataItem>(card.cardId)!.cardType).ToString();

        void PutIn(Card card, int slot) => profile.SetCardEquiped(Hero, card.cardId, card.index, slot, false);
    }

    private void WearRunes()
    {
        foreach (var rune in (profile.GetAllEquipRune(0) ?? []).ToList()) TakeOut(rune, rune.runeSlot);
        foreach (var id in profile.GetRunesItemId()) JoinRunes(id);
        var best = profile.GetUnusedRunes()
            .OrderByDescending(rune => PowerWith(() => PutIn(rune, 1), () => TakeOut(rune, 1)))
            .SelectMany(rune => Enumerable.Repeat(rune, Math.Min(rune.num, rune.stars == 5 ? 1 : CopiesOfARune)));
        foreach (var (rune, slot) in best.Zip(CardSlots.RuneLevels.Index().Where(slot => slot.Item <= PlayerExperience.Level))) PutIn(rune, slot.Index + 1);

        void PutIn(Rune rune, int slot) => profile.SetRuneEquiped(0, rune.runeId, rune.index, slot, false);
        void TakeOut(Rune rune, int slot) => profile.SetRuneUnEquiped(0, rune.runeId, rune.index, slot);
    }

    /// <summary>Joins three runes of a level into one of the next.</summary>
    private void JoinRunes(int id)
    {
        for (var level = 1; level < new Rune(id, 1, -1).maxlevel; level++)
        {
            var joined = profile.GetRuneNum(id, level) / 3;
            profile.SubRuneNum(id, level, 3 * joined);
            profile.AddRuneNum(id, level + 1, joined);
        }
    }

    private int PowerWith(Action putOn, Action takeOff)
    {
        putOn();
        var power = profile.GetPower(Hero);
        takeOff();
        return power;
    }
}
