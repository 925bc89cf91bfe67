using System.Numerics;
using Engine;
using Engine.Desktop;
using Raylib_cs;

namespace Bench;

/// <summary>
/// The baseline: poses the same skeletons and draws every mesh separately, straight from arrays. No objects, cameras, culling or sorting.
/// </summary>
internal sealed unsafe class BareLoop
{
    private readonly ShaderProgram figure = new("actor.vs", "actor.fs");
    private readonly ShaderProgram figureDepth = new("actor.vs", "depth.fs");
    private readonly ShaderProgram stage = new("stage.vs", "stage.fs");
    private readonly ShaderProgram stageDepth = new("stage.vs", "depth.fs");
    private readonly ShaderProgram full = new("full.vs", "copy.fs");
    private readonly RenderTarget sunMap = new(withDepth: true);
    private readonly RenderTarget scene = new(withDepth: true);
    private readonly RenderTarget half = new(withDepth: false);
    private readonly RenderTarget page = new(withDepth: false);
    private readonly uint nothing = Rlgl.LoadVertexArray();
    private readonly (GpuMesh Mesh, Matrix4x4 Place)[] meshes;
    private readonly JointClip clip;
    private readonly Pose pose;
    private int frame;
    private readonly (Figure Figure, GpuMesh Mesh, Matrix4x4 Place)[] figures;

    public BareLoop(IEnumerable<MeshRenderer> still, IEnumerable<Figure> moving)
    {
        meshes = [.. still.Select(m => (GpuMesh.Of(m.MeshAt(0)), m.Transform.ToWorld)).OrderBy(m => m.Item1.GetHashCode())];
        var model = moving.First().model!;
        clip = (JointClip)model.Clips["run"];
        pose = new Pose(model.Skeleton!);
        figures = [.. moving.Select(f => (f, GpuMesh.Of(f.model!.Meshes[0]), f.Transform.ToWorld))];
    }

    public void Draw()
    {
        frame++;
        for (var i = 0; i < figures.Length; i++)
        {
            // Use the same animation times as the game's own figures.
            clip.Read((frame / JointClip.Rate + clip.Length * i / figures.Length) % clip.Length, pose.Turns, pose.Places);
            figures[i].Figure.Show(pose, frame);
        }
        sunMap.Resize(2048, 2048);
        sunMap.Begin();
        Rlgl.ClearScreenBuffers();
        DrawMeshes(stageDepth);
        DrawFigures(figureDepth, outline: false);
        scene.Resize(1920, 1080);
        scene.Begin();
        Rlgl.ClearScreenBuffers();
        Fill();
        DrawMeshes(stage);
        DrawFigures(figure, outline: true);
        half.Resize(640, 360);
        half.Begin();
        Fill();
        Fill();
        page.Resize(1280, 720);
        page.Begin();
        Fill();
        Rlgl.DisableFramebuffer();
        Fill();
        Raylib.SwapScreenBuffer();
    }

    private void DrawMeshes(ShaderProgram shader)
    {
        shader.Use();
        var toWorld = shader.LocationOf("toWorld");
        GpuMesh? bound = null;
        foreach (var (mesh, place) in meshes)
        {
            if (mesh != bound) mesh.Bind();
            bound = mesh;
            ShaderProgram.Set(toWorld, place);
            mesh.Draw();
        }
    }

    private void DrawFigures(ShaderProgram shader, bool outline)
    {
        shader.Use();
        var (toWorld, joints, hull) = (shader.LocationOf("toWorld"), shader.LocationOf("joints"), shader.LocationOf("hull"));
        foreach (var (actor, mesh, place) in figures)
        {
            mesh.Bind();
            ShaderProgram.Set(toWorld, place);
            ShaderProgram.Set(joints, actor.SkinMatrices);
            mesh.Draw();
            if (!outline) continue;
            ShaderProgram.Set(hull, 0.001f);
            Rlgl.SetCullFace(0);
            mesh.Draw();
            Rlgl.SetCullFace(1);
            ShaderProgram.Set(hull, 0);
        }
    }

    private void Fill()
    {
        full.Use();
        Rlgl.EnableVertexArray(nothing);
        Rlgl.DrawVertexArray(0, 3);
    }
}
