using Engine;
using Game;

namespace ModelPlayer;

/// <summary>Cards, runes and devices: what adds most to the hero's power lies in his slots.</summary>
public sealed partial class Player
{
    private const int RuneSlots = 18, RunesFrom = 20, CopiesOfARune = 3, DevicesFrom = 8;

    private static readonly int[] FirstDevices = [700, 750, 800, 850, 900, 950];

    private static readonly int[] CardSlotsAt = [1, 5, 9, 14, 20, 27, 35, 44];

    private void Equip()
    {
        Summon();
        WearDevices();
        WearCards();
        if (PlayerLevel >= RunesFrom) WearRunes();
    }

    private void WearDevices()
    {
        // The workshop gives a beginner one for each place.
        if (lines[0].Passed >= DevicesFrom && profile.devices.Count == 0)
        {
            foreach (var device in FirstDevices) Get(device, 1);
        }
        foreach (var device in profile.GetUnusedDevices(Hero, PlayerLevel).OrderBy(profile.GetDevicePower))
        {
            var worn = profile.devices.GetValueOrDefault(device.deviceType);
            if (worn == null || profile.GetDevicePower(worn) < profile.GetDevicePower(device)) profile.devices[device.deviceType] = device;
        }
        profile.SaveDevices();
        foreach (var device in profile.GetUnusedDevices(Hero, PlayerLevel))
        {
            int[] iron = [.. ConfigData.Instance.deviceConfigData[device.deviceId].decompose.Split('_').Select(int.Parse)];
            if (Store.UseDevice(device.deviceId, device.index)) Get(iron[0], Dice.Int(iron[1], iron[2] + 1));
        }
    }

    private void WearCards()
    {
        profile.SetAllCardUnEquiped(Hero);
        var best = profile.GetUnusedCard().ToList()
            .OrderByDescending(card => PowerWith(() => PutIn(card, 0), () => profile.SetCardUnEquiped(Hero, card.cardId, card.index)))
            .DistinctBy(card => card.cardId).Take(CardSlotsAt.Count(level => level <= PlayerLevel)).ToList();
        for (var slot = 0; slot < best.Count; slot++) PutIn(best[slot], slot);

        void PutIn(Card card, int slot) => profile.SetCardEquiped(Hero, card.cardId, card.index, slot, false);
    }

    private void WearRunes()
    {
        foreach (var rune in (profile.GetAllEquipRune(0) ?? []).ToList()) TakeOut(rune, rune.runeSlot);
        foreach (var id in profile.GetRunesItemId()) JoinRunes(id);
        var best = profile.GetUnusedRunes()
            .OrderByDescending(rune => PowerWith(() => PutIn(rune, 1), () => TakeOut(rune, 1)))
            .SelectMany(rune => Enumerable.Repeat(rune, Math.Min(rune.num, rune.stars == 5 ? 1 : CopiesOfARune)))
            .Take(Math.Min((PlayerLevel - RunesFrom) / 2 + 1, RuneSlots)).ToList();
        for (var i = 0; i < best.Count; i++) PutIn(best[i], i + 1);

        void PutIn(Rune rune, int slot) => profile.SetRuneEquiped(0, rune.runeId, rune.index, slot, false);
        void TakeOut(Rune rune, int slot) => profile.SetRuneUnEquiped(0, rune.runeId, rune.index, slot);
    }

    /// <summary>Three of a level make one of the next.</summary>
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
