using System.Globalization;

namespace TableMaker.Writing;

/// <summary>Formats the values of a cell.</summary>
public static class Cells
{
    public static string Text(object value) => value switch
    {
        double number => Math.Round(number, 6).ToString("0.######", CultureInfo.InvariantCulture),
        IFormattable formattable => formattable.ToString(null, CultureInfo.InvariantCulture),
        _ => value.ToString() ?? "",
    };

    /// <summary>A missing cell reads as 0 or an empty text, so default values aren't written.</summary>
    public static bool IsDefault(object? value) => value is null or 0 or 0.0;
}
