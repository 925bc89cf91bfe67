namespace Engine;

public static partial class Content
{
    private static readonly Cache<Machine> Machines = new();

    /// <summary>The states of an animator by path ("Animators/Hero"), read once and shared.</summary>
    public static Machine? Machine(string path)
    {
        if (Machines.TryGet(path, out var cachedMachine)) return cachedMachine;
        if (TemplateFile(path) is { } file) return Machines.Set(path, MachineReader.Read(path, file));
        if (FindFile(path, ".xml") == null) LogMissing("machine", path);
        return Machines.Set(path, null);
    }
}
