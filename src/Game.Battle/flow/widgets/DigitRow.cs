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
        if (icon?.Rect is not { } iconRect) return;
        if (Array.FindLast(digits, static digit => digit.Object.ActiveSelf)?.Rect is not { } firstDigit) return;
        var distance = (firstDigit.Size.X * DigitSpacing + iconRect.Size.X) / 2 + IconSpacing;
        iconRect.AnchoredPosition = iconRect.AnchoredPosition with { X = firstDigit.AnchoredPosition.X - distance };
    }

    private static bool Write(Image[] digits, string prefix, int number, bool isReversed)
    {
        Hide(digits);
        var count = Math.Min(CountDigits(number), digits.Length);
        for (var index = count - 1; index >= 0; index--)
        {
            var digit = digits[isReversed ? count - 1 - index : index];
            ShowDigit(digit, prefix, number % 10, index, count);
            number /= 10;
        }
        return count > 0;
    }

    private static int CountDigits(int number)
    {
        var count = 0;
        while (number > 0)
        {
            count++;
            number /= 10;
        }
        return count;
    }

    /// <summary>Numbers are centred, whatever their length.</summary>
    private static void ShowDigit(Image digit, string prefix, int value, int index, int count)
    {
        ImageUtil.SetSprite(digit, NumberedNames.Get(prefix, value));
        if (digit.Rect is { } rect)
        {
            var offset = (index - (count - 1) / 2f) * rect.Size.X * DigitSpacing;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = offset };
        }
        digit.Object.Show();
    }
}
