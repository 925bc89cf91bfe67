using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Collects the meshes of a view, computes their positions once, and draws identical ones in one call.</summary>
internal sealed class MeshBatch(TextureCache textures)
{
    /// <summary>The passes in which meshes are drawn: shadow map, depth, and color.</summary>
    [Flags]
    public enum Pass { Shadow = 1, Depth = 2, Color = 4 }

    /// <summary>The side of triangles that isn't drawn, for <see cref="Rlgl.SetCullFace"/>.</summary>
    public const int Front = 0, Back = 1;

    /// <summary>A <see cref="PlacedMesh.Version"/> that never stays valid: an interpolated position changes with every frame.</summary>
    private const int InterpolatedVersion = -1;

    private struct PlacedMesh
    {
        /// <summary>The GPU copy; without one the mesh is invisible.</summary>
        public GpuMesh? GpuMesh;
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
    private PlacedMesh[] placedMeshes = [];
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
            foreach (ref var mesh in placedMeshes.AsSpan(0, Count))
            {
                if (mesh.GpuMesh is { HasFire: true }) return true;
            }
            return false;
        }
    }

    public void Clear() => list.Clear();

    public void Add(MeshRenderer renderer)
    {
        // Group by shader and mesh; the depth buffer handles the rest.
        var plainBit = IsPlain(renderer) ? 0x80000000u : 0;
        for (var i = 0; i < renderer.MeshCount; i++)
        {
            var mesh = renderer.MeshAt(i);
            var meshBits = (uint)RuntimeHelpers.GetHashCode(mesh) & 0x7FFFFFFF;
            list.Add(plainBit | meshBits, renderer, GpuMesh.Of(mesh));
        }
    }

    public void Sort() => list.Sort();

    /// <summary>Computes the look and position of each mesh, for the sun's wide view and for the camera.</summary>
    public void Prepare(in View view, in Matrix4x4 toMap, float mapWidth)
    {
        if (placedMeshes.Length < Count) placedMeshes = new PlacedMesh[Count * 2];
        if (Count < placedCount) Array.Clear(placedMeshes, Count, placedCount - Count);
        placedCount = Count;
        MeshRenderer? previousRenderer = null;
        for (var i = 0; i < Count; i++)
        {
            var (renderer, gpuMesh) = list[i];
            var meshRenderer = (MeshRenderer)renderer;
            ref var mesh = ref placedMeshes[i];
            mesh.GpuMesh = meshRenderer.material is { Color.A: <= 0 } ? null : gpuMesh;
            if (mesh.GpuMesh == null) continue;
            mesh.Passes = Pass.Color;
            if (meshRenderer.material is not { Color.A: < 1 } && !IsPlain(meshRenderer)) mesh.Passes |= Pass.Depth;
            // Most visible meshes belong to a static city, and haven't moved since the previous frame.
            var version = meshRenderer.IsMoving ? InterpolatedVersion : meshRenderer.Transform.Version;
            var isCached = mesh.CachedFor == meshRenderer && mesh.Version == version && mesh.IsScreen == view.IsScreen;
            if (!isCached || version == InterpolatedVersion)
            {
                var matrix = meshRenderer.DrawnToWorld;
                mesh.CachedFor = meshRenderer;
                mesh.Version = version;
                mesh.IsScreen = view.IsScreen;
                mesh.ToWorld = matrix * view.ToLightSpace;
                mesh.IsMirrored = IsMirrored(matrix);
            }
            mesh.MaterialSource = previousRenderer != null && meshRenderer.LooksLike(previousRenderer) ? null : meshRenderer;
            var (center, radius) = meshRenderer.Bounds;
            var mapPosition = Vector3.Abs(Vector3.Transform(center, toMap));
            if (MathF.Max(mapPosition.X, mapPosition.Y) < 1 + radius * 2 / mapWidth) mesh.Passes |= Pass.Shadow;
            previousRenderer = meshRenderer;
        }
    }

    /// <summary>Draws the placed meshes with the current shader. In the color pass, unlit meshes use their own.</summary>
    public void Draw(ShaderProgram stage, Pass pass)
    {
        var shader = stage;
        GpuMesh? boundMesh = null;
        var isMirrored = false;
        var count = 0;
        foreach (ref var mesh in placedMeshes.AsSpan(0, Count))
        {
            if (mesh.GpuMesh is not { } gpuMesh || (mesh.Passes & pass) == 0) continue;
            var materialSource = pass == Pass.Color ? mesh.MaterialSource : null;
            if (gpuMesh != boundMesh || materialSource != null || mesh.IsMirrored != isMirrored || count == instances.Length)
            {
                DrawInstances(shader, boundMesh, ref count);
                if (gpuMesh != boundMesh) gpuMesh.Bind();
                boundMesh = gpuMesh;
                SetMirrored(ref isMirrored, mesh.IsMirrored);
                if (materialSource != null)
                {
                    shader = IsPlain(materialSource) ? Plain : stage;
                    shader.Use();
                    SetLook(shader, materialSource);
                }
            }
            instances[count] = mesh.ToWorld;
            count++;
        }
        DrawInstances(shader, boundMesh, ref count);
        SetMirrored(ref isMirrored, shouldMirror: false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Whether a transform mirrors its mesh, which reverses the faces.</summary>
    public static bool IsMirrored(in Matrix4x4 matrix)
        => Vector3.Dot(Vector3.Cross(matrix.X.AsVector3(), matrix.Y.AsVector3()), matrix.Z.AsVector3()) < 0;

    private static bool IsPlain(MeshRenderer renderer) => renderer.material is { Shader: "Plain" } or { Picture: not null };

    private void DrawInstances(ShaderProgram shader, GpuMesh? mesh, ref int count)
    {
        if (count == 0) return;
        ShaderProgram.Set(shader.ToWorldLocation, instances.AsSpan(0, count));
        mesh!.Draw(count);
        count = 0;
    }

    private static void SetMirrored(ref bool isMirrored, bool shouldMirror)
    {
        if (isMirrored == shouldMirror) return;
        isMirrored = shouldMirror;
        Rlgl.SetCullFace(shouldMirror ? Front : Back);
    }

    private void SetLook(ShaderProgram shader, MeshRenderer renderer)
    {
        var color = renderer.material?.Color ?? Color.White;
        shader.Set("paint", new Vector4(color.R, color.G, color.B, color.A));
        if (shader == Plain)
        {
            var picture = renderer.material?.Picture;
            Plain.SetTexture("picture", 2, picture == null ? Rlgl.GetTextureIdDefault() : textures.Of(picture));
            Plain.Set("pictureScaleOffset", new Vector4(renderer.material!.Scale, renderer.material.Offset.X, renderer.material.Offset.Y));
            return;
        }
        var lightMaps = DrawWorld.LightMaps;
        var lightMap = renderer.lightMap >= 0 && renderer.lightMap < lightMaps.Count ? textures.Of(lightMaps[renderer.lightMap]) : 0;
        shader.Set("hasLightMap", lightMap != 0 ? 1f : 0f);
        if (lightMap == 0) return;
        shader.SetTexture("lightMap", 1, lightMap);
        shader.Set("lightMapScaleOffset", renderer.lightMapScaleOffset);
    }
}
