namespace Game;

/// <summary>The cut-in of two capsules that melt together. The battle stands still until it has gone.</summary>
public sealed class CapsuleRonghe : Component
{
    /// <summary>One for each skill.</summary>
    public Picture[] curMesh = [];
    public CapsuleTexture[] capsuleMesh = [];
    public Material curMaterial;
    public Material materialArray01;
    public Material materialArray02;

    public void Init(CapsuleLinkSkill curskill)
    {
        var skill = curskill.id - 1;
        curMaterial.Picture = curMesh[skill];
        (materialArray01.Picture, materialArray02.Picture) = (capsuleMesh[skill].Textures[0], capsuleMesh[skill].Textures[1]);
    }

    protected override void OnEnabled() => GameSpeed.Hold(this, SpeedReason.Pause, 0);
}
