namespace Game.Battle;

/// <summary>Shows the part that belongs to the charge level reached.</summary>
public sealed class ShowWithChargeLevel : Component
{
    public SceneObject[] needShows = [];
    public float showTm = 0.1f;

    private float endShowTm;

    protected override void OnEnabled()
    {
        endShowTm = Time.Now + showTm;
        var level = GetInParents<Player>(true)?.chargeLevel ?? 0;
        if (level < needShows.Length) needShows[level].Show();
        else Log.Error($"chargeLevel:{level},needShows.Length:{needShows.Length}");
    }

    protected override void OnDisabled()
    {
        foreach (var part in needShows) part.Hide();
    }

    protected override void Update()
    {
        if (Time.Now >= endShowTm) Object.Hide();
    }
}
