using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Collects the meshes of a view, computes their positions once, and draws identical neighbours in one call.</summary>
internal sealed class MeshBatch(TextureCache textures)
{
    /// <summary>The passes in which meshes are drawn: shadow map, depth, and colour.</summary>
    [Flags]
    public enum Pass { Shadow = 1, Depth = 2, Colour = 4 }

    /// <summary>The side of triangles that isn't drawn, for <see cref="Rlgl.SetCullFace"/>.</summary>
    public const int Front = 0, Back = 1;

    private struct PlacedMesh
    {
        /// <summary>The GPU copy; without one the mesh is invisible.</summary>
        public GpuMesh? Copy;
        /// <summary>The renderer whose material and light apply; null to keep those of the previous mesh.</summary>
        public MeshRenderer? MaterialSource;
        /// <summary>The renderer whose position is cached, and the version and kind of view for which it was computed.</summary>
        public MeshRenderer? CachedFor;
        public int Version;
        public bool IsScreen;
        /// <summary>In light space, see <see cref="View.ToLightSpace"/>.</summary>
        public Matrix4x4 ToWorld;
        public bool IsMirrored;
        /// <summary>The passes that include this mesh. Most of a city lies outside the sun's view, and transparent meshes write no depth.</summary>
        public Pass Passes;
    }

    private readonly DrawList list = new();
    private PlacedMesh[] placed = [];
    private int placedCount;
    /// <summary>Positions of the meshes in one instanced call; the size matches the array in "stage.vs".</summary>
    private readonly Matrix4x4[] instances = new Matrix4x4[32];

    /// <summary>For meshes that show their picture unlit.</summary>
    public ShaderProgram Plain { get; } = new("stage.vs", "plain.fs");

    public int Count => list.Count;
    public MeshRenderer this[int index] => (MeshRenderer)list[index].Renderer;

    /// <summary>Whether any mesh uses <see cref="Plain"/>: those are sorted last.</summary>
    public bool HasPlain => Count > 0 && IsPlain(this[Count - 1]);

    /// <summary>Whether any mesh shows fire.</summary>
    public bool HasFire
    {
        get
        {
            foreach (ref var mesh in placed.AsSpan(0, Count))
            {
                if (mesh.Copy is { HasFire: true }) return true;
            }
            return false;
        }
    }

    public void Clear() => list.Clear();

    public void Add(MeshRenderer seen)
    {
        // Group by shader and mesh; the depth buffer handles the rest.
        var kind = IsPlain(seen) ? 0x80000000u : 0;
        for (var i = 0; i < seen.MeshCount; i++)
        {
            var mesh = seen.MeshAt(i);
            list.Add(kind | (uint)RuntimeHelpers.GetHashCode(mesh) & 0x7FFFFFFF, seen, GpuMesh.Of(mesh));
        }
    }

    public void Sort() => list.Sort();

    /// <summary>Computes the look and position of each mesh, for the sun's wide view and for the camera.</summary>
    public void Prepare(in View view, in Matrix4x4 toMap, float mapWidth)
    {
        if (placed.Length < Count) placed = new PlacedMesh[Count * 2];
        if (Count < placedCount) Array.Clear(placed, Count, placedCount - Count);
        placedCount = Count;
        MeshRenderer? last = null;
        for (var i = 0; i < Count; i++)
        {
            var (renderer, copy) = list[i];
            var seen = (MeshRenderer)renderer;
            ref var mesh = ref placed[i];
            mesh.Copy = seen.material is { Color.A: <= 0 } ? null : copy;
            if (mesh.Copy == null) continue;
            mesh.Passes = Pass.Colour;
            if (seen.material is not { Color.A: < 1 } && !IsPlain(seen)) mesh.Passes |= Pass.Depth;
            // Most visible meshes belong to a static city, and haven't moved since the previous picture.
            var version = seen.IsMoving ? -1 : seen.Transform.Version;
            if (mesh.CachedFor != seen || mesh.Version != version || version < 0 || mesh.IsScreen != view.IsScreen)
            {
                var matrix = seen.Drawn;
                mesh.CachedFor = seen;
                mesh.Version = version;
                mesh.IsScreen = view.IsScreen;
                mesh.ToWorld = matrix * view.ToLightSpace;
                mesh.IsMirrored = IsMirrored(matrix);
            }
            mesh.MaterialSource = last != null && seen.LooksLike(last) ? null : seen;
            var (middle, radius) = seen.Bounds;
            var onMap = Vector3.Abs(Vector3.Transform(middle, toMap));
            if (MathF.Max(onMap.X, onMap.Y) < 1 + radius * 2 / mapWidth) mesh.Passes |= Pass.Shadow;
            last = seen;
        }
    }

    /// <summary>Draws the placed meshes with the current shader. In the colour pass, unlit meshes use their own.</summary>
    public void Draw(ShaderProgram stage, Pass pass)
    {
        var shader = stage;
        GpuMesh? bound = null;
        var isMirrored = false;
        var count = 0;
        foreach (ref var mesh in placed.AsSpan(0, Count))
        {
            if (mesh.Copy is not { } copy || (mesh.Passes & pass) == 0) continue;
            var look = pass == Pass.Colour ? mesh.MaterialSource : null;
            if (copy != bound || look != null || mesh.IsMirrored != isMirrored || count == instances.Length)
            {
                DrawInstances(shader, bound, ref count);
                if (copy != bound) copy.Bind();
                bound = copy;
                Mirror(ref isMirrored, mesh.IsMirrored);
                if (look != null)
                {
                    shader = IsPlain(look) ? Plain : stage;
                    shader.Use();
                    SetLook(shader, look);
                }
            }
            instances[count++] = mesh.ToWorld;
        }
        DrawInstances(shader, bound, ref count);
        Mirror(ref isMirrored, false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Whether a transform mirrors its mesh, which reverses the faces.</summary>
    public static bool IsMirrored(in Matrix4x4 matrix)
        => Vector3.Dot(Vector3.Cross(matrix.X.AsVector3(), matrix.Y.AsVector3()), matrix.Z.AsVector3()) < 0;

    private static bool IsPlain(MeshRenderer renderer) => renderer.material is { Shader: "Plain" } or { Picture: not null };

    private void DrawInstances(ShaderProgram shader, GpuMesh? mesh, ref int count)
    {
        if (count == 0) return;
        ShaderProgram.Set(shader.ToWorld, instances.AsSpan(0, count));
        mesh!.Draw(count);
        count = 0;
    }

    private static void Mirror(ref bool isMirrored, bool wanted)
    {
        if (isMirrored == wanted) return;
        isMirrored = wanted;
        Rlgl.SetCullFace(wanted ? Front : Back);
    }

    private void SetLook(ShaderProgram shader, MeshRenderer seen)
    {
        var colour = seen.material?.Color ?? Color.White;
        shader.Set("paint", new Vector4(colour.R, colour.G, colour.B, colour.A));
        if (shader == Plain)
        {
            var picture = seen.material?.Picture;
            Plain.SetTexture("picture", 2, picture == null ? Rlgl.GetTextureIdDefault() : textures.Of(picture));
            Plain.Set("pictureAt", new Vector4(seen.material!.Scale, seen.material.Offset.X, seen.material.Offset.Y));
            return;
        }
        var maps = DrawWorld.LightMaps;
        var map = seen.lightMap >= 0 && seen.lightMap < maps.Count ? textures.Of(maps[seen.lightMap]) : 0;
        shader.Set("mapped", map != 0 ? 1f : 0f);
        if (map == 0) return;
        shader.SetTexture("lightMap", 1, map);
        shader.Set("lightPlace", seen.lightMapPlace);
    }
}
