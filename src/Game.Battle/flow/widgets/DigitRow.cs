namespace Game.Battle;

/// <summary>Writes whole numbers with pictures of digits.</summary>
internal static class DigitRow
{
    /// <summary>The digit images have empty margins, which may overlap.</summary>
    private const float DigitSpacing = 0.74f;
    private const float IconSpacing = 3;

    /// <summary>The first image shows the last digit. Returns false if there is nothing to show.</summary>
    public static bool WriteFromUnits(Image[] digits, string prefix, int number) => Write(digits, prefix, number, isReversed: true);

    /// <summary>The first image shows the first digit. Returns false if there is nothing to show.</summary>
    public static bool WriteFromFront(Image[] digits, string prefix, int number) => Write(digits, prefix, number, isReversed: false);

    public static void Hide(Image[] digits)
    {
        foreach (var digit in digits) digit.Object.Hide();
    }

    /// <summary>Places the sign directly in front of a number written by <see cref="WriteFromUnits"/>, whatever its length.</summary>
    public static void PlaceBefore(Image? icon, Image[] digits)
    {
        if (icon?.Rect is not { } iconRect || Array.FindLast(digits, static digit => digit.Object.ActiveSelf)?.Rect is not { } firstDigit) return;
        var distance = (firstDigit.Size.X * DigitSpacing + iconRect.Size.X) / 2 + IconSpacing;
        iconRect.AnchoredPosition = iconRect.AnchoredPosition with { X = firstDigit.AnchoredPosition.X - distance };
    }

    private static bool Write(Image[] digits, string prefix, int number, bool isReversed)
    {
        Hide(digits);
        var count = Math.Min(CountDigits(number), digits.Length);
        for (var index = count - 1; index >= 0; index--, number /= 10)
        {
            ShowDigit(digits[isReversed ? count - 1 - index : index], prefix, number % 10, index, count);
        }
        return count > 0;
    }

    private static int CountDigits(int number)
    {
        var count = 0;
        for (; number > 0; number /= 10) count++;
        return count;
    }

    /// <summary>Numbers are centred, whatever their length.</summary>
    private static void ShowDigit(Image digit, string prefix, int value, int index, int count)
    {
        ImageUtil.SetSprite(digit, NumberedNames.Get(prefix, value));
        if (digit.Rect is { } rect) rect.AnchoredPosition = rect.AnchoredPosition with { X = (index - (count - 1) / 2f) * rect.Size.X * DigitSpacing };
        digit.Object.Show();
    }
}
