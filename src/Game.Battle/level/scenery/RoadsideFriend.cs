namespace Game.Battle;

/// <summary>A hero standing beside the road. Hidden while the player fights as the same hero, in any skin.</summary>
public sealed class RoadsideFriend : Component
{
    private Player? hero;

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } currentHero || currentHero == hero) return;
        hero = currentHero;
        var isSameHero = GetModelName(hero) == GetModelName(this);
        foreach (var part in Transform.Children) part.Object.SetActive(!isSameHero);
    }

    /// <summary>Models of skins have the name of their hero and a number.</summary>
    private static string? GetModelName(Component component) => component.GetInChildren<Figure>(true)?.model?.Path.Split('-')[0];
}
