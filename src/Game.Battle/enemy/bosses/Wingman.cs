namespace Game;

/// <summary>Fights beside a boss.</summary>
public class Wingman : Enemy
{
}
