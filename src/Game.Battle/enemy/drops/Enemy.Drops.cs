using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>The loot of a monster.</summary>
public abstract partial class Enemy
{
    /// <summary>The items that <see cref="StartShowDropItem"/> drops.</summary>
    public List<DropItemData> dropList { get; set; } = [];

    /// <summary>Drops the items one after the other, in real time, so that slow motion doesn't stretch it.</summary>
    public IEnumerator StartShowDropItem(float wait, float showTime, float count)
    {
        yield return Wait.Seconds(wait);
        yield return StartRoutine(EnemyDropManager.OneByOne((int)count, showTime, next =>
            DropItem(Transform.Position, dropList[next].itemId, dropList[next].pickupTemplateName)));
    }

    public void DropItem(Vector3 kPos, int itemid, string prefanName)
        => DataManager.Instance.fightPool.Spawn(prefanName, kPos);

    private void DropCoins(Vector3 at)
    {
        if (dropAmount <= 0 || GameControl.Instance is not { coinName: { Length: > 0 } coin } || EnemyDropManager.Intance is not { } drops) return;
        for (var i = 0; i < dropAmount; i++) drops.DropItem(at, (int)ItemIdEnum.金币, coin);
        LevelGoalManager.Instance?.gameResultData.AddEnemyCount(EnemyType.ThessikCoin, dropAmount);
    }
}
