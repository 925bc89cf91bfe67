namespace Game.Data;

/// <summary>How good the bonus of an attribute is.</summary>
public enum CardAttrColor { 无 = 0, 白 = 1, 绿 = 2, 蓝 = 3, 紫 = 4, 橙 = 5 }

/// <summary>
/// The possible results of refining a card: five adjacent ranges of bonuses, from white to orange, with a weight for each. A bonus is a share
/// of the attribute's value at level 1, in steps of 0.01.
/// </summary>
public sealed class RefiningRanges(float[] weights, float[][] ranges)
{
    /// <summary>The saved value is a factor (1 + bonus); rounding removes the floating-point error.</summary>
    public static float BonusOf(int cardId, int index, AttrEnum attr) => MathF.Round(CardValues.Percent(cardId, index, attr) - 1, 2);

    /// <summary>
    /// The bonuses that were drawn and paid for, one for each attribute of the card, while the player has neither kept nor refused them; empty
    /// if there are none. They are saved for each card, and so survive a restart.
    /// </summary>
    public static float[] ReadDrawn(int cardId, int index)
    {
        var text = UPlayerUtils.GetString(DrawnKey(cardId, index), "");
        return Array.ConvertAll(text.Split('_', StringSplitOptions.RemoveEmptyEntries), static bonus => Texts.ToFloat(bonus));
    }

    public static void SaveDrawn(int cardId, int index, float[] bonuses)
        => UPlayerUtils.Save(DrawnKey(cardId, index), string.Join('_', bonuses.Select(static bonus => Texts.Of(bonus))));

    public static void DeleteDrawn(int cardId, int index) => UPlayerUtils.DeleteKey(DrawnKey(cardId, index));

    private static string DrawnKey(int cardId, int index) => $"drawnCardBonuses{cardId}_{index}";

    public CardAttrColor Of(float bonus)
    {
        if (bonus < ranges[0][0]) return CardAttrColor.白;
        if (bonus >= ranges[^1][1]) return CardAttrColor.橙;
        var band = Array.FindIndex(ranges, range => bonus >= range[0] && bonus < range[1]);
        if (band < 0) DravoLog.Error("百分比有问题！！！", bonus);
        return (CardAttrColor)(band + 1);
    }

    /// <summary>The position of a bonus between the worst (0) and the best (1).</summary>
    public float Normalize(float bonus) => Math.Clamp((bonus - ranges[0][0]) / (ranges[^1][1] - ranges[0][0]), 0, 1);

    public float Draw() => Draw(CardAttrColor.白);

    /// <summary>Draws a bonus from the given band or a better one.</summary>
    public float Draw(CardAttrColor minColor)
    {
        var lowestBand = Math.Max((int)minColor - 1, 0);
        var remainingWeight = Dice.Float(0, 1) * weights[lowestBand..].Sum();
        var band = lowestBand;
        while (band < weights.Length - 1 && remainingWeight >= weights[band])
        {
            remainingWeight -= weights[band];
            band++;
        }
        // Divide by 100: multiplied by 0.01, the lowest bonus of a band would fall just below it.
        return Dice.Int((int)MathF.Round(ranges[band][0] * 100), (int)MathF.Round(ranges[band][1] * 100)) / 100f;
    }
}
