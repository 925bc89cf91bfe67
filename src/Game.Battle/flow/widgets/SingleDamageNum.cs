namespace Game.Battle;

/// <summary>One row of a damage number: its digits, colour and sign.</summary>
[RequiresRect]
public sealed class SingleDamageNum : Component
{
    internal const int Most = 999999;

    public DamageColor[] damageColors = [];
    public Image[] numImg = [];
    public Image? propertyImg;

    public void SetNum(DamageType damageType, int num)
    {
        propertyImg?.Object.Hide();
        if (!DigitRow.FromUnits(numImg, DamageNum.Digits, Math.Clamp(num, 0, Most))) return;
        DamageNum.Tint(numImg, damageColors, damageType);
        DamageNum.ShowSign(propertyImg, damageType, from: DamageType.Crit);
        DigitRow.PutBefore(propertyImg, numImg);
    }
}
