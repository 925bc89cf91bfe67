namespace Game.Tests;

/// <summary>Replaces a class of the publisher: records calls and returns prepared results.</summary>
public sealed class RecordingClass : JavaClass
{
    public readonly List<string> Calls = [];
    public readonly Dictionary<string, object> Results = [];

    public RecordingClass(string name) => Install(name, this);

    protected override object? Invoke(string method, object?[] arguments)
    {
        Calls.Add($"{method}({string.Join(", ", arguments.Select(argument => argument == Activity ? "phone" : $"{argument}"))})");
        return Results.GetValueOrDefault(method);
    }
}
