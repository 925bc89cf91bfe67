using System.Numerics;

namespace Engine;

/// <summary>An object that key clips animate, with the values that the template gave it.</summary>
internal sealed class KeyTarget
{
    private static readonly int Channels = Enum.GetValues<KeyChannel>().Length;

    private readonly UIRect? rect;
    private readonly Image? image;
    private readonly SpriteRenderer? renderer;
    private readonly PlacePart? part;
    private Component? fading;
    private Component? tinted;

    private readonly bool[] isUsed = new bool[Channels];
    private readonly float[] rest = new float[Channels];
    private readonly float[] now = new float[Channels];
    private readonly float[] before = new float[Channels];
    private readonly Vector3 restPlace;
    private readonly Quaternion restTurn;
    private readonly Vector3 restScale;
    private readonly bool restShown;
    private readonly Sprite? restSprite;
    private bool usesShown;
    private bool usesSprites;

    public string Path { get; }
    public SceneObject Object { get; }

    public KeyTarget(string path, SceneObject obj)
    {
        Path = path;
        Object = obj;
        rect = obj.Transform as UIRect;
        image = obj.Get<Image>();
        renderer = obj.Get<SpriteRenderer>();
        part = obj.Get<PlacePart>();
        restPlace = rect == null ? obj.Transform.LocalPosition : new Vector3(rect.AnchoredPosition, rect.LocalPosition.Z);
        restTurn = obj.Transform.LocalRotation;
        restScale = obj.Transform.LocalScale;
        restShown = obj.ActiveSelf;
        restSprite = image?.sprite ?? renderer?.sprite;
        Rest(KeyChannel.ScaleX, 1);
        Rest(KeyChannel.ScaleY, 1);
        Rest(KeyChannel.Fill, image?.fillAmount ?? 1);
        Rest(KeyChannel.Phase, part?.phase ?? 0);
    }

    public void Use(KeyTrack track)
    {
        for (var i = 0; i < Channels; i++) isUsed[i] |= track.Curves[i] != null;
        usesShown |= track.Shown.Length > 0;
        usesSprites |= track.Sprites.Length > 0;
        // Read only when needed: asking a renderer for its colour gives it a material of its own.
        if (fading == null && isUsed[(int)KeyChannel.Alpha] && Fading.PartOf(Object) is { } part)
        {
            fading = part;
            Rest(KeyChannel.Alpha, Fading.Alpha(part));
        }
        if (tinted != null || !isUsed[(int)KeyChannel.Red]) return;
        tinted = Object.Get<Graphic>() ?? (Component?)Object.Get<Renderer>();
        var tint = tinted == null ? Color.White : Fading.Tint(tinted);
        Rest(KeyChannel.Red, tint.R);
        Rest(KeyChannel.Green, tint.G);
        Rest(KeyChannel.Blue, tint.B);
    }

    private void Rest(KeyChannel channel, float value) => rest[(int)channel] = now[(int)channel] = value;

    /// <summary>Remembers the current values, from which the next clip is blended in.</summary>
    public void CaptureBlendStart() => now.CopyTo(before, 0);

    public void Show(LayerPlayer[] layers, float share)
    {
        var changed = 0;
        for (var i = 0; i < Channels; i++)
        {
            if (!isUsed[i]) continue;
            var value = Value(layers, i);
            if (share < 1) value = before[i] + (value - before[i]) * share;
            if (value == now[i]) continue;
            now[i] = value;
            changed |= 1 << i;
        }
        if (changed != 0) Apply(changed);
        if (usesSprites) ShowSprite(layers);
        if (usesShown) ShowOrHide(layers);
    }

    private float Value(LayerPlayer[] layers, int channel)
    {
        for (var i = layers.Length - 1; i >= 0; i--)
        {
            if (TrackOf(layers[i])?.Curves[channel] is { } curve) return curve.Evaluate(layers[i].ClipTime);
        }
        return rest[channel];
    }

    private KeyTrack? TrackOf(LayerPlayer layer)
    {
        if (layer.Motion.Keys == null) return null;
        foreach (var track in layer.Motion.Keys.Tracks)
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
            if (TrackOf(layer) is { Sprites.Length: > 0 } track) sprite = KeyTrack.At(track.Sprites, layer.ClipTime);
        }
        if (image != null) image.sprite = sprite;
        else if (renderer != null) renderer.sprite = sprite;
    }

    private void ShowOrHide(LayerPlayer[] layers)
    {
        var isShown = restShown;
        foreach (var layer in layers)
        {
            if (TrackOf(layer) is { Shown.Length: > 0 } track) isShown = KeyTrack.At(track.Shown, layer.ClipTime);
        }
        Object.SetActive(isShown);
    }

    private void Apply(int changed)
    {
        var transform = Object.Transform;
        if (Has(KeyChannel.X) || Has(KeyChannel.Y) || Has(KeyChannel.Z))
        {
            var place = restPlace + new Vector3(Of(KeyChannel.X), Of(KeyChannel.Y), Of(KeyChannel.Z));
            if (rect != null) rect.AnchoredPosition = new Vector2(place.X, place.Y);
            transform.LocalPosition = rect == null ? place : rect.LocalPosition with { Z = place.Z };
        }
        if (Has(KeyChannel.ScaleX) || Has(KeyChannel.ScaleY))
        {
            transform.LocalScale = restScale * new Vector3(Of(KeyChannel.ScaleX), Of(KeyChannel.ScaleY), 1);
        }
        if (Has(KeyChannel.Angle)) transform.LocalRotation = restTurn * EulerAngles.Rotation(new Vector3(0, 0, Of(KeyChannel.Angle)));
        if (Has(KeyChannel.Fill) && image != null) image.fillAmount = Of(KeyChannel.Fill);
        if (Has(KeyChannel.Phase) && part != null) part.phase = Of(KeyChannel.Phase);
        if (Has(KeyChannel.Alpha) && fading != null) Fading.SetAlpha(fading, Of(KeyChannel.Alpha));
        if (tinted == null || !(Has(KeyChannel.Red) || Has(KeyChannel.Green) || Has(KeyChannel.Blue))) return;
        Fading.SetTint(tinted, new Color(Of(KeyChannel.Red), Of(KeyChannel.Green), Of(KeyChannel.Blue), Fading.Alpha(tinted)));

        bool Has(KeyChannel channel) => (changed & 1 << (int)channel) != 0;
        float Of(KeyChannel channel) => now[(int)channel];
    }
}
