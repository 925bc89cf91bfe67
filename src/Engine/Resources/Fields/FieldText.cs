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
        var next = 0;
        foreach (var part in text.AsSpan().Split(','))
        {
            if (next == numbers.Length || !TryParseNumber(text.AsSpan()[part], out numbers[next++])) return false;
        }
        return next == numbers.Length;
    }

    public static bool TryParseNumber(ReadOnlySpan<char> text, out float number)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    private static Parser? ParserOf(Type type) => Parsers.GetOrAdd(Nullable.GetUnderlyingType(type) ?? type, FindParser);

    private static Parser? FindParser(Type type)
    {
        if (type == typeof(string)) return Text;
        if (type == typeof(bool)) return Bool;
        if (type == typeof(float)) return Float;
        if (type == typeof(Vector2)) return Vector(2, static numbers => new Vector2(numbers));
        if (type == typeof(Vector3)) return Vector(3, static numbers => new Vector3(numbers));
        if (type == typeof(Vector4)) return Vector(4, static numbers => new Vector4(numbers));
        if (type.IsEnum) return (string text, out object? value) => EnumName(type, text, out value);
        if (type.IsPrimitive || type == typeof(decimal)) return (string text, out object? value) => Number(type, text, out value);
        return OwnParser(type);
    }

    private static bool Text(string text, out object? value)
    {
        value = text.Replace("\\n", "\n");
        return true;
    }

    private static bool Bool(string text, out object? value)
    {
        value = text is "true" or "True" or "1";
        return (bool)value || text is "false" or "False" or "0";
    }

    private static bool Float(string text, out object? value)
    {
        var isNumber = TryParseNumber(text, out var number);
        value = number;
        return isNumber;
    }

    private static Parser Vector(int length, Func<ReadOnlySpan<float>, object> make) => (string text, out object? value) =>
    {
        Span<float> numbers = stackalloc float[length];
        var fits = TryParseNumbers(text, numbers);
        value = make(numbers);
        return fits;
    };

    /// <summary>Refuses numbers that no enum name stands for, except in sets of flags.</summary>
    private static bool EnumName(Type type, string text, out object? value)
        => Enum.TryParse(type, text, true, out value) && (Enum.IsDefined(type, value!) || type.IsDefined(typeof(FlagsAttribute)));

    private static bool Number(Type type, string text, out object? value)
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
    private static Parser? OwnParser(Type type)
    {
        var method = type.GetMethod("TryParse", BindingFlags.Static | BindingFlags.Public, [typeof(string), type.MakeByRefType()]);
        if (method == null) return null;
        return (string text, out object? value) =>
        {
            var arguments = new object?[] { text, null };
            var fits = (bool)method.Invoke(null, arguments)!;
            value = arguments[1];
            return fits;
        };
    }
}
