namespace Game.Battle;

/// <summary>Writes whole numbers with pictures of digits.</summary>
internal static class DigitRow
{
    /// <summary>The digit images have empty margins, which may overlap.</summary>
    private const float DigitSpacing = 0.74f;
    private const float BesideSign = 3;

    /// <summary>The first image shows the last digit. Returns false if there is nothing to show.</summary>
    public static bool FromUnits(Image[] digits, string prefix, int number) => Write(digits, prefix, number, isReversed: true);

    /// <summary>The first image shows the first digit. Returns false if there is nothing to show.</summary>
    public static bool FromFront(Image[] digits, string prefix, int number) => Write(digits, prefix, number, isReversed: false);

    public static void Hide(Image[] digits)
    {
        foreach (var digit in digits) digit.Object.Hide();
    }

    /// <summary>Places the sign directly in front of a number written by <see cref="FromUnits"/>, whatever its length.</summary>
    public static void PutBefore(Image? sign, Image[] digits)
    {
        if (sign?.Rect is not { } place || Array.FindLast(digits, static digit => digit.Object.ActiveSelf)?.Rect is not { } first) return;
        var away = (first.Size.X * DigitSpacing + place.Size.X) / 2 + BesideSign;
        place.AnchoredPosition = place.AnchoredPosition with { X = first.AnchoredPosition.X - away };
    }

    private static bool Write(Image[] digits, string prefix, int number, bool isReversed)
    {
        Hide(digits);
        var count = Math.Min(CountOf(number), digits.Length);
        for (var place = count - 1; place >= 0; place--, number /= 10)
        {
            Show(digits[isReversed ? count - 1 - place : place], prefix, number % 10, place, count);
        }
        return count > 0;
    }

    private static int CountOf(int number)
    {
        var count = 0;
        for (; number > 0; number /= 10) count++;
        return count;
    }

    /// <summary>Numbers are centred, whatever their length.</summary>
    private static void Show(Image digit, string prefix, int value, int place, int count)
    {
        ImageUtil.SetSprite(digit, NumberedNames.Get(prefix, value));
        if (digit.Rect is { } rect) rect.AnchoredPosition = rect.AnchoredPosition with { X = (place - (count - 1) / 2f) * rect.Size.X * DigitSpacing };
        digit.Object.Show();
    }
}
