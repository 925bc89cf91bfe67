using System.Numerics;

namespace Game.Battle;

/// <summary>The number that shows the damage of a debuff.</summary>
public sealed class BuffDamageNum : FighterMark
{
    /// <summary>The first color is for poison, the second for all other debuffs.</summary>
    public Color[] buffColors = [];
    public Image[] numImg = [];
    public Image? propertyImg;

    public void SetEnemyNum(Enemy enemy, AttackBuff attackBuff, int amount)
    {
        var isWritten = IsUsualView && DigitRow.WriteFromUnits(numImg, DamageNum.DigitSprite, Math.Clamp(amount, 0, DamageNum.MaxNumber));
        if (!isWritten)
        {
            Object.Hide();
            return;
        }
        var color = buffColors.ElementAtOrDefault(attackBuff is AttackBuff.中毒 or AttackBuff.符文中毒 ? 0 : 1);
        foreach (var digit in numImg) digit.color = color;
        if (propertyImg != null) ImageUtil.SetSprite(propertyImg, IconOf(attackBuff));
        DigitRow.PlaceBefore(propertyImg, numImg);
        PlaceOver(enemy.Transform.Position + new Vector3(0, Math.Clamp(BodyHeight(enemy, 1.2f), 1.2f, 2), 0));
        HideAfter(DamageNum.showTime);
    }

    protected override void OnDisabled() => DigitRow.Hide(numImg);

    private static string IconOf(AttackBuff kind) => kind switch
    {
        AttackBuff.中毒 => "UI_buff_poison",
        AttackBuff.爆破 or AttackBuff.符文爆破 => "UI_buff_burst",
        AttackBuff.符文灼烧 => "UI_buff_fire",
        AttackBuff.符文中毒 => "UI_buff_poison_lv",
        _ => "",
    };
}
