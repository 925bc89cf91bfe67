using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// A whole file in memory, because on Windows the windowing library can't open files whose path contains non-English letters. Empty if the
/// file can't be read.
/// </summary>
internal sealed unsafe class FileBytes : IDisposable
{
    public byte* First { get; private set; }
    public int Length { get; private set; }

    public FileBytes(string path)
    {
        try
        {
            using var file = File.OpenHandle(path);
            var length = (int)RandomAccess.GetLength(file);
            First = (byte*)NativeMemory.Alloc((nuint)length);
            while (Length < length)
            {
                var count = RandomAccess.Read(file, new Span<byte>(First + Length, length - Length), Length);
                if (count == 0) break;
                Length += count;
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Length = 0;
        }
    }

    public void Dispose()
    {
        NativeMemory.Free(First);
        First = null;
    }
}
