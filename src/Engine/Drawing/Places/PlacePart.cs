using System.Numerics;

namespace Engine;

/// <summary>
/// A part of a level that moves between rest (phase 0) and done (phase 1): open, out or broken. Its limbs shift, turn about a point
/// or grow.
/// </summary>
public sealed class PlacePart : Component
{
    /// <summary>Coins, chests and the like, alike in all places.</summary>
    private const string Shared = "common";

    /// <summary>Whose manner the part is built in.</summary>
    public string place = Shared;
    public string part = "";
    public float phase;

    private readonly List<(PlaceData.Limb Limb, SceneObject Object)> limbs = [];
    private float shown = float.NaN;

    /// <summary>Seconds that the part takes from rest to done, as its makers mean it.</summary>
    public float Seconds => limbs.Count > 0 ? limbs[0].Limb.Seconds : 0;

    protected internal override void OnCreated()
    {
        var from = Place.Load(place);
        if (from != null && from.Limbs(part) == null) from = Place.Load(Shared);
        if (from?.Limbs(part) is not { } all)
        {
            if (from != null) Log.Error($"neither the place {place} nor {Shared} has a part {part}");
            return;
        }
        foreach (var limb in all)
        {
            if (from.Put(new PlaceStand(limb.Piece, Vector3.Zero, 90, 1), Transform) is { } obj) limbs.Add((limb, obj));
        }
        Pose();
    }

    protected internal override void Update()
    {
        if (phase != shown) Pose();
    }

    private void Pose()
    {
        shown = phase;
        foreach (var (limb, obj) in limbs)
        {
            obj.SetActive(phase >= limb.First && phase <= limb.Last);
            // The limb is told in the axes of its file. Turned by a quarter they are the object's own, mirrored.
            var pivot = Place.Three(limb.Pivot);
            var turn = Quaternion.CreateFromYawPitchRoll(0, limb.Turn[0] * phase * Angles3.Degree, 0);
            turn = Quaternion.CreateFromYawPitchRoll(limb.Turn[1] * phase * Angles3.Degree, 0, 0) * turn;
            turn = Quaternion.CreateFromYawPitchRoll(0, 0, limb.Turn[2] * phase * Angles3.Degree) * turn;
            var size = Vector3.Lerp(Place.Three(limb.Grow), Place.Three(limb.End), phase);
            var place = pivot + Place.Three(limb.Move) * phase - Vector3.Transform(pivot * size, turn);
            obj.Transform.LocalScale = size;
            obj.Transform.LocalRotation = Angles3.Rotation(new Vector3(0, 90, 0)) * new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W);
            obj.Transform.LocalPosition = new Vector3(place.Z, place.Y, place.X);
        }
    }
}
