using System.Globalization;

namespace Engine.Tests;

/// <summary>Logs its calls: "+" entered, "." updated, "-" left, with the state and its progress.</summary>
public sealed class Diary : StateBehaviour
{
    public string tag = "";

    public static List<string> Lines { get; } = [];
    public static Action<Animator, string>? Follow { get; set; }

    protected override void OnEnter(Animator animator, StateInfo state, int layer) => Write(animator, "+", state);
    protected override void OnUpdate(Animator animator, StateInfo state, int layer) => Write(animator, ".", state);
    protected override void OnExit(Animator animator, StateInfo state, int layer) => Write(animator, "-", state);

    private void Write(Animator animator, string what, StateInfo state)
    {
        var line = string.Create(CultureInfo.InvariantCulture, $"{tag}{what}{state.Name} {state.NormalisedTime:0.0}");
        Lines.Add(line);
        Follow?.Invoke(animator, line);
    }

    /// <summary>The log since the last call.</summary>
    public static string Take()
    {
        var text = string.Join(", ", Lines);
        Lines.Clear();
        return text;
    }
}
