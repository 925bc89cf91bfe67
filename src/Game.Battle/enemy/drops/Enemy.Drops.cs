using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>What falls out of it.</summary>
public abstract partial class Enemy
{
    /// <summary>What <see cref="StartShowDropItem"/> lets fall.</summary>
    public List<DropItemData> dropList { get; set; } = [];

    /// <summary>One after the other, over a time that no slow motion stretches.</summary>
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
