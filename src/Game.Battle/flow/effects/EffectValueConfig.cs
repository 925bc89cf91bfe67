using System.Numerics;

namespace Game.Battle;

/// <summary>One parameter of a full-screen effect, as authored.</summary>
public sealed class EffectValueConfig
{
    /// <summary>Name of the parameter in the effect's shader.</summary>
    public string scName = "";
    /// <summary>A number, four of them like "0,0.5,1,1", or a color like "#102030".</summary>
    public string objValue = "";

    /// <summary>The number, vector or color; null when it is none of them.</summary>
    public object? ObjectValue
    {
        get
        {
            if (FieldText.TryParseNumber(objValue, out var number)) return number;
            Span<float> numbers = stackalloc float[4];
            if (FieldText.TryParseNumbers(objValue, numbers)) return new Vector4(numbers);
            return Color.TryParse(objValue, out var color) ? color : null;
        }
    }

    public void Apply(ImageEffect effect)
    {
        switch (ObjectValue)
        {
            case float number: effect.Values.SetNumber(scName, number); break;
            case Vector4 vector: effect.Values.SetVector(scName, vector); break;
            case Color color: effect.Values.SetColor(scName, color); break;
            default: Log.Error($"{scName}: \"{objValue}\" is no number, vector or colour"); break;
        }
    }
}
