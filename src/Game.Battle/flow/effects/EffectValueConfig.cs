using System.Globalization;

namespace Game.Battle;

/// <summary>One value of an effect on the whole picture, as it is authored.</summary>
public sealed class EffectValueConfig
{
    /// <summary>The name under which the effect's shader knows it.</summary>
    public string scName = "";
    /// <summary>A number, or a colour like "#102030".</summary>
    public string objValue = "";

    /// <summary>The number or colour; null when it is neither.</summary>
    public object? ObjectValue
        => float.TryParse(objValue, CultureInfo.InvariantCulture, out var number) ? number : Color.TryParse(objValue, out var colour) ? colour : null;

    public void Apply(ImageEffect effect)
    {
        switch (ObjectValue)
        {
            case float number: effect.Values.SetNumber(scName, number); break;
            case Color colour: effect.Values.SetColor(scName, colour); break;
            default: Log.Error($"{scName}: \"{objValue}\" is neither a number nor a colour"); break;
        }
    }
}
