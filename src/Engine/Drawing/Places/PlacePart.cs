using System.Numerics;

namespace Engine;

/// <summary>
/// A movable part of a level, between rest (phase 0) and done (phase 1), which may mean open, extended or broken. Its limbs move,
/// rotate about a point or grow.
/// </summary>
public sealed class PlacePart : Component
{
    /// <summary>The place with the parts that look alike everywhere, such as coins and chests.</summary>
    private const string SharedPlace = "common";

    /// <summary>The place in whose style the part is built.</summary>
    public string place = SharedPlace;
    public string part = "";
    public float phase;

    private readonly List<(PlaceData.Limb Limb, SceneObject Object)> limbs = [];
    private float shownPhase = float.NaN;

    /// <summary>The seconds that the part is meant to take from rest to done.</summary>
    public float Seconds => limbs.Count > 0 ? limbs[0].Limb.Seconds : 0;

    protected internal override void OnCreated()
    {
        var sourcePlace = Place.Load(place);
        if (sourcePlace != null && sourcePlace.LimbsOf(part) == null) sourcePlace = Place.Load(SharedPlace);
        if (sourcePlace?.LimbsOf(part) is not { } limbData)
        {
            if (sourcePlace != null) Log.Error($"neither the place {place} nor {SharedPlace} has a part {part}");
            return;
        }
        foreach (var limb in limbData)
        {
            if (sourcePlace.CreatePiece(new PlacedPiece(limb.Piece, Vector3.Zero, Yaw: 90, Size: 1), Transform) is { } obj) limbs.Add((limb, obj));
        }
        PoseLimbs();
    }

    protected internal override void Update()
    {
        if (phase != shownPhase) PoseLimbs();
    }

    private void PoseLimbs()
    {
        shownPhase = phase;
        foreach (var (limb, obj) in limbs)
        {
            obj.SetActive(phase >= limb.First && phase <= limb.Last);
            // Limbs are given in the axes of their file. A rotation by 90 degrees and a mirroring convert these to the object's own.
            var pivot = Place.ToVector(limb.Pivot);
            var rotation = Quaternion.CreateFromYawPitchRoll(0, limb.Turn[0] * phase * EulerAngles.DegToRad, 0);
            rotation = Quaternion.CreateFromYawPitchRoll(limb.Turn[1] * phase * EulerAngles.DegToRad, 0, 0) * rotation;
            rotation = Quaternion.CreateFromYawPitchRoll(0, 0, limb.Turn[2] * phase * EulerAngles.DegToRad) * rotation;
            var scale = Vector3.Lerp(Place.ToVector(limb.Grow), Place.ToVector(limb.End), phase);
            var position = pivot + Place.ToVector(limb.Move) * phase - Vector3.Transform(pivot * scale, rotation);
            var mirroredRotation = new Quaternion(rotation.X, -rotation.Y, -rotation.Z, rotation.W);
            obj.Transform.LocalScale = scale;
            obj.Transform.LocalRotation = EulerAngles.ToQuaternion(new Vector3(0, 90, 0)) * mirroredRotation;
            obj.Transform.LocalPosition = new Vector3(position.Z, position.Y, position.X);
        }
    }
}
