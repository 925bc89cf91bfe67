namespace Game.Battle;

/// <summary>A hero who stands beside the road. Nobody meets himself there: he stays away while the player fights as him, in whatever look.</summary>
public sealed class RoadsideFriend : Component
{
    private Player? hero;

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } now || now == hero) return;
        hero = now;
        var isHe = NameOf(hero) == NameOf(this);
        foreach (var part in Transform.Children) part.Object.SetActive(!isHe);
    }

    /// <summary>Looks have the name of their hero and a number.</summary>
    private static string? NameOf(Component one) => one.GetInChildren<Figure>(true)?.model?.Path.Split('-')[0];
}
