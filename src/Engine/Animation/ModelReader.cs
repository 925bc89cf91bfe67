using System.Numerics;
using System.Runtime.CompilerServices;
using SharpGLTF.Schema2;

namespace Engine;

/// <summary>
/// Reads packed glTF models. glTF is right-handed, the engine left-handed: x is mirrored here, so that a figure's right hand stays its
/// right hand. Thread-safe.
/// </summary>
internal static class ModelReader
{
    public static Model Read(string path, string filePath)
    {
        var modelFile = new ModelFile(filePath);
        var skin = modelFile.Root.LogicalSkins.FirstOrDefault();
        var joints = skin == null ? [] : Enumerable.Range(0, skin.JointsCount).Select(i => skin.GetJoint(i).Joint).ToArray();
        var skeleton = skin == null ? null : ReadSkeleton(skin, joints);
        if (joints.Length > Skeleton.MaxJoints) throw new InvalidDataException($"it has {joints.Length} joints");
        var clips = new Dictionary<string, Clip>();
        if (modelFile.Root.LogicalAnimations.Count > 0) ReadClips(modelFile, skeleton!, joints, clips);
        // The skin "volt-2" uses the clips of "volt".
        var dashIndex = path.LastIndexOf('-');
        var needsClipSource = skeleton != null && clips.Count == 0 && dashIndex > 0;
        return new Model
        {
            Path = path,
            Meshes = [.. modelFile.Root.LogicalMeshes.Select(mesh => Validated(ReadMesh(mesh), joints.Length))],
            Skeleton = skeleton,
            Clips = clips,
            ClipSource = needsClipSource ? Content.Model(path[..dashIndex]) : null,
        };
    }

    private static Mesh ReadMesh(SharpGLTF.Schema2.Mesh mesh)
    {
        if (mesh.Primitives.Count != 1) throw new InvalidDataException($"mesh {mesh.Name} has {mesh.Primitives.Count} parts instead of one");
        var primitive = mesh.Primitives[0];
        var positions = Mirror(ReadAttribute<Vector3>("POSITION", EncodingType.FLOAT) ?? []);
        if (positions.Length == 0) throw new InvalidDataException($"mesh {mesh.Name} has no points");
        var (min, max) = (positions[0], positions[0]);
        foreach (var position in positions)
        {
            min = Vector3.Min(min, position);
            max = Vector3.Max(max, position);
        }
        return new Mesh
        {
            Name = mesh.Name ?? "",
            Positions = positions,
            Normals = ReadDirections("NORMAL"),
            Outlines = ReadDirections("TANGENT"),
            UVs = ReadAttribute<Vector2>("TEXCOORD_0", EncodingType.FLOAT),
            UVs2 = ReadAttribute<Vector2>("TEXCOORD_1", EncodingType.FLOAT),
            Colors = ReadAttribute<byte>("COLOR_0", EncodingType.UNSIGNED_BYTE, 4),
            Joints = ReadAttribute<byte>("JOINTS_0", EncodingType.UNSIGNED_BYTE, 4),
            Weights = ReadAttribute<byte>("WEIGHTS_0", EncodingType.UNSIGNED_BYTE, 4),
            Indices = ModelFile.ReadValues<ushort>(primitive.IndexAccessor, EncodingType.UNSIGNED_SHORT),
            Min = min,
            Max = max,
        };

        T[]? ReadAttribute<T>(string attribute, EncodingType encoding, int componentCount = 1) where T : unmanaged
            => primitive.GetVertexAccessor(attribute) is { } values ? ModelFile.ReadValues<T>(values, encoding, componentCount) : null;

        byte[]? ReadDirections(string attribute)
        {
            var directions = ReadAttribute<byte>(attribute, EncodingType.BYTE, 4);
            for (var i = 0; i < directions?.Length; i += 4) directions[i] = (byte)-directions[i];
            return directions;
        }
    }

    /// <summary>Refuses meshes with inconsistent data, with which the graphics card would read beyond its buffers.</summary>
    private static Mesh Validated(Mesh mesh, int jointCount)
    {
        var count = mesh.Positions.Length;
        if (!Fits(mesh.Normals, 4) || !Fits(mesh.Outlines, 4) || !Fits(mesh.UVs, 1) || !Fits(mesh.UVs2, 1) || !Fits(mesh.Colors, 4)
            || !Fits(mesh.Joints, 4) || !Fits(mesh.Weights, 4))
        {
            throw new InvalidDataException($"mesh {mesh.Name} has too few or too many values for its vertices");
        }
        if (mesh.Indices is not { Length: > 0 } indices || indices.Length % 3 != 0 || indices.Max() >= count)
        {
            throw new InvalidDataException($"the triangles of mesh {mesh.Name} have invalid indices");
        }
        if (mesh.Joints != null && mesh.Joints.Max() >= jointCount) throw new InvalidDataException($"mesh {mesh.Name} refers to a missing joint");
        return mesh;

        bool Fits(Array? values, int valuesPerVertex) => values == null || values.Length == count * valuesPerVertex;
    }

    /// <summary>In the rest pose, the joints of the game's models are moved but never rotated.</summary>
    private static Skeleton ReadSkeleton(Skin skin, Node[] joints) => new()
    {
        Names = Array.ConvertAll(joints, joint => joint.Name),
        Parents = Array.ConvertAll(joints, joint => Array.IndexOf(joints, joint.VisualParent)),
        RestPose = Array.ConvertAll(joints, joint => new JointPose
        {
            Position = joint.LocalTransform.Translation * new Vector3(-1, 1, 1),
            Rotation = Quaternion.Identity,
        }),
        InverseBinds = [.. Enumerable.Range(0, joints.Length).Select(i => Mirror(skin.GetJoint(i).InverseBindMatrix))],
    };

    /// <summary>One animation holds all clips, a key for every frame; its extras name the first and last frame of each.</summary>
    private static void ReadClips(ModelFile file, Skeleton skeleton, Node[] joints, Dictionary<string, Clip> clips)
    {
        var animation = file.Root.LogicalAnimations[0];
        var frameCount = 0;
        var rotations = Array.Empty<short>();
        var jointPositions = new List<(int Joint, Vector3[] Positions)>();
        foreach (var channel in animation.Channels)
        {
            var joint = Array.IndexOf(joints, channel.TargetNode);
            if (joint < 0) throw new InvalidDataException("a clip moves something other than a joint");
            var keys = file.KeysOf(channel);
            if (frameCount == 0)
            {
                frameCount = keys.Count;
                rotations = IdentityRotations(frameCount * joints.Length);
            }
            if (keys.Count != frameCount) throw new InvalidDataException($"joint {skeleton.Names[joint]} has no key for every frame");
            if (channel.TargetNodePath == PropertyPath.rotation)
            {
                CopyRotations(ModelFile.ReadValues<short>(keys, EncodingType.SHORT, 4), rotations, joint, joints.Length);
            }
            else
            {
                jointPositions.Add((joint, Mirror(ModelFile.ReadValues<Vector3>(keys, EncodingType.FLOAT))));
            }
        }

        // The positions of all moved joints in the first frame, then those in the second one, and so on.
        var positions = new Vector3[frameCount * jointPositions.Count];
        for (var i = 0; i < positions.Length; i++) positions[i] = jointPositions[i % jointPositions.Count].Positions[i / jointPositions.Count];
        var tracks = new JointTracks(skeleton.Names, rotations, [.. jointPositions.Select(moved => moved.Joint)], positions);
        foreach (var (name, range) in animation.Extras.AsObject())
        {
            var (firstFrame, lastFrame) = ((int)range![0]!, (int)range[1]!);
            if (firstFrame < 0 || lastFrame < firstFrame || lastFrame >= frameCount)
            {
                throw new InvalidDataException($"clip {name} has an invalid range of frames");
            }
            clips[name] = new JointClip(name, tracks, firstFrame, lastFrame);
        }
    }

    private static short[] IdentityRotations(int count)
    {
        var rotations = new short[count * 4];
        for (var i = 3; i < rotations.Length; i += 4) rotations[i] = short.MaxValue;
        return rotations;
    }

    /// <summary>Copies the keys of one joint, mirrored, between those of the other joints, which are sorted by frame.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void CopyRotations(short[] source, short[] rotations, int joint, int jointCount)
    {
        for (int from = 0, to = joint * 4; from < source.Length; from += 4, to += jointCount * 4)
        {
            rotations[to] = source[from];
            rotations[to + 1] = (short)-source[from + 1];
            rotations[to + 2] = (short)-source[from + 2];
            rotations[to + 3] = source[from + 3];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Vector3[] Mirror(Vector3[] positions)
    {
        for (var i = 0; i < positions.Length; i++) positions[i].X = -positions[i].X;
        return positions;
    }

    private static Matrix4x4 Mirror(Matrix4x4 m)
    {
        var flip = Matrix4x4.CreateScale(-1, 1, 1);
        return flip * m * flip;
    }
}
