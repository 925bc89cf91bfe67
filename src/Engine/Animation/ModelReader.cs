using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads packed glTF models. glTF is right-handed, the engine left-handed: x is mirrored here, once, and a figure's right hand stays its
/// right hand. Any thread may read.
/// </summary>
internal static class ModelReader
{
    public static Model Read(string path, string file)
    {
        using var packed = new ModelFile(file);
        var nodes = ModelFile.List(packed.Root, "nodes").ToArray();
        var skin = ModelFile.List(packed.Root, "skins").FirstOrDefault();
        var joints = ModelFile.List(packed.Root, "skins").Any()
            ? ModelFile.List(skin, "joints").Select(joint => joint.GetInt32()).ToArray() : [];
        var skeleton = joints.Length == 0 ? null : ReadSkeleton(packed, skin, nodes, joints);
        var clips = new Dictionary<string, Clip>();
        foreach (var animation in ModelFile.List(packed.Root, "animations")) ReadClips(packed, animation, skeleton!, joints, clips);
        return new Model
        {
            Path = path,
            Meshes = [.. ModelFile.List(packed.Root, "meshes").Select(mesh => ReadMesh(packed, mesh))],
            Skeleton = skeleton,
            Clips = clips,
        };
    }

    private static Mesh ReadMesh(ModelFile file, JsonElement mesh)
    {
        var name = mesh.TryGetProperty("name", out var given) ? given.GetString()! : "";
        var parts = mesh.GetProperty("primitives");
        if (parts.GetArrayLength() != 1) throw new InvalidDataException($"mesh {name} has {parts.GetArrayLength()} parts instead of one");
        var attributes = parts[0].GetProperty("attributes");
        var positions = Mirror(Values<Vector3>("POSITION", ModelFile.Floats) ?? throw new InvalidDataException($"mesh {name} has no points"));
        var (low, high) = (positions[0], positions[0]);
        foreach (var position in positions) (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return new Mesh
        {
            Name = name,
            Positions = positions,
            Normals = Directions("NORMAL"),
            Outlines = Directions("TANGENT"),
            UVs = Values<Vector2>("TEXCOORD_0", ModelFile.Floats),
            UVs2 = Values<Vector2>("TEXCOORD_1", ModelFile.Floats),
            Colors = Values<byte>("COLOR_0", ModelFile.Bytes, 4),
            Joints = Values<byte>("JOINTS_0", ModelFile.Bytes, 4),
            Weights = Values<byte>("WEIGHTS_0", ModelFile.Bytes, 4),
            Indices = file.Values<ushort>(parts[0].GetProperty("indices").GetInt32(), ModelFile.Ushorts),
            Min = low,
            Max = high,
        };

        T[]? Values<T>(string attribute, int packed, int each = 1) where T : unmanaged
            => attributes.TryGetProperty(attribute, out var values) ? file.Values<T>(values.GetInt32(), packed, each) : null;

        byte[]? Directions(string attribute)
        {
            var all = Values<byte>(attribute, ModelFile.SignedBytes, 4);
            for (var i = 0; i < all?.Length; i += 4) all[i] = (byte)-all[i];
            return all;
        }
    }

    private static Skeleton ReadSkeleton(ModelFile file, JsonElement skin, JsonElement[] nodes, int[] joints)
    {
        var parents = new int[joints.Length];
        Array.Fill(parents, -1);
        for (var i = 0; i < joints.Length; i++)
        {
            foreach (var child in ModelFile.List(nodes[joints[i]], "children"))
            {
                if (Array.IndexOf(joints, child.GetInt32()) is >= 0 and var joint) parents[joint] = i;
            }
        }
        return new Skeleton
        {
            Names = Array.ConvertAll(joints, joint => nodes[joint].GetProperty("name").GetString()!),
            Parents = parents,
            Rest = Array.ConvertAll(joints, joint => new JointPose { Position = PlaceOf(nodes[joint]), Rotation = Quaternion.Identity }),
            InverseBinds = Array.ConvertAll(
                file.Values<Matrix4x4>(ModelFile.Int(skin, "inverseBindMatrices"), ModelFile.Floats), Mirror),
        };
    }

    /// <summary>At rest, the joints of our models are moved but never turned.</summary>
    private static Vector3 PlaceOf(JsonElement node)
        => node.TryGetProperty("translation", out var place)
            ? new Vector3(-place[0].GetSingle(), place[1].GetSingle(), place[2].GetSingle()) : Vector3.Zero;

    /// <summary>One animation holds all clips, a key for every frame; its extras name the first and last frame of each.</summary>
    private static void ReadClips(ModelFile file, JsonElement animation, Skeleton skeleton, int[] joints, Dictionary<string, Clip> clips)
    {
        var outputs = ModelFile.List(animation, "samplers").Select(sampler => ModelFile.Int(sampler, "output")).ToArray();
        var frames = 0;
        var turns = Array.Empty<short>();
        var moved = new List<(int Joint, Vector3[] Places)>();
        foreach (var channel in ModelFile.List(animation, "channels"))
        {
            var target = channel.GetProperty("target");
            var joint = Array.IndexOf(joints, ModelFile.Int(target, "node"));
            var keys = outputs[ModelFile.Int(channel, "sampler")];
            if (target.GetProperty("path").ValueEquals("rotation"))
            {
                var packed = file.Values<short>(keys, ModelFile.Shorts, 4);
                Expect(packed.Length / 4, joint);
                PutTurns(packed, turns, joint, joints.Length);
            }
            else
            {
                var places = Mirror(file.Values<Vector3>(keys, ModelFile.Floats));
                Expect(places.Length, joint);
                moved.Add((joint, places));
            }
        }

        var all = new Vector3[frames * moved.Count];
        for (var i = 0; i < all.Length; i++) all[i] = moved[i % moved.Count].Places[i / moved.Count];
        var tracks = new JointTracks(skeleton.Names, turns, [.. moved.Select(m => m.Joint)], all);
        foreach (var clip in animation.GetProperty("extras").EnumerateObject())
        {
            var (first, last) = (clip.Value[0].GetInt32(), clip.Value[1].GetInt32());
            if (first < 0 || last < first || last >= frames) throw new InvalidDataException($"clip {clip.Name} leaves the frames");
            clips[clip.Name] = new JointClip(clip.Name, tracks, first, last);
        }

        void Expect(int count, int joint)
        {
            if (frames == 0)
            {
                frames = count;
                turns = Unturned(frames * joints.Length);
            }
            if (count != frames) throw new InvalidDataException($"joint {skeleton.Names[joint]} has no key for every frame");
        }
    }

    private static short[] Unturned(int count)
    {
        var turns = new short[count * 4];
        for (var i = 3; i < turns.Length; i += 4) turns[i] = short.MaxValue;
        return turns;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void PutTurns(short[] packed, short[] turns, int joint, int joints)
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
