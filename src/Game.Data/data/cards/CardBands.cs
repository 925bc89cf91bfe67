namespace Game.Data;

/// <summary>How good the bonus of an attribute is.</summary>
public enum CardAttrColor { 无 = 0, 白 = 1, 绿 = 2, 蓝 = 3, 紫 = 4, 橙 = 5 }

/// <summary>
/// The luck of refining: five bands of bonuses that follow each other, from white to orange, and how often each comes. A bonus is a part of
/// what the attribute is at the first level, in whole hundredths.
/// </summary>
public sealed class CardBands(float[] weights, float[][] ranges)
{
    /// <summary>What is saved is a factor; its fraction is a little off the hundredth that was drawn.</summary>
    public static float BonusOf(int cardId, int index, AttrEnum attr) => MathF.Round(CardValues.Percent(cardId, index, attr) - 1, 2);

    /// <summary>
    /// The bonuses of a card that were drawn and paid for, line by line, until the player keeps or refuses them; empty for none. They wait
    /// through a restart too, each card's for itself.
    /// </summary>
    public static float[] Drawn(int cardId, int index)
    {
        var saved = UPlayerUtils.GetString(DrawnKey(cardId, index), "");
        return Array.ConvertAll(saved.Split('_', StringSplitOptions.RemoveEmptyEntries), static bonus => Texts.ToFloat(bonus));
    }

    public static void SaveDrawn(int cardId, int index, float[] bonuses)
        => UPlayerUtils.Save(DrawnKey(cardId, index), string.Join('_', bonuses.Select(static bonus => Texts.Of(bonus))));

    public static void ForgetDrawn(int cardId, int index) => UPlayerUtils.DeleteKey(DrawnKey(cardId, index));

    private static string DrawnKey(int cardId, int index) => $"drawnCardBonuses{cardId}_{index}";

    public CardAttrColor Of(float bonus)
    {
        if (bonus < ranges[0][0]) return CardAttrColor.白;
        if (bonus >= ranges[^1][1]) return CardAttrColor.橙;
        var band = Array.FindIndex(ranges, range => bonus >= range[0] && bonus < range[1]);
        if (band < 0) DravoLog.Error("百分比有问题！！！", bonus);
        return (CardAttrColor)(band + 1);
    }

    /// <summary>Where it stands from the worst to the best, 0 to 1.</summary>
    public float ShareOf(float bonus) => Math.Clamp((bonus - ranges[0][0]) / (ranges[^1][1] - ranges[0][0]), 0, 1);

    public float Draw() => Draw(CardAttrColor.白);

    /// <summary>Nothing below a band.</summary>
    public float Draw(CardAttrColor from)
    {
        var lowest = Math.Max((int)from - 1, 0);
        var left = Dice.Float(0, 1) * weights[lowest..].Sum();
        var band = lowest;
        while (band < weights.Length - 1 && left >= weights[band]) left -= weights[band++];
        // Times 0.01 the first bonus of a band would fall just short of it.
        return Dice.Int((int)MathF.Round(ranges[band][0] * 100), (int)MathF.Round(ranges[band][1] * 100)) / 100f;
    }
}
