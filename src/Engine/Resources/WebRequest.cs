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

    internal void Fail(string error) => MainThread.Post(generation, () => Finish([], error));

    internal async Task SendAsync(HttpClient client, HttpRequestMessage request)
    {
        using (request)
        {
            try
            {
                const HttpCompletionOption completion = HttpCompletionOption.ResponseHeadersRead;
                using var response = await client.SendAsync(request, completion).ConfigureAwait(false);
                var bytes = await ReadBodyAsync(response).ConfigureAwait(false);
                var error = response.IsSuccessStatusCode ? null : $"{(int)response.StatusCode} {response.ReasonPhrase}";
                MainThread.Post(generation, () => Finish(bytes, error));
            }
            catch (Exception error)
            {
                // Unusual addresses can cause any exception, and the caller always needs an answer.
                Fail(error.Message);
            }
        }
    }

    private async Task<byte[]> ReadBodyAsync(HttpResponseMessage response)
    {
        var contentLength = response.Content.Headers.ContentLength;
        using var responseStream = await response.Content.ReadAsStreamAsync().ConfigureAwait(false);
        using var body = new MemoryStream();
        var buffer = new byte[64 * 1024];
        while (true)
        {
            var byteCount = await responseStream.ReadAsync(buffer).ConfigureAwait(false);
            if (byteCount == 0) return body.ToArray();
            if (body.Length + byteCount > MaxResponseBytes) throw new IOException("the answer is too large");
            body.Write(buffer, 0, byteCount);
            if (contentLength > 0) Progress = Math.Min((float)body.Length / contentLength.Value, 0.99f);
        }
    }

    private void Finish(byte[] bytes, string? error)
    {
        Bytes = bytes;
        Error = error;
        Progress = 1;
        IsDone = true;
    }
}
