using Engine;
using Game;
namespace ModelPlayer;
public sealed partial class Player
{
    public string Debug()
    {
        var s = $"skills {string.Join('/', Enumerable.Range(0, 6).Select(i => Store.GetItemLevel(profile.GetSkillDamageId(Hero, i))))} left {profile.GetSkillPoint(Hero)}";
        s += " cards " + string.Join(' ', (profile.GetEquipedCard().GetValueOrDefault(Hero) ?? []).Select(c => $"{c.star}*{c.level}"));
        s += $" exp {Store.GetItemCount(CardExperience)}";
        s += " devices " + string.Join(' ', profile.devices.Values.Select(c => $"{c.level}/{c.stars}*+{Store.GetItemLevel(profile.GetDevicePosId(c.deviceType))}"));
        s += $" iron {Store.GetItemCount(Iron)}";
        s += " runes " + string.Join(' ', (profile.GetAllEquipRune(0) ?? []).Select(c => $"{c.runeId}L{c.level}"));
        s += $" gene {Store.GetItemLevel(profile.GetGeneIdByPlayer(Hero))} factors {Store.GetItemCount(Factor)} shard {Store.GetItemCount(Shard)} relic {Enumerable.Range(20,50).Sum(Store.GetItemLevel)} gems {Store.GetItemCount(FirstGem)} gold {Store.CoinCount} diamonds {Store.DiamondCount} pieces {Store.GetItemCount(Pieces)}";
        float m = 0; var a = profile.GetRoleTotalAttr(Hero, Rank, ref m); var v = profile.GetRoleProperty(Hero, a, false);
        s += $"\n        hp {v.hp:0} atk {v.attack:0} def {v.defense:0} dodge {v.dodgeVal:0} crit {v.critRateVal:0} dmg {v.critDamageVal:0} values {v.attack * 4 + v.hp * 0.4f + v.defense * 20 + v.dodgeVal * 5 + v.critRateVal * 5 + v.critDamageVal * 5:0}";
        return s;
    }
}
