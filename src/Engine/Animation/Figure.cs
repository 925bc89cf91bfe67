using System.Numerics;

namespace Engine;

/// <summary>A skinned model in the world. An animator poses its joints; without one it stands as it was modelled.</summary>
public sealed partial class Figure : Renderer
{
    public Model? model;

    private Model? posed;
    private Matrix4x4[] joints = [];
    private Matrix4x4[] skinMatrices = [];
    private int poseVersion = -1;

    /// <summary>Where each joint is, seen from the model's own origin.</summary>
    public Matrix4x4[] Joints
    {
        get
        {
            if (posed != model) Stand();
            return joints;
        }
    }

    /// <summary>What the window multiplies each vertex with: inverse bind, then joint.</summary>
    public Matrix4x4[] SkinMatrices
    {
        get
        {
            if (posed != model) Stand();
            return skinMatrices;
        }
    }

    /// <summary>From a joint to the world: for whatever hangs on it or starts there. A joint that the model hasn't got is where it stands.</summary>
    public Matrix4x4 JointToWorld(int joint)
        => (uint)joint < (uint)Joints.Length ? joints[joint] * Stance * Transform.ToWorld : Transform.ToWorld;

    /// <summary>Takes on a pose, unless it shows this version of it already.</summary>
    internal void Show(Pose pose, int version)
    {
        if (posed != model) Stand();
        if (poseVersion == version || joints.Length != pose.Turns.Length) return;
        poseVersion = version;
        Show(pose);
    }

    private void Stand()
    {
        (posed, poseVersion) = (model, -1);
        var count = model?.Skeleton?.Names.Length ?? 0;
        (joints, skinMatrices) = (new Matrix4x4[count], new Matrix4x4[count]);
        if (count > 0) Show(new Pose(model!.Skeleton!));
    }

    private void Show(Pose pose)
    {
        var skeleton = model!.Skeleton!;
        var (parents, binds) = (skeleton.Parents, skeleton.InverseBinds);
        for (var i = 0; i < joints.Length; i++)
        {
            var joint = Matrix4x4.CreateFromQuaternion(pose.Turns[i]);
            joint.Translation = pose.Places[i];
            if (parents[i] >= 0) joint *= joints[parents[i]];
            joints[i] = joint;
            skinMatrices[i] = binds[i] * joint;
        }
    }
}
