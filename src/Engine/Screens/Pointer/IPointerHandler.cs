namespace Engine;

/// <summary>
/// The base of all pointer handlers. An event goes to the topmost object under the pointer, or else to its nearest ancestor that handles
/// it.
/// </summary>
public interface IPointerHandler;
