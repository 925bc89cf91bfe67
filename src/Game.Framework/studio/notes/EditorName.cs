namespace Game.Framework;

/// <summary>The name that a tool displays for a setting. The game doesn't read it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EditorName(string name, bool showSaveLoadBtn = false) : Attribute
{
    public readonly string cnName = name;
    public readonly bool showSaveLoadBtn = showSaveLoadBtn;
    public bool enable = true;
    public bool visible = true;
}
