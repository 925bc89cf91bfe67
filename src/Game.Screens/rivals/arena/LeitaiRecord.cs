namespace Game.Screens;

/// <summary>The last fights of the arena, the newest first.</summary>
public sealed class LeitaiRecord : Component
{
    public Transform tf_itemParent;
    public LeiTaiRecoreItem item;
    public SceneObject obj_none;

    public List<LeiTaiRecoreItem> items { get; } = [];

    protected override void OnEnabled()
    {
        var fights = DataManager.Instance.LeitaiResultData;
        obj_none.SetActive(fights.Count == 0);
        items.Fill(item, tf_itemParent, fights.AsEnumerable().Reverse(), static (row, fight) => row.Init(fight));
    }
}
