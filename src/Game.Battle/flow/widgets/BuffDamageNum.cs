using System.Numerics;

namespace Game.Battle;

/// <summary>The number that shows the damage of a debuff.</summary>
public sealed class BuffDamageNum : FighterMark
{
    /// <summary>The first colour is for poison, the second for all other debuffs.</summary>
    public Color[] buffColors = [];
    public Image[] numImg = [];
    public Image? propertyImg;

    public void SetEnemyNum(Enemy enemy, AttackBuff attackBuff, int num)
    {
        if (!IsSeen || !DigitRow.FromUnits(numImg, DamageNum.Digits, Math.Clamp(num, 0, DamageNum.Most)))
        {
            Object.Hide();
            return;
        }
        var colour = buffColors.ElementAtOrDefault(attackBuff is AttackBuff.中毒 or AttackBuff.符文中毒 ? 0 : 1);
        foreach (var digit in numImg) digit.color = colour;
        if (propertyImg != null) ImageUtil.SetSprite(propertyImg, SignOf(attackBuff));
        DigitRow.PutBefore(propertyImg, numImg);
        Place(enemy.Transform.Position + new Vector3(0, Math.Clamp(BodyHeight(enemy, 1.2f), 1.2f, 2), 0));
        HideAfter(DamageNum.showTime);
    }

    protected override void OnDisabled() => DigitRow.Hide(numImg);

    private static string SignOf(AttackBuff kind) => kind switch
    {
        AttackBuff.中毒 => "UI_buff_poison",
        AttackBuff.爆破 or AttackBuff.符文爆破 => "UI_buff_burst",
        AttackBuff.符文灼烧 => "UI_buff_fire",
        AttackBuff.符文中毒 => "UI_buff_poison_lv",
        _ => "",
    };
}
