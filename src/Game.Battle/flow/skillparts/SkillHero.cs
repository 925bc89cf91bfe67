namespace Game.Battle;

/// <summary>The hero that a part of an attack acts on: its own fighter if that is a hero, else the player's hero.</summary>
internal static class SkillHero
{
    public static Player? Of(Component part) => part.GetInParents<Player>(true) ?? GameControl.Instance?.curPlayer;
}
