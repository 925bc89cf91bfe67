using System.Globalization;

namespace Engine.Tests;

/// <summary>Logs its calls: "+" entered, "." updated, "-" left, with the state and its progress.</summary>
public sealed class Diary : StateBehaviour
{
    public string tag = "";

    public static List<string> Lines { get; } = [];
    public static Action<Animator, string>? LineWritten { get; set; }

    protected override void OnEnter(Animator animator, StateInfo state, int layer) => Write(animator, "+", state);
    protected override void OnUpdate(Animator animator, StateInfo state, int layer) => Write(animator, ".", state);
    protected override void OnExit(Animator animator, StateInfo state, int layer) => Write(animator, "-", state);

    private void Write(Animator animator, string mark, StateInfo state)
    {
        var line = string.Create(CultureInfo.InvariantCulture, $"{tag}{mark}{state.Name} {state.NormalisedTime:0.0}");
        Lines.Add(line);
        LineWritten?.Invoke(animator, line);
    }

    /// <summary>The log since the last call.</summary>
    public static string TakeText()
    {
        var text = string.Join(", ", Lines);
        Lines.Clear();
        return text;
    }
}
