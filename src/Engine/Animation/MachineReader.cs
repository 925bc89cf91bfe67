using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads machines. Every fault is told with its file and line; the rest is read.</summary>
internal sealed class MachineReader
{
    private readonly TemplateFile file;
    private readonly Machine machine;
    private readonly List<(XElement Element, MachineState State)> states = [];

    public static Machine Read(string path, TemplateFile file) => new MachineReader(path, file).machine;

    private MachineReader(string path, TemplateFile file)
    {
        this.file = file;
        machine = new Machine { Path = path };
        foreach (var element in file.Root.Elements())
        {
            if (element.Name.LocalName is "Int" or "Float") ReadParameter(element);
        }
        var layers = new List<MachineLayer> { new() };
        ReadStates(file.Root, layers[0], 0, "", []);
        foreach (var element in file.Root.Elements("Layer"))
        {
            var layer = new MachineLayer { Joint = Text(element, "joint") };
            layers.Add(layer);
            ReadStates(element, layer, layers.Count - 1, "", []);
        }
        if (layers.TrueForAll(layer => layer.States.Count > 0)) machine.Layers = [.. layers];
        else Tell(file.Root, "a machine needs a state in each layer");
        // The ways come last, as they lead to states that may stand further down.
        foreach (var element in file.Root.Descendants("Transition")) ReadTransition(element);
        foreach (var (element, state) in states) ReadEntry(element, state);
    }

    private void ReadParameter(XElement element)
    {
        machine.Parameters[Text(element, "name") ?? ""] = machine.StartValues.Count;
        machine.StartValues.Add(Number(element, "value") ?? 0);
    }

    private void ReadStates(XElement parent, MachineLayer layer, int layerIndex, string group, int[] behaviours)
    {
        behaviours = [.. behaviours, .. ReadBehaviours(parent)];
        foreach (var element in parent.Elements())
        {
            var name = Text(element, "name") ?? "";
            var fullName = group == "" ? name : $"{group}.{name}";
            if (element.Name.LocalName == "Group") ReadStates(element, layer, layerIndex, fullName, behaviours);
            if (element.Name.LocalName != "State") continue;
            CheckWords(element, "name", "clip", "length", "loop", "speed", "fade", "by", "when");
            if (name == "") Tell(element, "a state needs a name");
            var state = new MachineState
            {
                Name = name,
                FullName = fullName,
                Group = group,
                Layer = layerIndex,
                Index = states.Count,
                Clip = Text(element, "clip"),
                Length = Number(element, "length"),
                Loops = Text(element, "loop") is { } loop ? loop == "true" : null,
                Speed = Number(element, "speed") ?? 1,
                Fade = Number(element, "fade") ?? 0,
                PickedBy = Text(element, "by") is { } by ? Parameter(element, by) : -1,
                Behaviours = [.. behaviours, .. ReadBehaviours(element)],
            };
            ReadPicksAndCalls(element, state);
            layer.States.Add(state);
            states.Add((element, state));
        }
    }

    private void ReadPicksAndCalls(XElement element, MachineState state)
    {
        foreach (var pick in element.Elements("Pick"))
        {
            if (state.PickedBy >= 0) state.Picks.Add((Number(pick, "at") ?? 0, Text(pick, "clip") ?? ""));
            else Tell(pick, "the state names no parameter that picks a clip");
        }
        foreach (var call in element.Elements("Call"))
        {
            if (NamedCall.TryParse(Text(call, "method") ?? "", out var method)) state.Calls.Add((Number(call, "at") ?? 0, method));
            else Tell(call, "a call needs a method");
        }
    }

    private int[] ReadBehaviours(XElement parent)
    {
        var found = new List<int>();
        foreach (var element in parent.Elements())
        {
            var tag = element.Name.LocalName;
            if (tag is "Int" or "Float" or "State" or "Group" or "Layer" or "Transition" or "Pick" or "Call") continue;
            if (tag == "Clip")
            {
                if (KeyClip.Read(element, Tell) is { } clip) machine.Clips[clip.Name] = clip;
                continue;
            }
            if (ComponentType.FindBehaviour(tag) is not { } type)
            {
                Tell(element, $"there is no state behaviour {tag}");
                continue;
            }
            var behaviour = (StateBehaviour)Activator.CreateInstance(type)!;
            TemplateReader.ReadFields(behaviour, element, file);
            found.Add(machine.Behaviours.Count);
            machine.Behaviours.Add(behaviour);
        }
        return [.. found];
    }

    private void ReadTransition(XElement element)
    {
        var to = Text(element, "to") ?? "";
        if (states.Find(s => s.State.FullName == to).State is not { } target)
        {
            Tell(element, $"there is no state {to}");
            return;
        }
        CheckWords(element, "from", "to", "when", "after", "fade");
        if (ReadConditions(element) is not { } when) return;
        // Without a condition it waits for the end.
        var way = new Way(target, when, Number(element, "after") ?? (when.Length == 0 ? 1 : 0), Number(element, "fade") ?? target.Fade);
        foreach (var from in (Text(element, "from") ?? "any").Split(',', StringSplitOptions.TrimEntries))
        {
            var isKnown = from == "any";
            foreach (var (_, state) in states)
            {
                if (from != "any" && state.FullName != from && !(state.Group + ".").StartsWith(from + ".")) continue;
                isKnown = true;
                if (state != target && state.Layer == target.Layer) state.Ways.Add(way);
            }
            if (!isKnown) Tell(element, $"there is neither a state nor a group {from}");
        }
    }

    /// <summary>A state that names its own condition is entered from everywhere outside its group.</summary>
    private void ReadEntry(XElement element, MachineState target)
    {
        if (element.Attribute("when") == null || ReadConditions(element) is not { } when) return;
        var way = new Way(target, when, 0, target.Fade);
        foreach (var (_, state) in states)
        {
            var isInside = target.Group != "" && (state.Group + ".").StartsWith(target.Group + ".");
            if (state != target && state.Layer == target.Layer && !isInside) state.Ways.Add(way);
        }
    }

    /// <summary>Null when one can't be read: a way with fewer conditions would stand open.</summary>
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
                Tell(element, $"\"{parts[i]}\" is no condition");
                return null;
            }
            if (Parameter(element, name) is not (>= 0 and var parameter)) return null;
            conditions[i] = new Condition(parameter, words[1], value);
        }
        return conditions;
    }

    private int Parameter(XElement element, string name)
    {
        if (machine.Parameters.TryGetValue(name, out var index)) return index;
        Tell(element, $"there is no parameter {name}");
        return -1;
    }

    private void CheckWords(XElement element, params ReadOnlySpan<string> known)
    {
        foreach (var attribute in element.Attributes())
        {
            if (!known.Contains(attribute.Name.LocalName)) Tell(element, $"{element.Name.LocalName} has no {attribute.Name.LocalName}");
        }
    }

    private static string? Text(XElement element, string name) => element.Attribute(name)?.Value;

    private float? Number(XElement element, string name)
    {
        if (Text(element, name) is not { } text) return null;
        if (FieldText.TryParseNumber(text, out var number)) return number;
        Tell(element, $"\"{text}\" is no number");
        return null;
    }

    private void Tell(XElement element, string fault) => Log.Error($"{file.Name}({((IXmlLineInfo)element).LineNumber}): {fault}");
}
