using System.Globalization;

namespace Game;

/// <summary>One value of an effect on the whole picture, as it is authored.</summary>
public sealed class EffectValueConfig
{
    /// <summary>The name under which the effect's shader knows it.</summary>
    public string scName = "";
    /// <summary>A number, or a colour like "#102030".</summary>
    public string objValue = "";

    public void Apply(ImageEffect effect)
    {
        if (float.TryParse(objValue, CultureInfo.InvariantCulture, out var number)) effect.Values.SetNumber(scName, number);
        else if (Color.TryParse(objValue, out var colour)) effect.Values.SetColor(scName, colour);
        else Log.Error($"{scName}: \"{objValue}\" is neither a number nor a colour");
    }
}
