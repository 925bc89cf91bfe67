using System.Numerics;

namespace Engine;

/// <summary>Keeps its object on a joint of a figure: for weapons, effects and everything that a hand holds.</summary>
public sealed class JointMount : Component
{
    public string joint = "";
    /// <summary>The figure; null finds the nearest one above, or else the one of the same body.</summary>
    public Figure? figure;

    private Model? resolvedModel;
    private string? resolvedJoint;
    private int jointIndex = -1;

    protected internal override void JoinEngine()
    {
        figure ??= GetInParents<Figure>(withHidden: true) ?? FigureOfSameBody(Transform);
        Animators.Add(this);
        Transform.Mount = this;
        Follow();
    }

    protected internal override void LeaveEngine()
    {
        Animators.Remove(this);
        Transform.Mount = null;
    }

    /// <summary>
    /// Finds the figure of the body that a part belongs to. Attack objects lie beside the figure in the tree, not below it.
    /// </summary>
    internal static Figure? FigureOfSameBody(Transform part)
    {
        for (var ancestor = part.Parent; ancestor != null; ancestor = ancestor.Parent)
        {
            if (ancestor.Object.GetInChildren<Figure>(withHidden: true) is { } foundFigure) return foundFigure;
        }
        return null;
    }

    internal void Follow()
    {
        if (!figure.Exists() || figure.model == null || joint == "") return;
        if (resolvedModel != figure.model || resolvedJoint != joint) FindJoint();
        if (jointIndex < 0) return;
        var matrix = figure.Joints[jointIndex] * figure.ModelToObject;
        var parent = Transform.Parent;
        if (parent != figure.Transform)
        {
            matrix *= figure.Transform.ToWorld;
            if (parent != null && Matrix4x4.Invert(parent.ToWorld, out var toParent)) matrix *= toParent;
        }
        // Keep a mirroring in the x scale of the mounted object. Decomposing a mirrored matrix as it is may also turn the object upside
        // down.
        var isMirrored = matrix.GetDeterminant() < 0;
        if (isMirrored) matrix = Matrix4x4.CreateScale(-1, 1, 1) * matrix;
        if (!Matrix4x4.Decompose(matrix, out var scale, out var rotation, out var position)) return;
        if (isMirrored) scale.X = -scale.X;
        Transform.LocalPosition = position;
        Transform.LocalRotation = rotation;
        Transform.LocalScale = scale;
    }

    /// <summary>
    /// The matrix from the joint to the world in the drawn frame, with the object's scale; null if there is no joint to follow.
    /// </summary>
    internal Matrix4x4? DrawnToWorld
    {
        get
        {
            if (jointIndex < 0 || !figure.Exists() || figure.model != resolvedModel) return null;
            var matrix = figure.DrawnJointToWorld(jointIndex);
            // Interpolating the joint's matrix element by element shortens its axes a little. Here they get the object's own scale.
            ref readonly var toWorld = ref Transform.ToWorld;
            matrix.X *= toWorld.X.Length() / matrix.X.Length();
            matrix.Y *= toWorld.Y.Length() / matrix.Y.Length();
            matrix.Z *= toWorld.Z.Length() / matrix.Z.Length();
            return matrix;
        }
    }

    private void FindJoint()
    {
        resolvedModel = figure!.model;
        resolvedJoint = joint;
        jointIndex = resolvedModel?.Skeleton?.Find(joint) ?? -1;
        if (jointIndex < 0) Log.Error($"{this}: {resolvedModel?.Path} has no joint {joint}");
    }
}
