using System.IO.Compression;
using System.Numerics;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace ModelPacker;

/// <summary>A corner of a skinned mesh. Its outline grows along Outline; Extra holds openness and distance from the heart.</summary>
public readonly record struct Point(
    Vector3 Place, Vector3 Normal, Vector3 Outline, Vector2 Extra, Vector4 Colour, Vector4 Joints, Vector4 Weights);

/// <summary>A joint. Every rest rotation is zero, so its place in the parent says all.</summary>
public sealed record Joint(string Name, int Parent, Vector3 Rest, Vector3 World);

/// <summary>Each joint's rotation and place in every frame.</summary>
public sealed record Motion(string Name, Quaternion[][] Turns, Vector3[][] Places)
{
    public int Frames => Turns[0].Length;
}

/// <summary>A skinned model, read from the kit's large files as well as from the packed ones.</summary>
public sealed class ModelFile
{
    public const float Rate = 30;

    public required Point[] Points { get; init; }
    public required ushort[] Triangles { get; init; }
    public required Joint[] Joints { get; init; }
    public required Motion[] Motions { get; init; }

    public static ModelFile Read(string path)
    {
        using var file = File.OpenRead(path);
        var data = new MemoryStream();
        using (Stream stream = path.EndsWith(".gz") ? new GZipStream(file, CompressionMode.Decompress) : file) stream.CopyTo(data);
        data.Position = 0;
        var root = ModelRoot.ReadGLB(data, new ReadSettings { Validation = ValidationMode.Strict });

        var skin = root.LogicalSkins[0];
        var nodes = Enumerable.Range(0, skin.JointsCount).Select(i => skin.GetJoint(i).Joint).ToList();
        var joints = nodes.Select((n, i) => new Joint(
            n.Name, nodes.IndexOf(n.VisualParent), n.LocalTransform.Translation, -skin.GetJoint(i).InverseBindMatrix.Translation));
        var mesh = root.LogicalMeshes[0].Primitives[0];
        return new()
        {
            Points = ReadPoints(mesh),
            Triangles = [.. mesh.IndexAccessor.AsIndicesArray().Select(i => (ushort)i)],
            Joints = [.. joints],
            Motions = [.. root.LogicalAnimations.SelectMany(a => ReadMotions(a, nodes))],
        };
    }

    /// <summary>Where every joint is in a frame, seen from the model's origin.</summary>
    public Matrix4x4[] Pose(Motion motion, int frame)
    {
        var world = new Matrix4x4[Joints.Length];
        for (int i = 0; i < world.Length; i++)
        {
            world[i] = Matrix4x4.CreateFromQuaternion(motion.Turns[i][frame]) * Matrix4x4.CreateTranslation(motion.Places[i][frame]);
            if (Joints[i].Parent >= 0) world[i] *= world[Joints[i].Parent];
        }
        return world;
    }

    private static Point[] ReadPoints(MeshPrimitive mesh)
    {
        var places = mesh.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = mesh.GetVertexAccessor("NORMAL").AsVector3Array();
        var outlines = mesh.GetVertexAccessor("TANGENT").AsVector4Array();
        var extras = mesh.GetVertexAccessor("TEXCOORD_0").AsVector2Array();
        var colours = mesh.GetVertexAccessor("COLOR_0").AsColorArray();
        var joints = mesh.GetVertexAccessor("JOINTS_0").AsVector4Array();
        var weights = mesh.GetVertexAccessor("WEIGHTS_0").AsVector4Array();
        return [.. places.Select((place, i) =>
            new Point(place, normals[i], outlines[i].AsVector3(), extras[i], colours[i], joints[i], weights[i]))];
    }

    /// <summary>The kit writes an animation for each clip. A packed file has one for all, with the limits in its extras.</summary>
    private static IEnumerable<Motion> ReadMotions(Animation animation, List<Node> joints)
    {
        int frames = (int)MathF.Round(animation.Duration * Rate) + 1;
        var turns = joints.Select(_ => Enumerable.Repeat(Quaternion.Identity, frames).ToArray()).ToArray();
        var places = joints.Select(j => Enumerable.Repeat(j.LocalTransform.Translation, frames).ToArray()).ToArray();
        foreach (var channel in animation.Channels)
        {
            int joint = joints.IndexOf(channel.TargetNode);
            if (channel.TargetNodePath == PropertyPath.rotation)
                turns[joint] = [.. channel.GetRotationSampler().GetLinearKeys().Select(k => k.Value)];
            else
                places[joint] = [.. channel.GetTranslationSampler().GetLinearKeys().Select(k => k.Value)];
        }
        if (animation.Extras == null) return [new(animation.Name, turns, places)];
        return animation.Extras.AsObject().Select(clip =>
        {
            var range = (int)clip.Value![0]!..((int)clip.Value[1]! + 1);
            return new Motion(clip.Key, [.. turns.Select(t => t[range])], [.. places.Select(p => p[range])]);
        });
    }
}
