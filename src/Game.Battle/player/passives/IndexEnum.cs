namespace Game.Battle;

/// <summary>The attacks that can trigger a passive.</summary>
public enum IndexEnum
{
    普攻 = 0, 技能1 = 1, 技能2 = 2, 技能3 = 3, 技能4 = 4, 技能5 = 5,
}
