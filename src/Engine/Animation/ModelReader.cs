using System.IO.Compression;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Engine;

/// <summary>
/// Reads packed glTF models. glTF is right-handed, the engine left-handed: x is mirrored here, once, and a figure's right hand stays its
/// right hand. Any thread may read.
/// </summary>
internal static class ModelReader
{
    public static Model Read(string path, string file)
    {
        using var packed = File.OpenRead(file);
        using var unpacked = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionMode.Decompress)) zip.CopyTo(unpacked);
        unpacked.Position = 0;
        var root = ModelRoot.ReadGLB(unpacked, new ReadSettings { Validation = ValidationMode.Skip });
        var skin = root.LogicalSkins.Count > 0 ? root.LogicalSkins[0] : null;
        var nodes = skin == null ? [] : Enumerable.Range(0, skin.JointsCount).Select(i => skin.GetJoint(i).Joint).ToArray();
        return new Model
        {
            Path = path,
            Meshes = [.. root.LogicalMeshes.Select(ReadMesh)],
            Skeleton = skin == null ? null : ReadSkeleton(skin, nodes),
            Clips = root.LogicalAnimations.Count == 0 ? new Dictionary<string, Clip>()
                : ReadClips(root.LogicalAnimations[0], nodes, OutputsOf(unpacked.GetBuffer())),
        };
    }

    private static Mesh ReadMesh(SharpGLTF.Schema2.Mesh mesh)
    {
        if (mesh.Primitives.Count != 1) throw new InvalidDataException($"mesh {mesh.Name} has {mesh.Primitives.Count} parts instead of one");
        var part = mesh.Primitives[0];
        var positions = Mirrored<Vector3>(part, "POSITION", 3) ?? throw new InvalidDataException($"mesh {mesh.Name} has no points");
        var (low, high) = (positions[0], positions[0]);
        foreach (var position in positions) (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return new Mesh
        {
            Name = mesh.Name ?? "",
            Positions = positions,
            Normals = Mirrored<Vector3>(part, "NORMAL", 3),
            Tangents = Mirrored<Vector4>(part, "TANGENT", 4),
            UVs = Values<Vector2>(part, "TEXCOORD_0", 2),
            UVs2 = Values<Vector2>(part, "TEXCOORD_1", 2),
            Colors = Bytes(part, "COLOR_0"),
            Joints = Bytes(part, "JOINTS_0"),
            Weights = Values<Vector4>(part, "WEIGHTS_0", 4),
            Indices = Indices(part.IndexAccessor),
            Min = low,
            Max = high,
        };
    }

    private static Skeleton ReadSkeleton(Skin skin, Node[] nodes) => new()
    {
        Names = Array.ConvertAll(nodes, node => node.Name),
        Parents = Array.ConvertAll(nodes, node => Array.IndexOf(nodes, node.VisualParent)),
        Rest = Array.ConvertAll(nodes, node => new JointPose
        {
            Position = Mirror(node.LocalTransform.Translation),
            Rotation = Mirror(node.LocalTransform.Rotation),
        }),
        InverseBinds = [.. Enumerable.Range(0, nodes.Length).Select(i => Mirror(skin.GetJoint(i).InverseBindMatrix))],
    };

    /// <summary>One animation holds all clips, a key for every frame; its extras name the first and last frame of each.</summary>
    private static Dictionary<string, Clip> ReadClips(Animation animation, Node[] nodes, Func<int, int> outputOf)
    {
        var accessors = animation.LogicalParent.LogicalAccessors;
        var frames = 0;
        var turns = Array.Empty<short>();
        var moved = new List<(int Joint, Vector3[] Places)>();
        for (var i = 0; i < animation.Channels.Count; i++)
        {
            var channel = animation.Channels[i];
            var joint = Array.IndexOf(nodes, channel.TargetNode);
            var keys = accessors[outputOf(i)];
            if (frames == 0)
            {
                frames = keys.Count;
                turns = Unturned(frames * nodes.Length);
            }
            if (keys.Count != frames) throw new InvalidDataException($"joint {channel.TargetNode.Name} has no key for every frame");
            if (channel.TargetNodePath == PropertyPath.rotation) PutTurns(keys, turns, joint, nodes.Length);
            else if (channel.TargetNodePath == PropertyPath.translation) moved.Add((joint, Mirrored<Vector3>(keys, 3)));
        }

        var places = new Vector3[frames * moved.Count];
        for (var i = 0; i < places.Length; i++) places[i] = moved[i % moved.Count].Places[i / moved.Count];
        var tracks = new JointTracks(Array.ConvertAll(nodes, node => node.Name), turns, [.. moved.Select(m => m.Joint)], places);
        var clips = new Dictionary<string, Clip>();
        foreach (var (name, range) in animation.Extras.AsObject())
        {
            var (first, last) = ((int)range![0]!, (int)range[1]!);
            if (first < 0 || last < first || last >= frames) throw new InvalidDataException($"clip {name} leaves the frames");
            clips[name] = new JointClip(name, tracks, first, last);
        }
        return clips;
    }

    private static short[] Unturned(int count)
    {
        var turns = new short[count * 4];
        for (var i = 3; i < turns.Length; i += 4) turns[i] = short.MaxValue;
        return turns;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void PutTurns(Accessor keys, short[] turns, int joint, int joints)
    {
        if (keys.Encoding != EncodingType.SHORT) throw new InvalidDataException("rotations are not packed");
        var packed = MemoryMarshal.Cast<byte, short>(ContentOf(keys));
        for (int from = 0, to = joint * 4; from < keys.Count * 4; from += 4, to += joints * 4)
        {
            turns[to] = packed[from];
            turns[to + 1] = (short)-packed[from + 1];
            turns[to + 2] = (short)-packed[from + 2];
            turns[to + 3] = packed[from + 3];
        }
    }

    /// <summary>Which accessor holds the keys of a channel; the library hands them out only one by one, which is slow.</summary>
    private static Func<int, int> OutputsOf(byte[] glb)
    {
        using var json = JsonDocument.Parse(glb.AsMemory(20, BitConverter.ToInt32(glb, 12)));
        var animation = json.RootElement.GetProperty("animations")[0];
        var samplers = animation.GetProperty("samplers");
        var outputs = animation.GetProperty("channels").EnumerateArray()
            .Select(channel => samplers[channel.GetProperty("sampler").GetInt32()].GetProperty("output").GetInt32()).ToArray();
        return i => outputs[i];
    }

    private static T[]? Values<T>(MeshPrimitive part, string name, int width) where T : unmanaged
        => part.GetVertexAccessor(name) is { } accessor ? MemoryMarshal.Cast<float, T>(Numbers(accessor, width)).ToArray() : null;

    private static T[]? Mirrored<T>(MeshPrimitive part, string name, int width) where T : unmanaged
        => part.GetVertexAccessor(name) is { } accessor ? Mirrored<T>(accessor, width) : null;

    private static T[] Mirrored<T>(Accessor accessor, int width) where T : unmanaged
    {
        var numbers = Numbers(accessor, width);
        for (var i = 0; i < numbers.Length; i += width) numbers[i] = -numbers[i];
        return MemoryMarshal.Cast<float, T>(numbers).ToArray();
    }

    /// <summary>Four bytes for each point, as they are.</summary>
    private static byte[]? Bytes(MeshPrimitive part, string name)
    {
        if (part.GetVertexAccessor(name) is not { Encoding: EncodingType.UNSIGNED_BYTE } accessor) return null;
        return ContentOf(accessor)[..(accessor.Count * 4)].ToArray();
    }

    private static ushort[] Indices(Accessor accessor)
    {
        if (accessor.Encoding != EncodingType.UNSIGNED_SHORT) throw new InvalidDataException("triangles are not packed");
        return MemoryMarshal.Cast<byte, ushort>(ContentOf(accessor))[..accessor.Count].ToArray();
    }

    private static Span<byte> ContentOf(Accessor accessor) => accessor.SourceBufferView.Content.AsSpan(accessor.ByteOffset);

    /// <summary>The numbers of an accessor, however they are packed.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float[] Numbers(Accessor accessor, int width)
    {
        var bytes = ContentOf(accessor);
        var (size, unit) = accessor.Encoding switch
        {
            EncodingType.FLOAT => (4, 1f),
            EncodingType.BYTE => (1, 1f / sbyte.MaxValue),
            EncodingType.UNSIGNED_BYTE => (1, 1f / byte.MaxValue),
            EncodingType.SHORT => (2, 1f / short.MaxValue),
            EncodingType.UNSIGNED_SHORT => (2, 1f / ushort.MaxValue),
            _ => throw new InvalidDataException($"numbers packed as {accessor.Encoding}"),
        };
        if (!accessor.Normalized) unit = 1;
        var stride = accessor.SourceBufferView.ByteStride is > 0 and var given ? given : size * width;
        var numbers = new float[accessor.Count * width];
        for (var i = 0; i < numbers.Length; i++)
        {
            var at = bytes[(i / width * stride + i % width * size)..];
            numbers[i] = unit * accessor.Encoding switch
            {
                EncodingType.FLOAT => MemoryMarshal.Read<float>(at),
                EncodingType.BYTE => (sbyte)at[0],
                EncodingType.UNSIGNED_BYTE => at[0],
                EncodingType.SHORT => MemoryMarshal.Read<short>(at),
                _ => MemoryMarshal.Read<ushort>(at),
            };
        }
        return numbers;
    }

    private static Vector3 Mirror(Vector3 v) => v with { X = -v.X };
    private static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    private static Matrix4x4 Mirror(Matrix4x4 m)
    {
        var flip = Matrix4x4.CreateScale(-1, 1, 1);
        return flip * m * flip;
    }
}
