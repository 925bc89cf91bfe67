using System.Reflection;

namespace Engine;

/// <summary>A public method by name, with none or one fixed argument: "OnClickToLeave(1)".</summary>
public readonly record struct NamedCall(string Method, string? Argument)
{
    public static bool TryParse(string text, out NamedCall call)
    {
        text = text.Trim();
        var name = text;
        var argument = "";
        var isComplete = true;
        var openParenthesis = text.IndexOf('(');
        if (openParenthesis >= 0)
        {
            name = text[..openParenthesis].TrimEnd();
            isComplete = text.EndsWith(')');
            if (isComplete) argument = text[(openParenthesis + 1)..^1].Trim();
        }
        call = new NamedCall(name, argument == "" ? null : argument);
        return isComplete && name.Length > 0 && name.All(c => char.IsLetterOrDigit(c) || c == '_');
    }

    /// <summary>
    /// Finds the matching method of a component class: one that takes the fixed argument, or one that takes the event's value, or one
    /// without parameters. Null when there is none.
    /// </summary>
    internal MethodInfo? FindMethod(Type componentType, Type? eventValueType, out object? argument)
    {
        argument = null;
        MethodInfo? parameterlessMethod = null;
        foreach (var method in componentType.GetMethods(BindingFlags.Instance | BindingFlags.Public))
        {
            if (method.Name != Method || method.IsGenericMethodDefinition) continue;
            var parameters = method.GetParameters();
            if (parameters.Length == 0) parameterlessMethod = method;
            if (parameters.Length != 1) continue;
            var type = parameters[0].ParameterType;
            var isMatch = Argument != null
                ? FieldText.TryParse(type, Argument, out argument)
                : eventValueType != null && type.IsAssignableFrom(eventValueType);
            if (isMatch) return method;
        }
        return Argument == null ? parameterlessMethod : null;
    }
}
