using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace ModelPacker;

/// <summary>
/// Writes a small glTF: directions as bytes, rotations as shorts, all clips one after the other on one timeline, and the whole compressed.
/// </summary>
public sealed class ModelWriter
{
    private const int Bytes = 5120, Ubytes = 5121, Shorts = 5122, Ushorts = 5123, Floats = 5126;
    private const float PlaceSteps = 8192, ExtraSteps = 256;      // round floats take half the room when compressed

    private readonly MemoryStream blob = new();
    private readonly JsonArray views = [], accessors = [];
    private readonly ModelFile model;

    private ModelWriter(ModelFile model) => this.model = model;

    public static void Write(string path, ModelFile model)
    {
        var writer = new ModelWriter(model);
        byte[] text = JsonSerializer.SerializeToUtf8Bytes(writer.Document());
        int wide = Even(text.Length), deep = (int)writer.blob.Length;
        using var file = new BinaryWriter(new GZipStream(File.Create(path), CompressionLevel.SmallestSize));
        file.Write("glTF"u8);
        file.Write(2);
        file.Write(28 + wide + deep);
        file.Write(wide);
        file.Write("JSON"u8);
        file.Write(text);
        for (int i = text.Length; i < wide; i++) file.Write((byte)' ');
        file.Write(deep);
        file.Write("BIN\0"u8);
        file.Write(writer.blob.ToArray());
    }

    private static int Even(int length) => (length + 3) & ~3;

    private JsonObject Document()
    {
        var (p, joints) = (model.Points, model.Joints.Length);
        var places = p.Select(q => Round(q.Place, PlaceSteps)).ToArray();
        int place = Add(places, Floats, "VEC3");
        accessors[place]!["min"] = List(places.Min(q => q.X), places.Min(q => q.Y), places.Min(q => q.Z));
        accessors[place]!["max"] = List(places.Max(q => q.X), places.Max(q => q.Y), places.Max(q => q.Z));
        var mesh = new JsonObject
        {
            ["attributes"] = new JsonObject
            {
                ["POSITION"] = place,
                ["NORMAL"] = Add(p.Select(q => Signed(q.Normal, 0)), Bytes, "VEC3", true, 4),
                ["TANGENT"] = Add(p.Select(q => Signed(q.Outline, 1)), Bytes, "VEC4", true),
                ["TEXCOORD_0"] = Add(p.Select(q => Round(q.Extra, ExtraSteps)), Floats, "VEC2"),
                ["COLOR_0"] = Add(p.Select(q => Unsigned(q.Colour * 255)), Ubytes, "VEC4", true),
                ["JOINTS_0"] = Add(p.Select(q => Unsigned(q.Joints)), Ubytes, "VEC4"),
                ["WEIGHTS_0"] = Add(p.Select(q => Unsigned(q.Weights * 255)), Ubytes, "VEC4", true),
            },
            ["indices"] = Add(model.Triangles, Ushorts, "SCALAR"),
        };
        var document = new JsonObject
        {
            ["asset"] = new JsonObject { ["version"] = "2.0" },
            ["extensionsUsed"] = List("KHR_mesh_quantization"),
            ["extensionsRequired"] = List("KHR_mesh_quantization"),
            ["scene"] = 0,
            ["scenes"] = List(new JsonObject { ["nodes"] = List(0, joints) }),
            ["nodes"] = List([.. model.Joints.Select(Node), new JsonObject { ["name"] = "body", ["mesh"] = 0, ["skin"] = 0 }]),
            ["skins"] = List(new JsonObject
            {
                ["joints"] = List([.. Enumerable.Range(0, joints)]),
                ["inverseBindMatrices"] = Add(model.Joints.Select(j => Matrix4x4.CreateTranslation(-j.World)), Floats, "MAT4"),
            }),
            ["meshes"] = List(new JsonObject { ["primitives"] = List(mesh) }),
        };
        if (model.Motions.Length > 0) document["animations"] = List(Clips());
        document["accessors"] = accessors;
        document["bufferViews"] = views;
        document["buffers"] = List(new JsonObject { ["byteLength"] = blob.Length });
        return document;
    }

    private JsonObject Node(Joint joint, int index)
    {
        var node = new JsonObject { ["name"] = joint.Name, ["translation"] = List(joint.Rest.X, joint.Rest.Y, joint.Rest.Z) };
        var children = Enumerable.Range(0, model.Joints.Length).Where(i => model.Joints[i].Parent == index).ToArray();
        if (children.Length > 0) node["children"] = List(children);
        return node;
    }

    private JsonObject Clips()
    {
        var (samplers, channels, ranges, frames) = (new JsonArray(), new JsonArray(), new JsonObject(), 0);
        foreach (var motion in model.Motions)
        {
            ranges[motion.Name] = List(frames, frames + motion.Frames - 1);
            frames += motion.Frames;
        }
        int times = Add(Enumerable.Range(0, frames).Select(f => f / ModelFile.Rate), Floats, "SCALAR");
        accessors[times]!["min"] = List(0);
        accessors[times]!["max"] = List((frames - 1) / ModelFile.Rate);

        void Track(int joint, string path, int keys)
        {
            channels.Add(new JsonObject { ["sampler"] = samplers.Count, ["target"] = new JsonObject { ["node"] = joint, ["path"] = path } });
            samplers.Add(new JsonObject { ["input"] = times, ["output"] = keys });
        }

        for (int joint = 0; joint < model.Joints.Length; joint++)
        {
            var turns = model.Motions.SelectMany(m => m.Turns[joint]).ToArray();
            var places = model.Motions.SelectMany(m => m.Places[joint]).ToArray();
            if (turns.Any(q => !q.IsIdentity)) Track(joint, "rotation", Add(turns.SelectMany(Short), Shorts, "VEC4", true, 8));
            if (places.Any(p => p != model.Joints[joint].Rest))
                Track(joint, "translation", Add(places.Select(p => Round(p, PlaceSteps)), Floats, "VEC3"));
        }
        return new() { ["name"] = "clips", ["samplers"] = samplers, ["channels"] = channels, ["extras"] = ranges };
    }

    private static Vector2 Round(Vector2 v, float steps) => Vector2.Round(v * steps) / steps;
    private static Vector3 Round(Vector3 v, float steps) => Vector3.Round(v * steps) / steps;
    private static uint Signed(Vector3 v, float last) => Unsigned(new Vector4(v, last) * sbyte.MaxValue);
    private static uint Unsigned(Vector4 v) => Byte(v.X) | Byte(v.Y) << 8 | Byte(v.Z) << 16 | Byte(v.W) << 24;
    private static uint Byte(float v) => (byte)(int)MathF.Round(v);
    private static short[] Short(Quaternion q) => [Short(q.X), Short(q.Y), Short(q.Z), Short(q.W)];
    private static short Short(float v) => (short)MathF.Round(v * short.MaxValue);

    /// <summary>Stores the values in a view of their own; size is that of one element where it isn't that of T.</summary>
    private int Add<T>(IEnumerable<T> values, int type, string shape, bool unit = false, int size = 0) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes<T>(values.ToArray());
        if (size == 0) size = Marshal.SizeOf<T>();
        var view = new JsonObject { ["buffer"] = 0, ["byteOffset"] = blob.Length, ["byteLength"] = bytes.Length };
        var accessor = new JsonObject { ["bufferView"] = views.Count, ["componentType"] = type, ["count"] = bytes.Length / size, ["type"] = shape };
        if (unit) accessor["normalized"] = true;
        if (type == Bytes) view["byteStride"] = size;
        views.Add(view);
        accessors.Add(accessor);
        blob.Write(bytes);
        blob.Write(new byte[Even(bytes.Length) - bytes.Length]);
        return accessors.Count - 1;
    }

    private static JsonArray List<T>(params T[] values) => [.. values.Select(v => v as JsonNode ?? JsonValue.Create(v))];
}
