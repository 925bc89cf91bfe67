namespace Engine;

/// <summary>
/// Animates fields of the objects below an animator. Fields that the playing clip doesn't animate keep the template's value.
/// </summary>
internal sealed class KeyPlayer
{
    private readonly List<KeyTarget> targets = [];
    private int blendCount;

    public KeyPlayer(SceneObject root, IEnumerable<KeyClip> clips)
    {
        foreach (var track in clips.SelectMany(clip => clip.Tracks))
        {
            var target = targets.Find(existing => existing.Path == track.TargetPath);
            if (target == null)
            {
                var obj = track.TargetPath == "." ? root : root.Find(track.TargetPath);
                if (obj == null)
                {
                    Log.Error($"{root} has no {track.TargetPath}, which its animator should move");
                    continue;
                }
                target = new KeyTarget(track.TargetPath, obj);
                targets.Add(target);
            }
            target.AddTrack(track);
        }
    }

    public void AnimateTargets(LayerPlayer[] layers)
    {
        var blendProgress = 1f;
        var currentBlendCount = 0;
        foreach (var layer in layers)
        {
            blendProgress = MathF.Min(blendProgress, layer.BlendProgress);
            currentBlendCount += layer.BlendCount;
        }
        foreach (var target in targets)
        {
            if (!target.Object.Exists()) continue;
            if (currentBlendCount != blendCount) target.CaptureBlendStart();
            target.Animate(layers, blendProgress);
        }
        blendCount = currentBlendCount;
    }
}
