using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A skinned model in the world. An animator poses its joints; without one it stands in its rest pose.</summary>
public sealed partial class Figure : Renderer
{
    public Model? model;

    private Model? posed;
    private Matrix4x4[] joints = [];
    private Matrix4x4[] skinMatrices = [];
    // The skin matrices of the step before, and a buffer for those interpolated between two steps.
    private Matrix4x4[] skinBefore = [];
    private Matrix4x4[] skinBetween = [];
    private (int Frame, float Share) between;
    private int posedAt = -1;
    private int poses;
    private int poseVersion = -1;

    /// <summary>The transform of each joint in model space.</summary>
    public Matrix4x4[] Joints
    {
        get
        {
            if (posed != model) Stand();
            return joints;
        }
    }

    /// <summary>The matrices with which the window transforms the vertices: inverse bind matrix, then joint.</summary>
    public Matrix4x4[] SkinMatrices
    {
        get
        {
            if (posed != model) Stand();
            return skinMatrices;
        }
    }

    /// <summary>The skin matrices for the drawn frame, interpolated between the last two steps.</summary>
    public Matrix4x4[] DrawnSkin
    {
        get
        {
            var skin = SkinMatrices;
            if (DrawWorld.Share >= 1 || posedAt != Time.Frame || poses < 2) return skin;
            // The sun's shadow pass and the camera ask for the same frame: interpolate only once.
            if (between == (Time.Frame, DrawWorld.Share)) return skinBetween;
            between = (Time.Frame, DrawWorld.Share);
            var from = AsNumbers(skinBefore);
            var to = AsNumbers(skin);
            var shown = AsNumbers(skinBetween);
            var share = Vector256.Create(DrawWorld.Share);
            for (var i = 0; i < shown.Length; i++) shown[i] = from[i] + (to[i] - from[i]) * share;
            return skinBetween;

            static Span<Vector256<float>> AsNumbers(Matrix4x4[] matrices) => MemoryMarshal.Cast<Matrix4x4, Vector256<float>>(matrices.AsSpan());
        }
    }

    /// <summary>
    /// The matrix from a joint to the world, for objects that are attached to the joint or start there. If the model has no such joint,
    /// that of the figure itself.
    /// </summary>
    public Matrix4x4 JointToWorld(int joint)
        => (uint)joint < (uint)Joints.Length ? joints[joint] * Stance * Transform.ToWorld : Transform.ToWorld;

    /// <summary>Applies a pose, unless the figure already shows this version of it.</summary>
    internal void Show(Pose pose, int version)
    {
        if (posed != model) Stand();
        if (poseVersion == version || joints.Length != pose.Turns.Length) return;
        poseVersion = version;
        if (DrawWorld.Blends && posedAt != Time.Frame)
        {
            if (skinBefore.Length != joints.Length) (skinBefore, skinBetween) = (new Matrix4x4[joints.Length], new Matrix4x4[joints.Length]);
            (skinMatrices, skinBefore) = (skinBefore, skinMatrices);
            poses = posedAt == Time.Frame - 1 || poses == 0 ? poses + 1 : 1;
            posedAt = Time.Frame;
            Show(pose);
            if (poses > 1 && HasTurnedFar()) poses = 1;
            return;
        }
        Show(pose);
    }

    /// <summary>
    /// Whether hips or chest turned by more than 70 degrees since the last pose, as in a quick spin. Halfway between two such poses, matrices
    /// interpolated element by element would squeeze the figure to a line.
    /// </summary>
    private bool HasTurnedFar()
    {
        const float SmallTurn = 0.34f;
        foreach (var joint in model!.Skeleton!.Trunk)
        {
            var (a, b) = (skinBefore[joint], skinMatrices[joint]);
            var product = a.M11 * b.M11 + a.M12 * b.M12 + a.M13 * b.M13 + a.M21 * b.M21 + a.M22 * b.M22 + a.M23 * b.M23
                + a.M31 * b.M31 + a.M32 * b.M32 + a.M33 * b.M33;
            if ((product - 1) / 2 < SmallTurn) return true;
        }
        return false;
    }

    protected internal override void Join()
    {
        poses = 0;
        base.Join();
    }

    private void Stand()
    {
        (posed, poseVersion) = (model, -1);
        var count = model?.Skeleton?.Names.Length ?? 0;
        (joints, skinMatrices) = (new Matrix4x4[count], new Matrix4x4[count]);
        poses = 0;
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
