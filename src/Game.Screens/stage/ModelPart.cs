namespace Game.Screens;

/// <summary>One piece of a model that holds many, found by its name.</summary>
public sealed class ModelPart : Component
{
    public Model model;
    public string piece = "";

    protected override void OnCreated()
    {
        var renderer = Object.GetOrAdd<MeshRenderer>();
        renderer.model = model;
        renderer.part = FindPiece();
    }

    private int FindPiece()
    {
        for (var i = 0; i < model.Meshes.Count; i++)
        {
            if (model.Meshes[i].Name == piece) return i;
        }
        DravoLog.Error($"{model.Path} has no piece {piece}");
        return 0;
    }
}
