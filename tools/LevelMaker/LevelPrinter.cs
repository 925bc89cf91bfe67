using System.Globalization;

namespace LevelMaker;

/// <summary>Prints the entries of a level file.</summary>
public static class LevelPrinter
{
    public static void Print(DataObject data, TextWriter output, string indent = "")
    {
        foreach (var value in data.data)
        {
            switch (value.oValue)
            {
                case DataObject child:
                    output.WriteLine($"{indent}{value.key}");
                    Print(child, output, indent + "  ");
                    break;
                case DataObject[] children:
                    for (var i = 0; i < children.Length; i++)
                    {
                        output.WriteLine($"{indent}{value.key} {i}");
                        Print(children[i], output, indent + "  ");
                    }
                    break;
                case float[] numbers: output.WriteLine($"{indent}{value.key} {string.Join(' ', numbers.Select(Format))}"); break;
                case int[] numbers: output.WriteLine($"{indent}{value.key} {string.Join(' ', numbers)}"); break;
                case string[] texts: output.WriteLine($"{indent}{value.key} {string.Join(", ", texts)}"); break;
                case string text: output.WriteLine($"{indent}{value.key} {text}"); break;
                default: output.WriteLine($"{indent}{value.key} {(value.type == DataType.Float ? Format(value.fValue) : value.iValue)}"); break;
            }
        }
    }

    private static string Format(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
