namespace Game.Framework;

/// <summary>A download from the content server, which is a web address or a local folder.</summary>
internal sealed class BundleRequest : IOperation
{
    private readonly WebRequest? web;
    private readonly Task<byte[]>? file;

    public BundleRequest(string address)
    {
        if (FolderOf(address) is { } path) file = Task.Run(() => File.ReadAllBytes(path));
        else web = Web.Get(address);
    }

    public bool IsDone => web?.IsDone ?? file!.IsCompleted;
    public float Progress => web?.Progress ?? 0;
    public string? Error => web != null ? web.Error : file!.Exception?.InnerException?.Message;
    public byte[] Bytes => web?.Bytes ?? file!.Result;

    /// <summary>The local path of a file address; null for a web address.</summary>
    public static string? FolderOf(string address)
        => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsFile ? uri.LocalPath : null;
}
