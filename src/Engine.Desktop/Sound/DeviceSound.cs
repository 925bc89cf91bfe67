using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Plays what <see cref="Sounds"/> says is playing. Without a sound device the game runs silently.</summary>
internal sealed class DeviceSound : IDisposable
{
    private readonly List<DeviceVoice> playing = [];
    private readonly Thread? feeder;
    private readonly bool isReady;
    private volatile bool isOver;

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
        SoundClip.Reader = MemoryVoice.ReadAhead;
        feeder = new Thread(Feed) { IsBackground = true, Name = "sound" };
        feeder.Start();
    }

    /// <summary>Called after each step: starts, updates and stops sounds as the world's sources request.</summary>
    public void Step()
    {
        if (!isReady) return;
        lock (playing)
        {
            foreach (var voice in Sounds.Voices)
            {
                if (voice.Device != null) continue;
                var streams = voice.Loops || voice.Seeks > 0 || voice.Clip.Length > MemoryVoice.MaxSeconds;
                if (streams && voice.Clip.IsWhole is not { IsCompleted: true, Result: true }) continue;
                DeviceVoice made = streams ? new StreamVoice(voice) : new MemoryVoice(voice);
                voice.Device = made;
                playing.Add(made);
            }
            for (var i = playing.Count - 1; i >= 0; i--)
            {
                if (playing[i].Update()) continue;
                playing[i].Free();
                playing.RemoveAt(i);
            }
        }
    }

    public void Dispose()
    {
        if (!isReady) return;
        SoundClip.Reader = null;
        isOver = true;
        feeder!.Join();
        foreach (var voice in playing) voice.Free();
        Raylib.CloseAudioDevice();
    }

    /// <summary>Long clips are fed by their own thread, so that a slow frame doesn't interrupt the music.</summary>
    private void Feed()
    {
        while (!isOver)
        {
            lock (playing)
            {
                foreach (var voice in playing) voice.Feed();
            }
            Thread.Sleep(15);
        }
    }
}
