namespace Engine;

/// <summary>
/// The handlers of an event such as a click: first the methods that a template binds, then those added by code, in order. Handlers added or
/// removed while it runs take effect the next time.
/// </summary>
public sealed class ActionList : ActionListBase
{
    private Action[] handlers = [];

    public void Add(Action handler) => handlers = [.. handlers, handler];

    /// <summary>Removes the last equal handler.</summary>
    public void Remove(Action handler) => handlers = Without(handlers, handler);

    /// <summary>Removes all that code has added.</summary>
    public void Clear() => handlers = [];

    public void Invoke()
    {
        var currentHandlers = handlers;
        foreach (var call in BoundCalls) call.Invoke(null);
        foreach (var handler in currentHandlers)
        {
            try
            {
                handler();
            }
            catch (Exception error)
            {
                LogError(handler, error);
            }
        }
    }
}

/// <summary>The handlers of an event that passes a value, such as a toggle's state, a slider's value or a text.</summary>
public sealed class ActionList<T> : ActionListBase
{
    private Action<T>[] handlers = [];

    internal override Type ArgumentType => typeof(T);

    public void Add(Action<T> handler) => handlers = [.. handlers, handler];

    /// <summary>Removes the last equal handler.</summary>
    public void Remove(Action<T> handler) => handlers = Without(handlers, handler);

    /// <summary>Removes all that code has added.</summary>
    public void Clear() => handlers = [];

    public void Invoke(T value)
    {
        var currentHandlers = handlers;
        if (BoundCalls.Length > 0)
        {
            object? boxed = value;
            foreach (var call in BoundCalls) call.Invoke(boxed);
        }
        foreach (var handler in currentHandlers)
        {
            try
            {
                handler(value);
            }
            catch (Exception error)
            {
                LogError(handler, error);
            }
        }
    }
}

public abstract class ActionListBase
{
    internal BoundCall[] BoundCalls = [];

    internal virtual Type? ArgumentType => null;

    private protected static TAction[] Without<TAction>(TAction[] handlers, TAction handler) where TAction : Delegate
    {
        var index = Array.LastIndexOf(handlers, handler);
        return index < 0 ? handlers : [.. handlers[..index], .. handlers[(index + 1)..]];
    }

    private protected static void LogError(Delegate handler, Exception error)
        => Log.Error($"{handler.Target ?? handler.Method.DeclaringType}, {handler.Method.Name}: {error}");
}
