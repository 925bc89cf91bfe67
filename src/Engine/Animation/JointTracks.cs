using System.Numerics;

namespace Engine;

/// <summary>All poses of a model's clips, one after the other, packed: four shorts for a joint's rotation.</summary>
internal sealed class JointTracks(string[] joints, short[] rotations, int[] movedJoints, Vector3[] positions)
{
    private const float UnpackScale = 1f / short.MaxValue;

    public string[] Joints => joints;

    public void Read(int frame, Span<Quaternion> targetRotations, Span<Vector3> targetPositions)
    {
        var packedRotations = rotations.AsSpan(frame * joints.Length * 4, joints.Length * 4);
        for (var i = 0; i < targetRotations.Length; i++) targetRotations[i] = Quaternion.Normalize(Unpack(packedRotations[(i * 4)..]));
        var framePositions = positions.AsSpan(frame * movedJoints.Length, movedJoints.Length);
        for (var i = 0; i < framePositions.Length; i++) targetPositions[movedJoints[i]] = framePositions[i];
    }

    /// <summary>Interpolates between a frame and the next one.</summary>
    public void Read(int frame, float fraction, Span<Quaternion> targetRotations, Span<Vector3> targetPositions)
    {
        var valuesPerFrame = joints.Length * 4;
        var a = rotations.AsSpan(frame * valuesPerFrame, valuesPerFrame);
        var b = rotations.AsSpan((frame + 1) * valuesPerFrame, valuesPerFrame);
        for (var i = 0; i < targetRotations.Length; i++) targetRotations[i] = Quaternion.Lerp(Unpack(a[(i * 4)..]), Unpack(b[(i * 4)..]), fraction);
        for (var i = 0; i < movedJoints.Length; i++)
        {
            var index = frame * movedJoints.Length + i;
            targetPositions[movedJoints[i]] = Vector3.Lerp(positions[index], positions[index + movedJoints.Length], fraction);
        }
    }

    private static Quaternion Unpack(Span<short> packed) => new Quaternion(packed[0], packed[1], packed[2], packed[3]) * UnpackScale;
}
