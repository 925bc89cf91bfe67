using System.Numerics;

namespace Engine;

/// <summary>
/// A movable part of a level, between rest (phase 0) and done (phase 1), which may mean open, extended or broken. Its limbs shift, turn
/// about a point or grow.
/// </summary>
public sealed class PlacePart : Component
{
    /// <summary>The place with the parts that look alike everywhere, such as coins and chests.</summary>
    private const string Shared = "common";

    /// <summary>The place in whose style the part is built.</summary>
    public string place = Shared;
    public string part = "";
    public float phase;

    private readonly List<(PlaceData.Limb Limb, SceneObject Object)> limbs = [];
    private float shown = float.NaN;

    /// <summary>The seconds that the part is meant to take from rest to done.</summary>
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
            if (from.Put(new PlacedPiece(limb.Piece, Vector3.Zero, 90, 1), Transform) is { } obj) limbs.Add((limb, obj));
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
            // Limbs are given in the axes of their file. A quarter turn and a mirroring convert these to the object's own.
            var pivot = Place.ToVector(limb.Pivot);
            var turn = Quaternion.CreateFromYawPitchRoll(0, limb.Turn[0] * phase * EulerAngles.DegToRad, 0);
            turn = Quaternion.CreateFromYawPitchRoll(limb.Turn[1] * phase * EulerAngles.DegToRad, 0, 0) * turn;
            turn = Quaternion.CreateFromYawPitchRoll(0, 0, limb.Turn[2] * phase * EulerAngles.DegToRad) * turn;
            var size = Vector3.Lerp(Place.ToVector(limb.Grow), Place.ToVector(limb.End), phase);
            var place = pivot + Place.ToVector(limb.Move) * phase - Vector3.Transform(pivot * size, turn);
            obj.Transform.LocalScale = size;
            obj.Transform.LocalRotation = EulerAngles.Rotation(new Vector3(0, 90, 0)) * new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W);
            obj.Transform.LocalPosition = new Vector3(place.Z, place.Y, place.X);
        }
    }
}
