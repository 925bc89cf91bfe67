namespace Engine;

/// <summary>A resource that is being loaded in the background. The result arrives on the main thread.</summary>
public sealed class Loading<T> : IOperation where T : class
{
    public bool IsDone { get; private set; }
    /// <summary>The loaded resource; null until loading is done, and if there is no such resource.</summary>
    public T? Result { get; private set; }

    internal void Finish(T? result)
    {
        Result = result;
        IsDone = true;
    }
}
