namespace Game.Battle;

/// <summary>The attacks that a card may go with.</summary>
public enum IndexEnum
{
    普攻 = 0, 技能1 = 1, 技能2 = 2, 技能3 = 3, 技能4 = 4, 技能5 = 5,
}
