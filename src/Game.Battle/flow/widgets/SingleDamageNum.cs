namespace Game.Battle;

/// <summary>One row of a damage number: its digits, color and sign.</summary>
[RequiresRect]
public sealed class SingleDamageNum : Component
{
    internal const int MaxNumber = 999999;

    public DamageColor[] damageColors = [];
    public Image[] numImg = [];
    public Image? propertyImg;

    public void SetNum(DamageType damageType, int amount)
    {
        propertyImg?.Object.Hide();
        if (!DigitRow.WriteFromUnits(numImg, DamageNum.DigitSprite, Math.Clamp(amount, 0, MaxNumber))) return;
        DamageNum.Tint(numImg, damageColors, damageType);
        DamageNum.ShowIcon(propertyImg, damageType, minType: DamageType.Crit);
        DigitRow.PlaceBefore(propertyImg, numImg);
    }
}
