using System.Text;

namespace Engine;

/// <summary>A running request to a web server. It completes at the start of a frame; a routine can wait for it.</summary>
public sealed class WebRequest : IOperation
{
    private const int MaxResponseBytes = 256 << 20;

    private readonly int generation = MainThread.Generation;

    public bool IsDone { get; private set; }
    /// <summary>From 0 to 1; stays at 0 until the end when the server doesn't tell the size.</summary>
    public float Progress { get; private set; }
    /// <summary>Why there is no answer; null when all went well.</summary>
    public string? Error { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    internal void Refuse(string error) => MainThread.Post(generation, () => Finish([], error));

    internal async Task Run(HttpClient client, HttpRequestMessage request)
    {
        using (request)
        {
            try
            {
                const HttpCompletionOption early = HttpCompletionOption.ResponseHeadersRead;
                using var answer = await client.SendAsync(request, early).ConfigureAwait(false);
                var bytes = await Read(answer).ConfigureAwait(false);
                var error = answer.IsSuccessStatusCode ? null : $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
                MainThread.Post(generation, () => Finish(bytes, error));
            }
            catch (Exception error)
            {
                // Unusual addresses can cause any exception, and the caller always needs an answer.
                Refuse(error.Message);
            }
        }
    }

    private async Task<byte[]> Read(HttpResponseMessage answer)
    {
        var size = answer.Content.Headers.ContentLength;
        using var from = await answer.Content.ReadAsStreamAsync().ConfigureAwait(false);
        using var to = new MemoryStream();
        var part = new byte[64 * 1024];
        for (int read; (read = await from.ReadAsync(part).ConfigureAwait(false)) > 0;)
        {
            if (to.Length + read > MaxResponseBytes) throw new IOException("the answer is too large");
            to.Write(part, 0, read);
            if (size > 0) Progress = Math.Min((float)to.Length / size.Value, 0.99f);
        }
        return to.ToArray();
    }

    private void Finish(byte[] bytes, string? error)
    {
        Bytes = bytes;
        Error = error;
        Progress = 1;
        IsDone = true;
    }
}
