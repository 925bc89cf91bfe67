namespace Game.Battle;

/// <summary>Shows and hides something in a rhythm.</summary>
public sealed class OrganSetIntervalShow : Component
{
    public Transform damageOrgan;
    public float delayShowTm;
    public float continueShowTm = 1;
    public float nextShowIntervalTm = 1;

    private float tempContinueShowTm;
    private float tempNextShowIntervalTm;

    protected override void OnCreated() => Tool.RunDelayed(this, Show, delayShowTm, isIgnoreTimeScale: false);

    protected override void Update()
    {
        if (Time.Now >= tempContinueShowTm && damageOrgan.Object.ActiveSelf)
        {
            damageOrgan.Object.Hide();
            tempNextShowIntervalTm = Time.Now + nextShowIntervalTm;
        }
        if (Time.Now >= tempNextShowIntervalTm && !damageOrgan.Object.ActiveSelf) Show();
    }

    private void Show()
    {
        damageOrgan.Object.Show();
        tempContinueShowTm = Time.Now + continueShowTm;
    }
}
