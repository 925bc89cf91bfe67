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
    private readonly ShaderProgram figureShader = new("actor.vs", "actor.fs");
    private readonly ShaderProgram figureDepthShader = new("actor.vs", "depth.fs");
    private readonly ShaderProgram stageShader = new("stage.vs", "stage.fs");
    private readonly ShaderProgram stageDepthShader = new("stage.vs", "depth.fs");
    private readonly ShaderProgram fullScreenShader = new("full.vs", "copy.fs");
    private readonly RenderTarget shadowMap = new(withDepth: true);
    private readonly RenderTarget sceneTarget = new(withDepth: true);
    private readonly RenderTarget halfSizeTarget = new(withDepth: false);
    private readonly RenderTarget screenTarget = new(withDepth: false);
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();
    private readonly (GpuMesh Mesh, Matrix4x4 ToWorld)[] meshes;
    private readonly (Figure Figure, GpuMesh Mesh, Matrix4x4 ToWorld)[] figures;
    private readonly JointClip clip;
    private readonly Pose pose;
    private int frame;

    public BareLoop(IEnumerable<MeshRenderer> staticMeshes, IEnumerable<Figure> animatedFigures)
    {
        // Equal meshes follow each other, so that each is bound only once.
        meshes =
        [
            .. staticMeshes.Select(renderer => (Mesh: GpuMesh.Of(renderer.MeshAt(0)), renderer.Transform.ToWorld))
                .OrderBy(mesh => mesh.Mesh.GetHashCode()),
        ];
        var model = animatedFigures.First().model!;
        clip = (JointClip)model.Clips["run"];
        pose = new Pose(model.Skeleton!);
        figures = [.. animatedFigures.Select(figure => (figure, GpuMesh.Of(figure.model!.Meshes[0]), figure.Transform.ToWorld))];
    }

    public void Draw()
    {
        frame++;
        for (var i = 0; i < figures.Length; i++)
        {
            // Use the same animation times as the game's own figures.
            clip.Read((frame / JointClip.FramesPerSecond + clip.Length * i / figures.Length) % clip.Length, pose.Rotations, pose.Positions);
            figures[i].Figure.Show(pose, frame);
        }
        shadowMap.Resize(2048, 2048);
        shadowMap.Begin();
        Rlgl.ClearScreenBuffers();
        DrawMeshes(stageDepthShader);
        DrawFigures(figureDepthShader, outline: false);
        sceneTarget.Resize(1920, 1080);
        sceneTarget.Begin();
        Rlgl.ClearScreenBuffers();
        DrawFullScreen();
        DrawMeshes(stageShader);
        DrawFigures(figureShader, outline: true);
        halfSizeTarget.Resize(640, 360);
        halfSizeTarget.Begin();
        DrawFullScreen();
        DrawFullScreen();
        screenTarget.Resize(1280, 720);
        screenTarget.Begin();
        DrawFullScreen();
        Rlgl.DisableFramebuffer();
        DrawFullScreen();
        Raylib.SwapScreenBuffer();
    }

    private void DrawMeshes(ShaderProgram shader)
    {
        shader.Use();
        var toWorld = shader.LocationOf("toWorld");
        GpuMesh? boundMesh = null;
        foreach (var (mesh, meshToWorld) in meshes)
        {
            if (mesh != boundMesh) mesh.Bind();
            boundMesh = mesh;
            ShaderProgram.Set(toWorld, meshToWorld);
            mesh.Draw();
        }
    }

    private void DrawFigures(ShaderProgram shader, bool outline)
    {
        shader.Use();
        var toWorld = shader.LocationOf("toWorld");
        var joints = shader.LocationOf("joints");
        var hull = shader.LocationOf("hull");
        foreach (var (figure, mesh, meshToWorld) in figures)
        {
            mesh.Bind();
            ShaderProgram.Set(toWorld, meshToWorld);
            ShaderProgram.Set(joints, figure.SkinMatrices);
            mesh.Draw();
            if (!outline) continue;
            ShaderProgram.Set(hull, 0.001f);
            Rlgl.SetCullFace(0);
            mesh.Draw();
            Rlgl.SetCullFace(1);
            ShaderProgram.Set(hull, 0);
        }
    }

    private void DrawFullScreen()
    {
        fullScreenShader.Use();
        Rlgl.EnableVertexArray(emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
    }
}
