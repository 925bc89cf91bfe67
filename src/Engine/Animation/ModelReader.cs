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
    public static Model Read(string path, string file)
    {
        var packed = new ModelFile(file);
        var skin = packed.Root.LogicalSkins.FirstOrDefault();
        var joints = skin == null ? [] : Enumerable.Range(0, skin.JointsCount).Select(i => skin.GetJoint(i).Joint).ToArray();
        var skeleton = skin == null ? null : ReadSkeleton(skin, joints);
        if (joints.Length > Skeleton.MaxJoints) throw new InvalidDataException($"it has {joints.Length} joints");
        var clips = new Dictionary<string, Clip>();
        if (packed.Root.LogicalAnimations.Count > 0) ReadClips(packed, skeleton!, joints, clips);
        return new Model
        {
            Path = path,
            Meshes = [.. packed.Root.LogicalMeshes.Select(mesh => Checked(ReadMesh(mesh), joints.Length))],
            Skeleton = skeleton,
            Clips = clips,
            ClipSource = skeleton != null && clips.Count == 0 && path.LastIndexOf('-') is > 0 and var dash ? Content.Model(path[..dash]) : null,
        };
    }

    private static Mesh ReadMesh(SharpGLTF.Schema2.Mesh mesh)
    {
        if (mesh.Primitives.Count != 1) throw new InvalidDataException($"mesh {mesh.Name} has {mesh.Primitives.Count} parts instead of one");
        var part = mesh.Primitives[0];
        var positions = Mirror(Values<Vector3>("POSITION", EncodingType.FLOAT) ?? []);
        if (positions.Length == 0) throw new InvalidDataException($"mesh {mesh.Name} has no points");
        var (low, high) = (positions[0], positions[0]);
        foreach (var position in positions) (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return new Mesh
        {
            Name = mesh.Name ?? "",
            Positions = positions,
            Normals = Directions("NORMAL"),
            Outlines = Directions("TANGENT"),
            UVs = Values<Vector2>("TEXCOORD_0", EncodingType.FLOAT),
            UVs2 = Values<Vector2>("TEXCOORD_1", EncodingType.FLOAT),
            Colors = Values<byte>("COLOR_0", EncodingType.UNSIGNED_BYTE, 4),
            Joints = Values<byte>("JOINTS_0", EncodingType.UNSIGNED_BYTE, 4),
            Weights = Values<byte>("WEIGHTS_0", EncodingType.UNSIGNED_BYTE, 4),
            Indices = ModelFile.Values<ushort>(part.IndexAccessor, EncodingType.UNSIGNED_SHORT),
            Min = low,
            Max = high,
        };

        T[]? Values<T>(string attribute, EncodingType packed, int each = 1) where T : unmanaged
            => part.GetVertexAccessor(attribute) is { } values ? ModelFile.Values<T>(values, packed, each) : null;

        byte[]? Directions(string attribute)
        {
            var all = Values<byte>(attribute, EncodingType.BYTE, 4);
            for (var i = 0; i < all?.Length; i += 4) all[i] = (byte)-all[i];
            return all;
        }
    }

    /// <summary>Refuses meshes with inconsistent data, with which the graphics card would read beyond its buffers.</summary>
    private static Mesh Checked(Mesh mesh, int joints)
    {
        var count = mesh.Positions.Length;
        if (!Fits(mesh.Normals, 4) || !Fits(mesh.Outlines, 4) || !Fits(mesh.UVs, 1) || !Fits(mesh.UVs2, 1) || !Fits(mesh.Colors, 4)
            || !Fits(mesh.Joints, 4) || !Fits(mesh.Weights, 4))
        {
            throw new InvalidDataException($"mesh {mesh.Name} doesn't tell the same of every point");
        }
        if (mesh.Indices is not { Length: > 0 } corners || corners.Length % 3 != 0 || corners.Max() >= count)
        {
            throw new InvalidDataException($"a triangle of mesh {mesh.Name} has no such point");
        }
        if (mesh.Joints != null && mesh.Joints.Max() >= joints) throw new InvalidDataException($"mesh {mesh.Name} hangs on no such joint");
        return mesh;

        bool Fits(Array? values, int each) => values == null || values.Length == count * each;
    }

    /// <summary>In the rest pose, the joints of the game's models are moved but never rotated.</summary>
    private static Skeleton ReadSkeleton(Skin skin, Node[] joints) => new()
    {
        Names = Array.ConvertAll(joints, joint => joint.Name),
        Parents = Array.ConvertAll(joints, joint => Array.IndexOf(joints, joint.VisualParent)),
        Rest = Array.ConvertAll(joints, joint => new JointPose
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
        var frames = 0;
        var turns = Array.Empty<short>();
        var moved = new List<(int Joint, Vector3[] Places)>();
        foreach (var channel in animation.Channels)
        {
            var joint = Array.IndexOf(joints, channel.TargetNode);
            if (joint < 0) throw new InvalidDataException("a clip moves something that is no joint");
            var keys = file.KeysOf(channel);
            if (frames == 0)
            {
                frames = keys.Count;
                turns = IdentityRotations(frames * joints.Length);
            }
            if (keys.Count != frames) throw new InvalidDataException($"joint {skeleton.Names[joint]} has no key for every frame");
            if (channel.TargetNodePath == PropertyPath.rotation)
            {
                CopyRotations(ModelFile.Values<short>(keys, EncodingType.SHORT, 4), turns, joint, joints.Length);
            }
            else
            {
                moved.Add((joint, Mirror(ModelFile.Values<Vector3>(keys, EncodingType.FLOAT))));
            }
        }

        var all = new Vector3[frames * moved.Count];
        for (var i = 0; i < all.Length; i++) all[i] = moved[i % moved.Count].Places[i / moved.Count];
        var tracks = new JointTracks(skeleton.Names, turns, [.. moved.Select(m => m.Joint)], all);
        foreach (var (name, range) in animation.Extras.AsObject())
        {
            var (first, last) = ((int)range![0]!, (int)range[1]!);
            if (first < 0 || last < first || last >= frames) throw new InvalidDataException($"clip {name} leaves the frames");
            clips[name] = new JointClip(name, tracks, first, last);
        }
    }

    private static short[] IdentityRotations(int count)
    {
        var turns = new short[count * 4];
        for (var i = 3; i < turns.Length; i += 4) turns[i] = short.MaxValue;
        return turns;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void CopyRotations(short[] packed, short[] turns, int joint, int joints)
    {
        for (int from = 0, to = joint * 4; from < packed.Length; from += 4, to += joints * 4)
        {
            turns[to] = packed[from];
            turns[to + 1] = (short)-packed[from + 1];
            turns[to + 2] = (short)-packed[from + 2];
            turns[to + 3] = packed[from + 3];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Vector3[] Mirror(Vector3[] places)
    {
        for (var i = 0; i < places.Length; i++) places[i].X = -places[i].X;
        return places;
    }

    private static Matrix4x4 Mirror(Matrix4x4 m)
    {
        var flip = Matrix4x4.CreateScale(-1, 1, 1);
        return flip * m * flip;
    }
}
