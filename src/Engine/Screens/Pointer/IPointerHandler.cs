namespace Engine;

/// <summary>Whoever hears of the pointer. An event goes to the topmost object, or else to its nearest ancestor that handles it.</summary>
public interface IPointerHandler;
