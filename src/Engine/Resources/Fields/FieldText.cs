using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Parses values as they are written in templates.</summary>
public static class FieldText
{
    private delegate bool Parser(string text, out object? value);

    private static readonly ConcurrentDictionary<Type, Parser?> Parsers = new();

    /// <summary>Whether values of this type can be parsed from a text.</summary>
    public static bool CanParse(Type type) => ParserOf(type) != null;

    public static bool TryParse(Type type, string text, out object? value)
    {
        value = null;
        return ParserOf(type) is { } parser && parser(text, out value);
    }

    /// <summary>Parses comma-separated numbers, exactly as many as <paramref name="numbers"/> has room for.</summary>
    public static bool TryParseNumbers(string text, Span<float> numbers)
    {
        var index = 0;
        foreach (var range in text.AsSpan().Split(','))
        {
            if (index == numbers.Length || !TryParseNumber(text.AsSpan()[range], out numbers[index])) return false;
            index++;
        }
        return index == numbers.Length;
    }

    public static bool TryParseNumber(ReadOnlySpan<char> text, out float number)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    private static Parser? ParserOf(Type type) => Parsers.GetOrAdd(Nullable.GetUnderlyingType(type) ?? type, FindParser);

    private static Parser? FindParser(Type type)
    {
        if (type == typeof(string)) return ParseText;
        if (type == typeof(bool)) return ParseBool;
        if (type == typeof(float)) return ParseFloat;
        if (type == typeof(Vector2)) return VectorParser(2, static numbers => new Vector2(numbers));
        if (type == typeof(Vector3)) return VectorParser(3, static numbers => new Vector3(numbers));
        if (type == typeof(Vector4)) return VectorParser(4, static numbers => new Vector4(numbers));
        if (type.IsEnum) return (string text, out object? value) => ParseEnum(type, text, out value);
        if (type.IsPrimitive || type == typeof(decimal)) return (string text, out object? value) => ParseNumber(type, text, out value);
        return FindCustomParser(type);
    }

    private static bool ParseText(string text, out object? value)
    {
        value = text.Replace("\\n", "\n");
        return true;
    }

    private static bool ParseBool(string text, out object? value)
    {
        value = text is "true" or "True" or "1";
        return (bool)value || text is "false" or "False" or "0";
    }

    private static bool ParseFloat(string text, out object? value)
    {
        var isNumber = TryParseNumber(text, out var number);
        value = number;
        return isNumber;
    }

    private static Parser VectorParser(int length, Func<ReadOnlySpan<float>, object> create) => (string text, out object? value) =>
    {
        Span<float> numbers = stackalloc float[length];
        var isValid = TryParseNumbers(text, numbers);
        value = create(numbers);
        return isValid;
    };

    /// <summary>Refuses numbers that no enum name stands for, except in sets of flags.</summary>
    private static bool ParseEnum(Type type, string text, out object? value)
        => Enum.TryParse(type, text, ignoreCase: true, out value) && (Enum.IsDefined(type, value!) || type.IsDefined(typeof(FlagsAttribute)));

    private static bool ParseNumber(Type type, string text, out object? value)
    {
        value = null;
        try
        {
            value = Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            return false;
        }
    }

    /// <summary>The parser of a type that brings its own: a public static "bool TryParse(string, out T)".</summary>
    private static Parser? FindCustomParser(Type type)
    {
        var method = type.GetMethod("TryParse", BindingFlags.Static | BindingFlags.Public, [typeof(string), type.MakeByRefType()]);
        if (method == null) return null;
        return (string text, out object? value) =>
        {
            var arguments = new object?[] { text, null };
            var isValid = (bool)method.Invoke(null, arguments)!;
            value = arguments[1];
            return isValid;
        };
    }
}
