using System.Collections;
using System.Numerics;

namespace Game.Battle;

/// <summary>
/// The loot at the end of a level. Monsters that carry it register when they appear,
/// and the screens wait until it is collected before they announce the victory.
/// </summary>
public sealed class EnemyDropManager : Component
{
    private const int MinItemCount = 20;
    private const float LastItemsFlySeconds = 5;

    public float waitTime = 1;
    public float animaTime = 3;
    public float RandomLengthMin = 0.2f;
    public float RandomLengthMax = 0.8f;

    // Items subscribe while they are shown.
    public event Action? OnClearDropItemsEvent;
    public event Action? ForceCollectDropItemsEvent;

    private List<Enemy>? dropEnemyList;

    public static EnemyDropManager? Intance => instance.OrNull();
    private static EnemyDropManager? instance;

    public DropState dropState { get; private set; }
    /// <summary>Whether a monster in this battle carries loot.</summary>
    public bool curLevelDrop { get; private set; }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        this.Listen<GameStartEvent>(GameStartEvent.EVENT_TAG, evt =>
        {
            if (evt.step == GameStartStep.GamePanelEnable) curLevelDrop = false;
        });
        this.Listen<DropItemRegisterEvent>(DropItemRegisterEvent.EVENT_TAG, evt =>
        {
            if (evt.dropState != DropState.缓速) return;
            dropState = DropState.缓速;
            CameraManager.Instance?.SetCameraNear();
            GameControl.Instance?.KillAllEnemyWhenWin();
        });
    }

    public void RegisterDropEnemy(Enemy enemy)
    {
        dropEnemyList ??= [];
        if (!dropEnemyList.Contains(enemy)) dropEnemyList.Add(enemy);
        ReportState(DropState.注册);
        curLevelDrop = true;
    }

    public void RemoveDropEnemy(Enemy enemy)
    {
        if (dropEnemyList == null) Log.Error("dropEnemyno register");
        else if (dropEnemyList.Remove(enemy)) ReportState(DropState.结束);
    }

    public bool NeedWaitDropOver() => dropEnemyList is { Count: > 0 };

    public void ShowDropItems(Enemy enemy)
    {
        var drops = DataManager.Instance.curLevelDataItem?.GetDropResult(isClear: false) ?? [];
        // Coins fill the loot up to its minimum number of items.
        var addedCoins = Enumerable.Repeat(new DropItemData((int)ItemIdEnum.金币, count: 10), Math.Max(MinItemCount - drops.Count, 0));
        var allDrops = addedCoins.Concat(drops).ToList();
        StartRoutine(StartShowDropItem(waitTime, animaTime, allDrops, enemy));
    }

    private IEnumerator StartShowDropItem(float delaySeconds, float showSeconds, List<DropItemData> dropList, Enemy enemy)
    {
        yield return Wait.Seconds(delaySeconds);
        yield return StartRoutine(DropOneByOne(dropList.Count, showSeconds, index =>
            DropItem(enemy.Transform.Position, dropList[index].itemId, dropList[index].pickupTemplateName)));
        yield return Wait.Seconds(LastItemsFlySeconds);
        enemy.SetDisappear();
        RemoveDropEnemy(enemy);
    }

    /// <summary>Runs an action for each item, spread evenly over real time, so that slow motion doesn't stretch it.</summary>
    internal static IEnumerator DropOneByOne(int count, float showSeconds, Action<int> drop)
    {
        var startTime = Time.UnscaledNow;
        for (var index = 0; index < count; index++)
        {
            while (Time.UnscaledNow <= startTime + index * showSeconds / count) yield return null;
            drop(index);
        }
    }

    public void DropItem(Vector3 position, int itemId, string prefabName)
    {
        if (DataManager.Instance.fightPool.Spawn(prefabName, position)?.Object.Get<DropShowItem>() is not { } item) return;
        DravoLog.Log("enemy drop 6");
        item.Reset();
        item.SetDest(getDropPoint(RoleBase.GroundBelow(position)));
        if (itemId != -1) item.SetItemId(itemId);
        item.Object.Show();
    }

    public Vector3 getDropPoint(Vector3 from)
        => from + new Vector3(0, 0, Dice.Float(RandomLengthMin, RandomLengthMax) * (Dice.Int(0, 2) == 0 ? -1 : 1));

    public void ClearDropItemOnScene() => OnClearDropItemsEvent?.Invoke();
    public void ForceCollect() => ForceCollectDropItemsEvent?.Invoke();

    private void ReportState(DropState state)
    {
        dropState = state;
        UGameEventDispatcher.dispatcherEvent(this, new DropItemRegisterEvent(state));
    }
}
