namespace Game.Battle;

/// <summary>Fades things out, or in again.</summary>
public sealed class FadeHide : Component
{
    public bool isHide;
    public float continueTm;
    public Renderer[] renderers = [];

    private float[]? originalAlphas;

    protected override void OnEnabled()
    {
        originalAlphas ??= Array.ConvertAll(renderers, static part => part.OwnMaterial.Color.A);
        SetHide(isHide);
    }

    public void SetHide(bool isHide)
    {
        if (originalAlphas == null) return;
        for (var i = 0; i < renderers.Length; i++)
        {
            // Stop the previous fade, or both would run at once.
            Tween.KillAll(renderers[i].OwnMaterial);
            Tween.Fade(renderers[i].OwnMaterial, isHide ? 0 : originalAlphas[i], continueTm);
        }
    }

    protected override void OnDisabled()
    {
        if (originalAlphas == null) return;
        for (var i = 0; i < renderers.Length; i++)
        {
            Tween.KillAll(renderers[i].OwnMaterial);
            renderers[i].OwnMaterial.Color = renderers[i].OwnMaterial.Color.WithAlpha(originalAlphas[i]);
        }
    }
}
