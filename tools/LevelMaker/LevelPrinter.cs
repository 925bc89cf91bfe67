using System.Globalization;

namespace LevelMaker;

/// <summary>Prints the entries of a level file.</summary>
public static class LevelPrinter
{
    public static void Print(DataObject from, TextWriter to, string indent = "")
    {
        foreach (var value in from.data)
        {
            switch (value.oValue)
            {
                case DataObject child:
                    to.WriteLine($"{indent}{value.key}");
                    Print(child, to, indent + "  ");
                    break;
                case DataObject[] children:
                    for (var i = 0; i < children.Length; i++)
                    {
                        to.WriteLine($"{indent}{value.key} {i}");
                        Print(children[i], to, indent + "  ");
                    }
                    break;
                case float[] numbers: to.WriteLine($"{indent}{value.key} {string.Join(' ', numbers.Select(Text))}"); break;
                case int[] numbers: to.WriteLine($"{indent}{value.key} {string.Join(' ', numbers)}"); break;
                case string[] texts: to.WriteLine($"{indent}{value.key} {string.Join(", ", texts)}"); break;
                case string text: to.WriteLine($"{indent}{value.key} {text}"); break;
                default: to.WriteLine($"{indent}{value.key} {(value.type == DataType.Float ? Text(value.fValue) : value.iValue)}"); break;
            }
        }
    }

    private static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
