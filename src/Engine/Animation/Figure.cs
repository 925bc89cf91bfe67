using System.Numerics;

namespace Engine;

/// <summary>A skinned model in the world. An animator poses its joints; without one it stands in its rest pose.</summary>
public sealed partial class Figure : Renderer
{
    public Model? model;

    private Model? posedModel;
    private Matrix4x4[] joints = [];
    private Matrix4x4[] skinMatrices = [];
    private int poseVersion = -1;

    /// <summary>The transform of each joint in model space.</summary>
    public Matrix4x4[] Joints
    {
        get
        {
            if (posedModel != model) ResetPose();
            return joints;
        }
    }

    /// <summary>The matrices with which the window transforms the vertices: inverse bind matrix, then joint.</summary>
    public Matrix4x4[] SkinMatrices
    {
        get
        {
            if (posedModel != model) ResetPose();
            return skinMatrices;
        }
    }

    /// <summary>
    /// The matrix from a joint to the world, for objects that are attached to the joint or start there. If the model has no such joint,
    /// that of the figure itself.
    /// </summary>
    public Matrix4x4 JointToWorld(int joint)
    {
        var currentJoints = Joints;
        if (joint < 0 || joint >= currentJoints.Length) return Transform.ToWorld;
        return currentJoints[joint] * ModelToObject * Transform.ToWorld;
    }

    /// <summary>
    /// Applies a pose, unless the figure already shows this version of it. <paramref name="clip"/> is the clip that it was read from at
    /// <paramref name="time"/>, if nothing else was blended into it.
    /// </summary>
    internal void Show(Pose pose, int version, JointClip? clip = null, float time = 0)
    {
        if (posedModel != model) ResetPose();
        if (poseVersion == version || joints.Length != pose.Rotations.Length) return;
        poseVersion = version;
        if (DrawWorld.Interpolates) RecordPose(pose, clip, time);
        Show(pose);
    }

    protected internal override void JoinEngine()
    {
        shownStep = DrawWorld.NextStep;
        base.JoinEngine();
    }

    private void ResetPose()
    {
        posedModel = model;
        posedStep = -1;
        poseVersion = -1;
        previousSkin = [];
        shownStep = DrawWorld.NextStep;
        var count = model?.Skeleton?.Names.Length ?? 0;
        joints = new Matrix4x4[count];
        skinMatrices = new Matrix4x4[count];
        if (count > 0) Show(new Pose(model!.Skeleton!));
    }

    private void Show(Pose pose) => ComputeMatrices(pose, model!.Skeleton!, joints, skinMatrices);

    private static void ComputeMatrices(Pose pose, Skeleton skeleton, Matrix4x4[] joints, Matrix4x4[] skin)
    {
        var (parents, inverseBinds) = (skeleton.Parents, skeleton.InverseBinds);
        for (var i = 0; i < skin.Length; i++)
        {
            var joint = Matrix4x4.CreateFromQuaternion(pose.Rotations[i]);
            joint.Translation = pose.Positions[i];
            if (parents[i] >= 0) joint *= joints[parents[i]];
            joints[i] = joint;
            skin[i] = inverseBinds[i] * joint;
        }
    }
}
