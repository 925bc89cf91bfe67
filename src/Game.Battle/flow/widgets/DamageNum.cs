using System.Numerics;

namespace Game.Battle;

/// <summary>The number that shows the damage absorbed by a boss's shield.</summary>
public sealed class DamageNum : FighterMark
{
    internal const float showTime = 0.5f;
    internal const string DigitSprite = "UI_fight_3_0";
    internal const int MaxNumber = 99999;

    public DamageColor[] damageColors = [];
    public Image[] numImg = [];
    public Image? propertyImg;
    public float heightOffset;

    public static DamageType GetDamageType(AttrEnum attrEnum) => attrEnum switch
    {
        AttrEnum.体 => DamageType.Physics,
        AttrEnum.暴 => DamageType.Crit,
        AttrEnum.光 => DamageType.Light,
        AttrEnum.暗 => DamageType.Dark,
        AttrEnum.土 => DamageType.Land,
        AttrEnum.风 => DamageType.Wind,
        AttrEnum.水 or AttrEnum.寒冰 => DamageType.Water,
        AttrEnum.火 or AttrEnum.火焰 => DamageType.Fire,
        AttrEnum.闪电 => DamageType.RuneCrit,
        _ => DamageType.None,
    };

    public void SetEnemyNum(RoleBase role, DamageType damageType, int amount)
    {
        var isWritten = IsUsualView && DigitRow.WriteFromUnits(numImg, DigitSprite, Math.Clamp(amount, 0, MaxNumber));
        if (!isWritten)
        {
            Object.Hide();
            return;
        }
        Tint(numImg, damageColors, damageType);
        ShowIcon(propertyImg, damageType, minType: DamageType.Light);
        PlaceOver(PositionOver(role, heightOffset));
        HideAfter(showTime);
    }

    protected override void OnDisabled()
    {
        DigitRow.Hide(numImg);
        propertyImg?.Object.Hide();
    }

    internal static Vector3 PositionOver(RoleBase role, float heightOffset)
        => role.Transform.Position + new Vector3(0, Math.Clamp(BodyHeight(role, 1.2f - heightOffset) + heightOffset, 1, 2), 0);

    internal static void Tint(Image[] digits, DamageColor[] colors, DamageType type)
    {
        if (type == DamageType.None || colors.ElementAtOrDefault((int)type - 1) is not { } color) return;
        foreach (var digit in digits) digit.color = color.imgColor;
    }

    internal static void ShowIcon(Image? icon, DamageType type, DamageType minType)
    {
        if (icon == null || type < minType) return;
        ImageUtil.SetSprite(icon, type switch
        {
            DamageType.Crit => "UI_cirt",
            DamageType.Light => "UI_buff_light",
            DamageType.Dark => "UI_buff_dark",
            DamageType.Wind => "UI_buff_wind",
            DamageType.Water => "UI_buff_water",
            DamageType.Fire => "UI_buff_fire",
            DamageType.Land => "UI_buff_land",
            _ => "UI_buff_crit",
        });
        icon.Object.Show();
    }
}
