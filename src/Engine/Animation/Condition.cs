namespace Engine;

/// <summary>A parameter of a machine compared with a number.</summary>
internal readonly record struct Condition(int ParameterIndex, string Operator, float Value)
{
    public bool Holds(float[] parameters)
    {
        var value = parameters[ParameterIndex];
        return Operator switch
        {
            "==" => value == Value,
            "!=" => value != Value,
            ">" => value > Value,
            "<" => value < Value,
            ">=" => value >= Value,
            _ => value <= Value,
        };
    }
}
