using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>The loot of a monster.</summary>
public abstract partial class Enemy
{
    /// <summary>The items that <see cref="StartShowDropItem"/> drops.</summary>
    public List<DropItemData> dropList { get; set; } = [];

    /// <summary>Drops the items one after the other, in real time, so that slow motion doesn't stretch it.</summary>
    public IEnumerator StartShowDropItem(float delaySeconds, float showSeconds, float count)
    {
        yield return Wait.Seconds(delaySeconds);
        yield return StartRoutine(EnemyDropManager.DropOneByOne((int)count, showSeconds, index =>
            DropItem(Transform.Position, dropList[index].itemId, dropList[index].pickupTemplateName)));
    }

    public void DropItem(Vector3 position, int itemId, string prefabName)
        => DataManager.Instance.fightPool.Spawn(prefabName, position);

    private void DropCoins(Vector3 position)
    {
        if (dropAmount <= 0 || EnemyDropManager.Intance is not { } dropManager) return;
        if (GameControl.Instance is not { coinName: { Length: > 0 } coinTemplate }) return;
        for (var i = 0; i < dropAmount; i++) dropManager.DropItem(position, (int)ItemIdEnum.金币, coinTemplate);
        LevelGoalManager.Instance?.gameResultData.AddEnemyCount(EnemyType.ThessikCoin, dropAmount);
    }
}
