namespace Engine;

/// <summary>Marks components whose objects have a rectangle. Subclasses inherit it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiresRectAttribute : Attribute;
