using System.Numerics;

namespace Engine;

/// <summary>Keeps its object on a joint of a figure: for weapons, effects and everything that a hand holds.</summary>
public sealed class JointMount : Component
{
    public string joint = "";
    /// <summary>The figure; null finds the nearest one above, or else the one of the same body.</summary>
    public Figure? figure;

    private Model? model;
    private string? resolvedJoint;
    private int index = -1;

    protected internal override void Join()
    {
        figure ??= GetInParents<Figure>(true) ?? OfSameBody(Transform);
        Animators.Add(this);
        Transform.Mount = this;
        Follow();
    }

    protected internal override void Leave()
    {
        Animators.Remove(this);
        Transform.Mount = null;
    }

    /// <summary>
    /// Finds the figure of the body that a part belongs to. Attack objects lie beside the figure in the tree, not below it.
    /// </summary>
    internal static Figure? OfSameBody(Transform part)
    {
        for (var at = part.Parent; at != null; at = at.Parent)
        {
            if (at.Object.GetInChildren<Figure>(true) is { } found) return found;
        }
        return null;
    }

    internal void Follow()
    {
        if (!figure.Exists() || figure.model == null || joint == "") return;
        if (model != figure.model || resolvedJoint != joint) FindJoint();
        if (index < 0) return;
        var place = figure.Joints[index] * figure.ModelToObject;
        var parent = Transform.Parent;
        if (parent != figure.Transform)
        {
            place *= figure.Transform.ToWorld;
            if (parent != null) place *= Matrix4x4.Invert(parent.ToWorld, out var toParent) ? toParent : Matrix4x4.Identity;
        }
        // Keep a mirroring in the x scale of the mounted object. Decomposing a mirrored matrix as it is may also turn the object upside
        // down.
        var isMirrored = place.GetDeterminant() < 0;
        if (isMirrored) place = Matrix4x4.CreateScale(-1, 1, 1) * place;
        if (!Matrix4x4.Decompose(place, out var scale, out var rotation, out var position)) return;
        if (isMirrored) scale.X = -scale.X;
        (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (position, rotation, scale);
    }

    /// <summary>The joint's place in the drawn frame, at the object's own size; null if there is no joint to follow.</summary>
    internal Matrix4x4? Drawn
    {
        get
        {
            if (index < 0 || !figure.Exists() || figure.model != model) return null;
            var place = figure.DrawnJoint(index);
            // Skins that are interpolated element by element shrink a little on their way.
            ref readonly var now = ref Transform.ToWorld;
            place.X *= now.X.Length() / place.X.Length();
            place.Y *= now.Y.Length() / place.Y.Length();
            place.Z *= now.Z.Length() / place.Z.Length();
            return place;
        }
    }

    private void FindJoint()
    {
        model = figure!.model;
        resolvedJoint = joint;
        index = model?.Skeleton?.Find(joint) ?? -1;
        if (index < 0) Log.Error($"{this}: {model?.Path} has no joint {joint}");
    }
}
