namespace Game.Battle;

/// <summary>Which hero a part of an attack means: its own fighter if he is one, else the user's.</summary>
internal static class SkillHero
{
    public static Player? Of(Component part) => part.GetInParents<Player>(true) ?? GameControl.Instance?.curPlayer;
}
