namespace Game;

/// <summary>Shows and hides something in a rhythm.</summary>
public sealed class OrganSetIntervalShow : Component
{
    public Transform damageOrgan;
    public float delayShowTm;
    public float continueShowTm = 1;
    public float nextShowIntervalTm = 1;

    private float changeTm;

    protected override void OnEnabled()
    {
        damageOrgan.Object.Hide();
        changeTm = Time.Now + delayShowTm;
    }

    protected override void Update()
    {
        if (Time.Now < changeTm) return;
        var isShown = damageOrgan.Object.ActiveSelf;
        damageOrgan.Object.SetActive(!isShown);
        changeTm = Time.Now + (isShown ? nextShowIntervalTm : continueShowTm);
    }
}
