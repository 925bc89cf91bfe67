using Engine;
using Game;

namespace ModelPlayer;

/// <summary>Cards, runes and devices: the best that he has lies in his slots.</summary>
public sealed partial class Player
{
    private const int DrawPrice = 150, CopiesOfARune = 3, RunesFrom = 20, RuneSlots = 18;

    private void Equip()
    {
        while (Store.UseDiamond(DrawPrice)) Get(DrawCard(Dice.Unit() < 0.5f ? 2 : 3), 1);
        WearDevices();
        WearCards();
        WearRunes();
    }

    private void WearDevices()
    {
        foreach (var device in profile.GetUnusedDevices(Hero, PlayerLevel).OrderByDescending(profile.GetDevicePower))
        {
            if (profile.devices.TryGetValue(device.deviceType, out var worn) && profile.GetDevicePower(worn) >= profile.GetDevicePower(device)) continue;
            profile.devices[device.deviceType] = device;
        }
        profile.SaveDevices();
        foreach (var device in profile.GetUnusedDevices(Hero, PlayerLevel))
        {
            int[] iron = [.. ConfigData.Instance.deviceConfigData[device.deviceId].decompose.Split('_').Select(int.Parse)];
            if (Store.UseDevice(device.deviceId, device.index)) Store.AddItemCount(iron[0], Dice.Int(iron[1], iron[2] + 1));
        }
    }

    private void WearCards()
    {
        profile.SetAllCardUnEquiped(Hero);
        int before = profile.GetPower(Hero);
        var best = profile.GetUnusedCard().ToList().Select(card => (card, gain: Gain(
                () => profile.SetCardEquiped(Hero, card.cardId, card.index, 0, false), () => profile.SetCardUnEquiped(Hero, card.cardId, card.index))))
            .OrderByDescending(card => card.gain).DistinctBy(card => card.card.cardId).Take(CardSlotLevels.Count(level => level <= PlayerLevel)).ToList();
        for (int slot = 0; slot < best.Count; slot++) profile.SetCardEquiped(Hero, best[slot].card.cardId, best[slot].card.index, slot, false);

        int Gain(Action on, Action off)
        {
            on();
            int gain = profile.GetPower(Hero) - before;
            off();
            return gain;
        }
    }

    private void WearRunes()
    {
        int slots = Math.Min((PlayerLevel - RunesFrom) / 2 + 1, RuneSlots);
        if (PlayerLevel < RunesFrom) return;
        foreach (var rune in (profile.GetAllEquipRune(0) ?? []).ToList()) profile.SetRuneUnEquiped(0, rune.runeId, rune.level, rune.runeSlot);
        // Three of a kind become one of the next level.
        foreach (int id in profile.GetRunesItemId())
        {
            for (int level = 1; level < new Rune(id, 1, -1).maxlevel; level++)
            {
                int joined = profile.GetRuneNum(id, level) / 3;
                profile.SubRuneNum(id, level, 3 * joined);
                profile.AddRuneNum(id, level + 1, joined);
            }
        }
        int before = profile.GetPower(Hero);
        var best = new List<(Rune Rune, int Gain)>();
        foreach (var rune in profile.GetUnusedRunes())
        {
            profile.SetRuneEquiped(0, rune.runeId, rune.level, 1, false);
            int gain = profile.GetPower(Hero) - before;
            profile.SetRuneUnEquiped(0, rune.runeId, rune.level, 1);
            best.AddRange(Enumerable.Repeat((rune, gain), Math.Min(rune.num, rune.stars == 5 ? 1 : CopiesOfARune)));
        }
        int slot = 1;
        foreach (var (rune, _) in best.OrderByDescending(rune => rune.Gain).Take(slots)) profile.SetRuneEquiped(0, rune.runeId, rune.level, slot++, false);
    }
}
