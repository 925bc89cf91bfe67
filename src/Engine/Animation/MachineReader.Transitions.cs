using System.Xml.Linq;

namespace Engine;

/// <summary>Reads the transitions between states, and their conditions.</summary>
internal sealed partial class MachineReader
{
    private void ReadTransition(XElement element)
    {
        var to = Text(element, "to") ?? "";
        if (states.Find(s => s.State.FullName == to).State is not { } target)
        {
            LogError(element, $"there is no state {to}");
            return;
        }
        CheckWords(element, "from", "to", "when", "after", "fade");
        if (ReadConditions(element) is not { } when) return;
        // Without a condition, the transition waits for the end of the clip.
        var transition = new Transition(target, when, Number(element, "after") ?? (when.Length == 0 ? 1 : 0), Number(element, "fade") ?? target.Fade);
        foreach (var from in (Text(element, "from") ?? "any").Split(',', StringSplitOptions.TrimEntries))
        {
            var sources = from == "any" ? states : states.FindAll(known => known.State.FullName == from || IsInGroup(known.State, from));
            if (from != "any" && sources.Count == 0) LogError(element, $"there is neither a state nor a group {from}");
            foreach (var (_, state) in sources) AddTransition(state, transition);
        }
    }

    /// <summary>A state with a condition of its own can be entered from every state outside its group.</summary>
    private void ReadEntry(MachineTexts texts, MachineState target)
    {
        if (texts.WithAttribute("when") is not { } element || ReadConditions(element) is not { } when) return;
        var transition = new Transition(target, when, 0, target.Fade);
        foreach (var (_, state) in states)
        {
            if (target.Group == "" || !IsInGroup(state, target.Group)) AddTransition(state, transition);
        }
    }

    /// <summary>Whether a state lies in a group, or in one within it.</summary>
    private static bool IsInGroup(MachineState state, string group) => (state.Group + ".").StartsWith(group + ".");

    private static void AddTransition(MachineState from, Transition transition)
    {
        if (from != transition.To && from.Layer == transition.To.Layer) from.Transitions.Add(transition);
    }

    /// <summary>Returns null if any condition can't be read: with fewer conditions the transition would open when it shouldn't.</summary>
    private Condition[]? ReadConditions(XElement element)
    {
        if (Text(element, "when") is not { } text) return [];
        var parts = text.Split(" and ");
        var conditions = new Condition[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var words = parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is not [var name, "==" or "!=" or ">" or "<" or ">=" or "<=", var number]
                || !FieldText.TryParseNumber(number, out var value))
            {
                LogError(element, $"\"{parts[i]}\" is no condition");
                return null;
            }
            if (Parameter(element, name) is not (>= 0 and var parameter)) return null;
            conditions[i] = new Condition(parameter, words[1], value);
        }
        return conditions;
    }
}
