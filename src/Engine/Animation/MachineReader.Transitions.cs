using System.Xml.Linq;

namespace Engine;

/// <summary>Reads the transitions between states, and their conditions.</summary>
internal sealed partial class MachineReader
{
    private void ReadTransition(XElement element)
    {
        var targetName = Text(element, "to") ?? "";
        if (states.Find(s => s.State.FullName == targetName).State is not { } target)
        {
            LogError(element, $"there is no state {targetName}");
            return;
        }
        CheckAttributes(element, "from", "to", "when", "after", "fade");
        if (ReadConditions(element) is not { } conditions) return;
        // Without a condition, the transition waits for the end of the clip.
        var defaultMinProgress = conditions.Length == 0 ? 1 : 0;
        var minProgress = Number(element, "after") ?? defaultMinProgress;
        var transition = new Transition(target, conditions, minProgress, Number(element, "fade") ?? target.Fade);
        foreach (var sourceName in (Text(element, "from") ?? "any").Split(',', StringSplitOptions.TrimEntries))
        {
            var sources = sourceName == "any" ? states : states.FindAll(s => s.State.FullName == sourceName || IsInGroup(s.State, sourceName));
            if (sourceName != "any" && sources.Count == 0) LogError(element, $"there is neither a state nor a group {sourceName}");
            foreach (var (_, state) in sources) AddTransition(state, transition);
        }
    }

    /// <summary>A state with a condition of its own can be entered from every state outside its group.</summary>
    private void ReadEntryTransitions(StateElements elements, MachineState target)
    {
        if (elements.WithAttribute("when") is not { } element || ReadConditions(element) is not { } conditions) return;
        var transition = new Transition(target, conditions, MinProgress: 0, target.Fade);
        foreach (var (_, state) in states)
        {
            if (target.Group == "" || !IsInGroup(state, target.Group)) AddTransition(state, transition);
        }
    }

    /// <summary>Whether a state lies in a group, or in one within it.</summary>
    private static bool IsInGroup(MachineState state, string group) => (state.Group + ".").StartsWith(group + ".");

    private static void AddTransition(MachineState source, Transition transition)
    {
        if (source != transition.Target && source.Layer == transition.Target.Layer) source.Transitions.Add(transition);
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
            if (words is not [var name, ("==" or "!=" or ">" or "<" or ">=" or "<=") and var comparison, var number]
                || !FieldText.TryParseNumber(number, out var value))
            {
                LogError(element, $"\"{parts[i]}\" is no condition");
                return null;
            }
            var parameterIndex = ParameterIndex(element, name);
            if (parameterIndex < 0) return null;
            conditions[i] = new Condition(parameterIndex, comparison, value);
        }
        return conditions;
    }
}
