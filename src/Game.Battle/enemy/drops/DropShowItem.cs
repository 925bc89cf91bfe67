using System.Numerics;

namespace Game.Battle;

/// <summary>A pickup: it jumps out, rests on the ground and flies to the hero.</summary>
public sealed class DropShowItem : Component
{
    private const float CollectDistance = 0.3f;
    private const float CatchSpeed = 10;

    public float moveTime = 0.667f;
    public float Hight = 1;
    public float power = 2;
    public float waitTime = 0.5f;
    public float moveSpeed = 5;
    /// <summary>Played when the hero has collected the item.</summary>
    public SoundClip? coinAC;
    /// <summary>Shows the icon of the item.</summary>
    public SpriteRenderer? DropIcon;

    private Vector3 from;
    private Vector3 dest;
    /// <summary>Whether the item still jumps or rests. After that it flies to the hero.</summary>
    private bool moving = true;
    private float tmpTime;

    /// <summary>Number of items that are currently shown.</summary>
    public static int ActiveCount { get; private set; }

    static DropShowItem() => World.AfterReset += () => ActiveCount = 0;

    public int itemId { get; private set; } = -1;
    public int count { get; private set; }
    public int money { get; private set; }

    private float FlyDelay => waitTime + moveTime;

    public void SetDest(Vector3 destination)
    {
        dest = destination;
        from = Transform.Position;
    }

    public void SetItemId(int id)
    {
        itemId = id;
        if (DropIcon == null || UDataManager.GetValueById<UDataItem>(id) is not { } row) return;
        DropIcon.Object.Show();
        DropIcon.sprite = ImageUtil.GetSprite(row.icon);
    }

    public void SetCount(int value) => count = value;
    public void SetMoney(int value) => money = value;

    public void Reset()
    {
        moving = true;
        tmpTime = 0;
        itemId = -1;
        count = 0;
        money = 0;
    }

    public void ForceCollect() => tmpTime = Math.Max(tmpTime, FlyDelay);
    public void OnClearDrops() => Object.Hide();

    protected override void OnEnabled()
    {
        ActiveCount++;
        if (EnemyDropManager.Intance is not { } dropManager) return;
        dropManager.OnClearDropItemsEvent += OnClearDrops;
        dropManager.ForceCollectDropItemsEvent += ForceCollect;
    }

    protected override void OnDisabled()
    {
        ActiveCount--;
        if (EnemyDropManager.Intance is not { } dropManager) return;
        dropManager.OnClearDropItemsEvent -= OnClearDrops;
        dropManager.ForceCollectDropItemsEvent -= ForceCollect;
    }

    protected override void Update()
    {
        if (GameControl.Instance?.curPlayer is not { } hero) return;
        var position = Transform.Position;
        if (!moving)
        {
            FlyTo(hero.Transform.Position + Vector3.UnitY);
            return;
        }
        if (tmpTime > moveTime && Vector3.Distance(hero.Transform.Position, position) < CollectDistance) tmpTime = FlyDelay;
        tmpTime += Time.Step;
        if (tmpTime > FlyDelay)
        {
            moving = false;
            Transform.Position = dest;
        }
        else if (tmpTime < moveTime)
        {
            var progress = tmpTime / moveTime;
            var height = Hight * (1 - MathF.Pow(2 * MathF.Abs(progress - 0.5f), power));
            Transform.Position = Vector3.Lerp(from, dest, progress) + new Vector3(0, height, 0);
        }
    }

    private void FlyTo(Vector3 goal)
    {
        var toGoal = goal - Transform.Position;
        if (toGoal.Length() >= Time.Step * CatchSpeed)
        {
            Transform.Position += Vector3.Normalize(toGoal) * moveSpeed * Time.Step;
            return;
        }
        SoundManager.self?.SetEffectAC(coinAC);
        Object.Hide();
    }
}
