using System.Numerics;

namespace Engine;

/// <summary>An object that key clips animate, with the values that the template gave it.</summary>
internal sealed class KeyTarget
{
    private static readonly int ChannelCount = Enum.GetValues<KeyChannel>().Length;

    private readonly UIRect? rect;
    private readonly Image? image;
    private readonly SpriteRenderer? renderer;
    private readonly PlacePart? placePart;
    private Component? fadeTarget;
    private Component? tintTarget;

    private readonly bool[] isUsed = new bool[ChannelCount];
    private readonly float[] restValues = new float[ChannelCount];
    private readonly float[] currentValues = new float[ChannelCount];
    private readonly float[] blendStartValues = new float[ChannelCount];
    private readonly Vector3 restPosition;
    private readonly Quaternion restRotation;
    private readonly Vector3 restScale;
    private readonly bool isShownAtRest;
    private readonly Sprite? restSprite;
    private bool animatesVisibility;
    private bool animatesSprites;

    public string Path { get; }
    public SceneObject Object { get; }

    public KeyTarget(string path, SceneObject obj)
    {
        Path = path;
        Object = obj;
        rect = obj.Transform as UIRect;
        image = obj.Get<Image>();
        renderer = obj.Get<SpriteRenderer>();
        placePart = obj.Get<PlacePart>();
        restPosition = rect == null ? obj.Transform.LocalPosition : new Vector3(rect.AnchoredPosition, rect.LocalPosition.Z);
        restRotation = obj.Transform.LocalRotation;
        restScale = obj.Transform.LocalScale;
        isShownAtRest = obj.ActiveSelf;
        restSprite = image?.sprite ?? renderer?.sprite;
        SetRestValue(KeyChannel.ScaleX, 1);
        SetRestValue(KeyChannel.ScaleY, 1);
        SetRestValue(KeyChannel.Fill, image?.fillAmount ?? 1);
        SetRestValue(KeyChannel.Phase, placePart?.phase ?? 0);
    }

    public void AddTrack(KeyTrack track)
    {
        for (var i = 0; i < ChannelCount; i++) isUsed[i] |= track.Curves[i] != null;
        animatesVisibility |= track.VisibilityKeys.Length > 0;
        animatesSprites |= track.SpriteKeys.Length > 0;
        // Look for them only when needed: asking a renderer for its color gives it a material of its own.
        if (fadeTarget == null && isUsed[(int)KeyChannel.Alpha]) FindFadeTarget();
        if (tintTarget == null && isUsed[(int)KeyChannel.Red]) FindTintTarget();
    }

    private void FindFadeTarget()
    {
        fadeTarget = Fading.PartOf(Object);
        if (fadeTarget != null) SetRestValue(KeyChannel.Alpha, Fading.Alpha(fadeTarget));
    }

    private void FindTintTarget()
    {
        tintTarget = Object.Get<Graphic>() ?? (Component?)Object.Get<Renderer>();
        var tint = tintTarget == null ? Color.White : Fading.Tint(tintTarget);
        SetRestValue(KeyChannel.Red, tint.R);
        SetRestValue(KeyChannel.Green, tint.G);
        SetRestValue(KeyChannel.Blue, tint.B);
    }

    private void SetRestValue(KeyChannel channel, float value)
    {
        restValues[(int)channel] = value;
        currentValues[(int)channel] = value;
    }

    /// <summary>Remembers the current values, from which the next clip is blended in.</summary>
    public void CaptureBlendStart() => currentValues.CopyTo(blendStartValues, 0);

    public void Animate(LayerPlayer[] layers, float blendProgress)
    {
        var changedChannels = 0;
        for (var i = 0; i < ChannelCount; i++)
        {
            if (!isUsed[i]) continue;
            var value = EvaluateChannel(layers, i);
            if (blendProgress < 1) value = blendStartValues[i] + (value - blendStartValues[i]) * blendProgress;
            if (value == currentValues[i]) continue;
            currentValues[i] = value;
            changedChannels |= 1 << i;
        }
        if (changedChannels != 0) ApplyChannels(changedChannels);
        if (animatesSprites) ShowSprite(layers);
        if (animatesVisibility) ShowOrHide(layers);
    }

    private float EvaluateChannel(LayerPlayer[] layers, int channel)
    {
        for (var i = layers.Length - 1; i >= 0; i--)
        {
            if (TrackOf(layers[i])?.Curves[channel] is { } curve) return curve.Evaluate(layers[i].ClipTime);
        }
        return restValues[channel];
    }

    private KeyTrack? TrackOf(LayerPlayer layer)
    {
        if (layer.Motion.KeyClip == null) return null;
        foreach (var track in layer.Motion.KeyClip.Tracks)
        {
            if (track.TargetPath == Path) return track;
        }
        return null;
    }

    private void ShowSprite(LayerPlayer[] layers)
    {
        var sprite = restSprite;
        foreach (var layer in layers)
        {
            if (TrackOf(layer) is { SpriteKeys.Length: > 0 } track) sprite = KeyTrack.ValueAt(track.SpriteKeys, layer.ClipTime);
        }
        if (image != null) image.sprite = sprite;
        else if (renderer != null) renderer.sprite = sprite;
    }

    private void ShowOrHide(LayerPlayer[] layers)
    {
        var isShown = isShownAtRest;
        foreach (var layer in layers)
        {
            if (TrackOf(layer) is { VisibilityKeys.Length: > 0 } track) isShown = KeyTrack.ValueAt(track.VisibilityKeys, layer.ClipTime);
        }
        Object.SetActive(isShown);
    }

    private void ApplyChannels(int changedChannels)
    {
        var transform = Object.Transform;
        if (HasChanged(KeyChannel.X) || HasChanged(KeyChannel.Y) || HasChanged(KeyChannel.Z))
        {
            var position = restPosition + new Vector3(ValueOf(KeyChannel.X), ValueOf(KeyChannel.Y), ValueOf(KeyChannel.Z));
            if (rect == null)
            {
                transform.LocalPosition = position;
            }
            else
            {
                rect.AnchoredPosition = new Vector2(position.X, position.Y);
                rect.LocalPosition = rect.LocalPosition with { Z = position.Z };
            }
        }
        if (HasChanged(KeyChannel.ScaleX) || HasChanged(KeyChannel.ScaleY))
        {
            transform.LocalScale = restScale * new Vector3(ValueOf(KeyChannel.ScaleX), ValueOf(KeyChannel.ScaleY), 1);
        }
        if (HasChanged(KeyChannel.Angle))
        {
            transform.LocalRotation = restRotation * EulerAngles.ToQuaternion(new Vector3(0, 0, ValueOf(KeyChannel.Angle)));
        }
        if (HasChanged(KeyChannel.Fill) && image != null) image.fillAmount = ValueOf(KeyChannel.Fill);
        if (HasChanged(KeyChannel.Phase) && placePart != null) placePart.phase = ValueOf(KeyChannel.Phase);
        if (HasChanged(KeyChannel.Alpha) && fadeTarget != null) Fading.SetAlpha(fadeTarget, ValueOf(KeyChannel.Alpha));
        var hasNewTint = HasChanged(KeyChannel.Red) || HasChanged(KeyChannel.Green) || HasChanged(KeyChannel.Blue);
        if (hasNewTint && tintTarget != null)
        {
            var alpha = Fading.Alpha(tintTarget);
            Fading.SetTint(tintTarget, new Color(ValueOf(KeyChannel.Red), ValueOf(KeyChannel.Green), ValueOf(KeyChannel.Blue), alpha));
        }

        bool HasChanged(KeyChannel channel) => (changedChannels & (1 << (int)channel)) != 0;
        float ValueOf(KeyChannel channel) => currentValues[(int)channel];
    }
}
