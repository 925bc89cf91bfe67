namespace Game.Framework;

/// <summary>A file of the content server on its way, from the web or from a folder of this computer.</summary>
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

    /// <summary>Null for an address of the web.</summary>
    public static string? FolderOf(string address)
        => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.IsFile ? uri.LocalPath : null;
}
