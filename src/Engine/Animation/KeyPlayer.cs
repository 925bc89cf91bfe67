namespace Engine;

/// <summary>
/// Animates fields of the objects below an animator. Fields that the playing clip doesn't animate keep the template's value.
/// </summary>
internal sealed class KeyPlayer
{
    private readonly List<KeyTarget> targets = [];
    private int fades;

    public KeyPlayer(SceneObject root, IEnumerable<KeyClip> clips)
    {
        foreach (var track in clips.SelectMany(clip => clip.Tracks))
        {
            var target = targets.Find(known => known.Path == track.TargetPath);
            if (target == null)
            {
                if ((track.TargetPath == "." ? root : root.Find(track.TargetPath)) is not { } obj)
                {
                    Log.Error($"{root} has no {track.TargetPath} to be moved by its animator");
                    continue;
                }
                targets.Add(target = new KeyTarget(track.TargetPath, obj));
            }
            target.Use(track);
        }
    }

    public void Show(LayerPlayer[] layers)
    {
        var (share, count) = (1f, 0);
        foreach (var layer in layers) (share, count) = (MathF.Min(share, layer.Share), count + layer.Fades);
        foreach (var target in targets)
        {
            if (!target.Object.Exists()) continue;
            if (count != fades) target.CaptureBlendStart();
            target.Show(layers, share);
        }
        fades = count;
    }
}
