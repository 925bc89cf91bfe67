using System.Diagnostics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The GPU copies of pictures. A file is loaded in the background when it is first drawn; until then the picture is invisible.</summary>
internal sealed unsafe class TextureCache
{
    private sealed class TextureCopy
    {
        public uint Texture;
        public int Version;
        public bool IsRead;
        public bool UsesMipmaps;

        ~TextureCopy()
        {
            if (Texture != 0) DiscardedGpuResources.AddTexture(Texture);
        }
    }

    private const double MinUploadMilliseconds = 10, MinUploadMillisecondsWhileWaiting = 25;
    /// <summary>A slow machine draws few frames, so it spends this fraction of each on uploads. After a long pause, the limit applies.</summary>
    private const double UploadFractionOfFrame = 0.25, MaxUploadMilliseconds = 250;

    private readonly System.Collections.Concurrent.ConcurrentQueue<(TextureCopy Copy, Raylib_cs.Image Image)> loadedImages = new();
    private int pendingImages;
    private long lastFrame = Stopwatch.GetTimestamp();

    public TextureCache() => Picture.Reader = picture => Of(picture);

    /// <summary>Whether all requested pictures are loaded.</summary>
    public bool AllLoaded => pendingImages == 0;

    /// <summary>The texture of a picture; 0 while it is still loading.</summary>
    public uint Of(Picture picture)
    {
        if (picture.Pixels != null) return UploadGenerated(picture);
        if (picture.DeviceData is TextureCopy existingCopy) return existingCopy.Texture;
        picture.DeviceData = StartLoading(picture.Path);
        return 0;
    }

    /// <summary>The texture of a picture that may be drawn at any size: with mipmaps, and clamped so that opposite edges don't blend.</summary>
    public uint WithMipmaps(Picture picture)
    {
        var texture = Of(picture);
        if (texture == 0 || picture.Pixels != null) return texture;
        if (picture.DeviceData is not TextureCopy { UsesMipmaps: false } copy) return texture;
        copy.UsesMipmaps = true;
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }

    /// <summary>Whether loading has finished, successfully or not. The first call starts loading.</summary>
    public bool IsLoaded(Picture picture) => Of(picture) != 0 || picture.DeviceData is TextureCopy { IsRead: true };

    private TextureCopy StartLoading(string path)
    {
        var copy = new TextureCopy();
        pendingImages++;
        Task.Run(() => loadedImages.Enqueue((copy, PictureFile.Read(path))));
        return copy;
    }

    /// <summary>A picture that the game generates itself, one byte per pixel.</summary>
    private static uint UploadGenerated(Picture picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            if (picture.DeviceData is not TextureCopy copy)
            {
                copy = new TextureCopy { Version = picture.Version };
                picture.DeviceData = copy;
                copy.Texture = Rlgl.LoadTexture(pixels, picture.Width, picture.Height, PixelFormat.UncompressedGrayscale, 1);
                SetLinearFilter(copy.Texture);
            }
            if (copy.Version == picture.Version) return copy.Texture;
            copy.Version = picture.Version;
            Rlgl.UpdateTexture(copy.Texture, 0, 0, picture.Width, picture.Height, PixelFormat.UncompressedGrayscale, pixels);
            return copy.Texture;
        }
    }

    private static void SetLinearFilter(uint texture)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    /// <summary>
    /// Uploads pictures that were loaded in the background, for longer while a screen waits for them. The rest is left to the next frames, so
    /// that input and sound go on.
    /// </summary>
    public void UploadLoaded(bool isWaiting)
    {
        DiscardedGpuResources.Free();
        var start = Stopwatch.GetTimestamp();
        var frameBudget = Stopwatch.GetElapsedTime(lastFrame, start).TotalMilliseconds * UploadFractionOfFrame;
        var budget = Math.Clamp(frameBudget, isWaiting ? MinUploadMillisecondsWhileWaiting : MinUploadMilliseconds, MaxUploadMilliseconds);
        lastFrame = start;
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < budget && loadedImages.TryDequeue(out var loadedImage))
        {
            pendingImages--;
            loadedImage.Copy.IsRead = true;
            var image = loadedImage.Image;
            if (image.Data == null) continue;
            loadedImage.Copy.Texture = Mipmaps.Upload(image);
            SetLinearFilter(loadedImage.Copy.Texture);
            Raylib.UnloadImage(image);
        }
    }
}
