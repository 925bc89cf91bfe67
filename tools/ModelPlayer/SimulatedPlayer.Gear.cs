using TableMaker.Objects;

namespace ModelPlayer;

/// <summary>Cards, runes and devices: equips whatever adds most to the hero's power.</summary>
public sealed partial class SimulatedPlayer
{
    private const int MaxCopiesPerRune = 3;

    private static readonly int[] StarterDeviceIds = [700, 750, 800, 850, 900, 950];

    private void Equip()
    {
        ImproveCards();
        Summon();
        EquipDevices();
        if (FeatureUnlocks.AreRunesOpen) EquipRunes();
    }

    private void EquipDevices()
    {
        // The workshop gives a new player one device per slot.
        if (FeatureUnlocks.AreDevicesOpen && StarterDevices.AreDue)
        {
            StarterDevices.GiveFullSet(profile, StarterDeviceIds);
            StarterDevices.Complete(profile);
        }
        foreach (var device in profile.GetUnusedDevices(HeroId, PlayerExperience.Level).OrderBy(profile.GetDevicePower))
        {
            var equipped = profile.devices.GetValueOrDefault(device.deviceType);
            if (equipped == null || profile.GetDevicePower(equipped) < profile.GetDevicePower(device)) profile.devices[device.deviceType] = device;
        }
        profile.SaveDevices();
        foreach (var spareDevice in profile.GetUnusedDevices(HeroId, PlayerExperience.Level)) TransferAttribute(spareDevice);
        DeviceSalvage.Salvage(profile, profile.GetUnusedDevices(HeroId, PlayerExperience.Level));
    }

    /// <summary>
    /// Transfers an attribute of a spare device to the weakest one of the equipped device, if that is likely to help. Pays to undo a bad result.
    /// </summary>
    private void TransferAttribute(Game.Data.Device spareDevice)
    {
        if (profile.devices.GetValueOrDefault(spareDevice.deviceType) is not { } equipped || spareDevice.level > equipped.level) return;
        var attributes = equipped.DeviceAdditiveAttrInfoLst;
        var spareAttributes = spareDevice.DeviceAdditiveAttrInfoLst;
        if (attributes.Count == 0 || spareAttributes.Count == 0) return;
        var weakest = attributes.IndexOf(attributes.MinBy(DeviceWash.PowerOf)!);
        float[] weights = [.. spareAttributes.Select(attribute => DeviceWash.Weight(spareDevice, attribute))];
        var expectedWorth = spareAttributes.Select((attribute, i) => weights[i] * DeviceWash.PowerOf(attribute)).Sum() / weights.Sum();
        if (expectedWorth <= DeviceWash.PowerOf(attributes[weakest])) return;
        var drawnIndex = DeviceWash.Draw(weights) ?? 0;
        var isBetter = DeviceWash.PowerOf(spareAttributes[drawnIndex]) > DeviceWash.PowerOf(attributes[weakest]);
        if (isBetter || !Store.UseDiamond(DeviceWash.KeepPrice))
        {
            DeviceWash.ReplaceExtra(profile, equipped, weakest, spareDevice, drawnIndex);
        }
        else
        {
            DeviceWash.UseMaterial(profile, spareDevice);
        }
    }

    private void EquipCards()
    {
        if (!FeatureUnlocks.IsDeckOpen) return;
        profile.SetAllCardUnEquiped(HeroId);
        // A card with more stars soon overtakes one with more experience.
        var bestCards = profile.GetUnusedCard().ToList()
            .OrderByDescending(card => card.star)
            .ThenByDescending(card => PowerWith(() => EquipCard(card, 0), () => profile.SetCardUnEquiped(HeroId, card.cardId, card.index)))
            .DistinctBy(card => card.cardId).ToList();
        // Slots that accept any card are filled last.
        foreach (var (slot, slotRule) in CardSlots.DeckSlots.Index().OrderBy(static slotRule => slotRule.Item.Element == CardSlots.AnyElement))
        {
            if (slotRule.Level > PlayerExperience.Level) continue;
            var card = bestCards.Find(card => slotRule.Element == CardSlots.AnyElement || slotRule.Element == ElementOf(card));
            if (card == null) continue;
            bestCards.Remove(card);
            EquipCard(card, slot);
        }

        static string ElementOf(Card card) => ((CardAndSlotAttr)UDataManager.GetValueById<UDataItem>(card.cardId)!.cardType).ToString();

        void EquipCard(Card card, int slot) => profile.SetCardEquiped(HeroId, card.cardId, card.index, slot, false);
    }

    private void EquipRunes()
    {
        foreach (var rune in (profile.GetAllEquipRune(0) ?? []).ToList()) UnequipRune(rune, rune.runeSlot);
        foreach (var runeId in profile.GetRunesItemId()) CombineRunes(runeId);
        var bestRunes = profile.GetUnusedRunes()
            .OrderByDescending(rune => PowerWith(() => EquipRune(rune, 1), () => UnequipRune(rune, 1)))
            .SelectMany(rune => Enumerable.Repeat(rune, Math.Min(rune.num, rune.stars == 5 ? 1 : MaxCopiesPerRune)));
        var openSlots = CardSlots.RuneSlotLevels.Index().Where(slot => slot.Item <= PlayerExperience.Level);
        foreach (var (rune, slot) in bestRunes.Zip(openSlots)) EquipRune(rune, slot.Index + 1);

        void EquipRune(Rune rune, int slot) => profile.SetRuneEquiped(0, rune.runeId, rune.index, slot, false);
        void UnequipRune(Rune rune, int slot) => profile.SetRuneUnEquiped(0, rune.runeId, rune.index, slot);
    }

    /// <summary>Joins three runes of a level into one of the next.</summary>
    private void CombineRunes(int runeId)
    {
        for (var level = 1; level < new Rune(runeId, 1, -1).maxlevel; level++)
        {
            var combinedCount = profile.GetRuneNum(runeId, level) / 3;
            profile.SubRuneNum(runeId, level, 3 * combinedCount);
            profile.AddRuneNum(runeId, level + 1, combinedCount);
        }
    }

    private int PowerWith(Action equip, Action unequip)
    {
        equip();
        var power = profile.GetPower(HeroId);
        unequip();
        return power;
    }
}
