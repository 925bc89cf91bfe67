using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads machines. Each error is logged with its file and line, and reading goes on. A machine with a <c>base</c> inherits everything from
/// it: a state of the same name only says what differs, and <c>Instead</c> replaces a behaviour wherever the base uses it.
/// </summary>
internal sealed partial class MachineReader
{
    private readonly Machine machine;
    /// <summary>The machine's own file, then its bases.</summary>
    private readonly List<TemplateFile> files = [];
    private readonly List<(StateElements Elements, MachineState State)> states = [];

    public static Machine Read(string path, TemplateFile file) => new MachineReader(path, file).machine;

    private MachineReader(string path, TemplateFile file)
    {
        machine = new Machine { Path = path };
        FindFiles(file);
        var layers = new List<MachineLayer> { new() };
        // Read the bases first, so that their states keep their order; the machine's own are added to them.
        for (var i = files.Count - 1; i >= 0; i--)
        {
            var root = files[i].Root;
            foreach (var element in root.Elements())
            {
                if (element.Name.LocalName is "Int" or "Float") ReadParameter(element);
            }
            ReadStates(root, layers[0], layerIndex: 0, inheritedBehaviours: []);
            foreach (var element in root.Elements("Layer"))
            {
                var joint = Text(element, "joint");
                var layerIndex = layers.FindIndex(1, layer => layer.Joint == joint);
                if (layerIndex < 0)
                {
                    layerIndex = layers.Count;
                    layers.Add(new MachineLayer { Joint = joint });
                }
                ReadStates(element, layers[layerIndex], layerIndex, inheritedBehaviours: []);
            }
        }
        if (layers.TrueForAll(layer => layer.States.Count > 0)) machine.Layers = [.. layers];
        else LogError(file.Root, "a machine needs a state in each layer");
        // Read the transitions last, because they may lead to states further down. The machine's own come before those of its bases.
        foreach (var element in files.SelectMany(f => f.Root.Descendants("Transition"))) ReadTransition(element);
        foreach (var (elements, state) in states) ReadEntryTransitions(elements, state);
    }

    private void FindFiles(TemplateFile? file)
    {
        while (file != null)
        {
            files.Add(file);
            if (Text(file.Root, "base") is not { } path) return;
            file = Content.TemplateFile(path);
            if (file != null && !files.Contains(file)) continue;
            LogError(files[^1].Root, file == null ? $"there is no machine {path}" : $"{path} builds on itself");
            return;
        }
    }

    /// <summary>Everything that describes a state: first in the machines that derive from this file, then here.</summary>
    private StateElements ElementsOf(XElement element, string fullName)
    {
        var elements = new List<XElement>();
        foreach (var file in files)
        {
            if (file == FileOf(element)) break;
            elements.AddRange(file.Root.Descendants("State").Where(state => FullName(state) == fullName));
        }
        return new StateElements([.. elements, element]);
    }

    private static string FullName(XElement element)
    {
        var name = Text(element, "name") ?? "";
        for (var group = element.Parent; group is { Name.LocalName: "Group" }; group = group.Parent)
        {
            if (Text(group, "name") is { } groupName) name = $"{groupName}.{name}";
        }
        return name;
    }

    private void ReadParameter(XElement element)
    {
        var name = Text(element, "name") ?? "";
        var value = Number(element, "value") ?? 0;
        if (machine.Parameters.TryGetValue(name, out var index))
        {
            machine.StartValues[index] = value;
            return;
        }
        machine.Parameters[name] = machine.StartValues.Count;
        machine.StartValues.Add(value);
    }

    private void ReadStates(XElement parent, MachineLayer layer, int layerIndex, int[] inheritedBehaviours)
    {
        int[] behaviours = [.. inheritedBehaviours, .. ReadBehavioursAndClips(parent)];
        foreach (var element in parent.Elements())
        {
            if (element.Name.LocalName == "Group") ReadStates(element, layer, layerIndex, behaviours);
            if (element.Name.LocalName == "State") ReadState(element, layer, layerIndex, behaviours);
        }
    }

    private void ReadState(XElement element, MachineLayer layer, int layerIndex, int[] inheritedBehaviours)
    {
        CheckAttributes(element, "name", "clip", "length", "loop", "speed", "fade", "anywhere", "by", "when");
        var name = Text(element, "name") ?? "";
        var fullName = FullName(element);
        if (name == "") LogError(element, "a state needs a name");
        // This state was already read at an earlier element, together with this one.
        if (states.Exists(readState => readState.State.FullName == fullName && readState.Elements.Includes(element))) return;
        var elements = ElementsOf(element, fullName);
        var motion = elements.Motion;
        var stateBehaviours = ReadBehavioursAndClips(elements.Behaviours);
        var state = new MachineState
        {
            Name = name,
            FullName = fullName,
            Group = fullName == name ? "" : fullName[..^(name.Length + 1)],
            Layer = layerIndex,
            Index = states.Count,
            Clip = Text(motion, "clip"),
            Length = Number(elements, "length"),
            Loops = elements.WithAttribute("loop") is { } loopElement ? Text(loopElement, "loop") == "true" : null,
            Speed = Number(elements, "speed") ?? 1,
            Fade = Number(elements, "fade") ?? 0,
            HasPhaseOffset = elements.WithAttribute("anywhere") is { } offsetElement && Text(offsetElement, "anywhere") == "true",
            PickParameterIndex = Text(motion, "by") is { } parameterName ? ParameterIndex(motion, parameterName) : -1,
            Behaviours = [.. inheritedBehaviours, .. stateBehaviours],
        };
        ReadPicksAndCalls(motion, elements.Calls, state);
        layer.States.Add(state);
        states.Add((elements, state));
    }

    private void ReadPicksAndCalls(XElement motion, XElement calls, MachineState state)
    {
        foreach (var pick in motion.Elements("Pick"))
        {
            if (state.PickParameterIndex >= 0) state.Picks.Add((Number(pick, "at") ?? 0, Text(pick, "clip") ?? ""));
            else LogError(pick, "the state names no parameter that picks a clip");
        }
        foreach (var call in calls.Elements("Call"))
        {
            if (NamedCall.TryParse(Text(call, "method") ?? "", out var method)) state.Calls.Add((Number(call, "at") ?? 0, method));
            else LogError(call, "a call needs a method");
        }
    }

    /// <summary>
    /// Adds the behaviours and key clips directly below an element to the machine. Returns the indices of the behaviours.
    /// </summary>
    private int[] ReadBehavioursAndClips(XElement parent)
    {
        var indices = new List<int>();
        foreach (var element in parent.Elements())
        {
            var tag = element.Name.LocalName;
            if (!StateElements.IsBehaviour(element) && tag != "Clip") continue;
            if (FindReplacement(element) is { } replacement)
            {
                indices.AddRange(ReadBehavioursAndClips(replacement));
                continue;
            }
            if (tag == "Clip")
            {
                if (KeyClip.Read(element, LogError) is { } clip) machine.Clips[clip.Name] = clip;
                continue;
            }
            if (ComponentType.FindBehaviour(tag) is not { } type)
            {
                LogError(element, $"there is no state behaviour {tag}");
                continue;
            }
            var behaviour = (StateBehaviour)Activator.CreateInstance(type)!;
            TemplateReader.ReadFields(behaviour, element, FileOf(element));
            indices.Add(machine.Behaviours.Count);
            machine.Behaviours.Add(behaviour);
        }
        return [.. indices];
    }

    /// <summary>The element that replaces a behaviour inherited from a base; null if there is none.</summary>
    private XElement? FindReplacement(XElement behaviour)
    {
        var fileIndex = files.FindIndex(file => file.Root == behaviour.Document!.Root);
        for (var i = 0; i < fileIndex; i++)
        {
            foreach (var replacement in files[i].Root.Elements("Instead"))
            {
                if (Text(replacement, "of") == behaviour.Name.LocalName) return replacement;
            }
        }
        return null;
    }

    private int ParameterIndex(XElement element, string name)
    {
        if (machine.Parameters.TryGetValue(name, out var index)) return index;
        LogError(element, $"there is no parameter {name}");
        return -1;
    }

    private void CheckAttributes(XElement element, params ReadOnlySpan<string> allowedNames)
    {
        foreach (var attribute in element.Attributes())
        {
            if (!allowedNames.Contains(attribute.Name.LocalName)) LogError(element, $"{element.Name.LocalName} has no {attribute.Name.LocalName}");
        }
    }

    private static string? Text(XElement element, string name) => element.Attribute(name)?.Value;

    private float? Number(XElement element, string name)
    {
        if (Text(element, name) is not { } text) return null;
        if (FieldText.TryParseNumber(text, out var number)) return number;
        LogError(element, $"\"{text}\" is no number");
        return null;
    }

    private float? Number(StateElements elements, string name) => elements.WithAttribute(name) is { } element ? Number(element, name) : null;

    private TemplateFile FileOf(XElement element) => files.Find(file => file.Root == element.Document!.Root)!;

    private void LogError(XElement element, string message)
        => Log.Error($"{FileOf(element).Name}({((IXmlLineInfo)element).LineNumber}): {message}");
}
