namespace Engine;

/// <summary>Something that is being loaded in the background. Its answer comes on the main thread.</summary>
public sealed class Loading<T> : IOperation where T : class
{
    public bool IsDone { get; private set; }
    /// <summary>What was loaded; null until then, and when there is no such thing.</summary>
    public T? Result { get; private set; }

    internal void Finish(T? result)
    {
        Result = result;
        IsDone = true;
    }
}
