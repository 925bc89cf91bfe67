using System.Reflection;

namespace Engine;

/// <summary>A public method by name, with none or one fixed argument: "OnClickToLeave(1)".</summary>
public readonly record struct NamedCall(string Method, string? Argument)
{
    public static bool TryParse(string text, out NamedCall call)
    {
        text = text.Trim();
        var open = text.IndexOf('(');
        var name = open < 0 ? text : text[..open].TrimEnd();
        var argument = open < 0 || !text.EndsWith(')') ? null : text[(open + 1)..^1].Trim();
        call = new NamedCall(name, argument is "" ? null : argument);
        return name.Length > 0 && (open < 0 || text.EndsWith(')')) && name.All(c => char.IsLetterOrDigit(c) || c == '_');
    }

    /// <summary>
    /// Finds the matching method of a component class: one that takes the fixed argument, or one that takes the event's value, or one
    /// without parameters. Null when there is none.
    /// </summary>
    internal MethodInfo? Find(Type type, Type? handedOver, out object? argument)
    {
        argument = null;
        MethodInfo? plain = null;
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public))
        {
            if (method.Name != Method || method.IsGenericMethodDefinition) continue;
            var parameters = method.GetParameters();
            if (parameters.Length == 0) plain = method;
            if (parameters.Length != 1) continue;
            var kind = parameters[0].ParameterType;
            var fits = Argument != null ? FieldText.TryParse(kind, Argument, out argument) : handedOver != null && kind.IsAssignableFrom(handedOver);
            if (fits) return method;
        }
        return Argument == null ? plain : null;
    }
}
