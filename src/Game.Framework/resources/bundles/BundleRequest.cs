namespace Game.Framework;

/// <summary>A download from the content server, which is a web address or a local folder.</summary>
internal sealed class BundleRequest : IOperation
{
    private readonly WebRequest? webRequest;
    private readonly Task<byte[]>? fileTask;

    public BundleRequest(string address)
    {
        if (GetLocalPath(address) is { } path) fileTask = Task.Run(() => File.ReadAllBytes(path));
        else webRequest = Web.Get(address);
    }

    public bool IsDone => webRequest?.IsDone ?? fileTask!.IsCompleted;
    public float Progress => webRequest?.Progress ?? 0;
    public string? Error => webRequest != null ? webRequest.Error : fileTask!.Exception?.InnerException?.Message;
    public byte[] Bytes => webRequest?.Bytes ?? fileTask!.Result;

    /// <summary>The local path of a file address; null for a web address.</summary>
    public static string? GetLocalPath(string address)
        => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsFile ? uri.LocalPath : null;
}
