using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Plays what <see cref="Sounds"/> says is playing. Without a sound device the game runs silently.</summary>
internal sealed class DeviceSound : IDisposable
{
    private readonly List<DeviceVoice> playingVoices = [];
    private readonly Thread? feeder;
    private readonly bool isReady;
    private volatile bool isDisposed;

    public DeviceSound()
    {
        // Enough for a fifth of a second, in case a frame is slow.
        Raylib.SetAudioStreamBufferSizeDefault(8192);
        // Errors are reported below, in one line.
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        SoundLibrary.Silence();
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        isReady = Raylib.IsAudioDeviceReady();
        if (!isReady)
        {
            Log.Info("there is no sound device: the game plays silently");
            return;
        }
        SoundClip.Reader = MemoryVoice.Preload;
        feeder = new Thread(Feed) { IsBackground = true, Name = "sound" };
        feeder.Start();
    }

    /// <summary>Called after each step: starts, updates and stops sounds as the world's sources request.</summary>
    public void Step()
    {
        if (!isReady) return;
        lock (playingVoices)
        {
            foreach (var voice in Sounds.Voices)
            {
                if (voice.DeviceData != null) continue;
                var isStreamed = voice.Loops || voice.SeekCount > 0 || voice.Clip.Length > MemoryVoice.MaxSeconds;
                // Streaming begins once the file has been checked in the background; a damaged one is never played.
                if (isStreamed && voice.Clip.IsIntact is not { IsCompleted: true, Result: true }) continue;
                DeviceVoice newVoice = isStreamed ? new StreamVoice(voice) : new MemoryVoice(voice);
                voice.DeviceData = newVoice;
                playingVoices.Add(newVoice);
            }
            for (var i = playingVoices.Count - 1; i >= 0; i--)
            {
                if (playingVoices[i].Update()) continue;
                playingVoices[i].Free();
                playingVoices.RemoveAt(i);
            }
        }
    }

    public void Dispose()
    {
        if (!isReady) return;
        SoundClip.Reader = null;
        isDisposed = true;
        feeder!.Join();
        foreach (var voice in playingVoices) voice.Free();
        Raylib.CloseAudioDevice();
    }

    /// <summary>Long clips are fed by their own thread, so that a slow frame doesn't interrupt the music.</summary>
    private void Feed()
    {
        while (!isDisposed)
        {
            lock (playingVoices)
            {
                foreach (var voice in playingVoices) voice.Feed();
            }
            Thread.Sleep(15);
        }
    }
}
