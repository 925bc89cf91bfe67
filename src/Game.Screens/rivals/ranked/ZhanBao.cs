namespace Game.Screens;

/// <summary>The last ranked fights, the newest first.</summary>
public sealed class ZhanBao : Component
{
    public Transform tf_itemParent;
    public ZhanBaoItem item;
    public SceneObject obj_none;

    public List<ZhanBaoItem> items { get; } = [];

    public void Show()
    {
        Object.Show();
        var fights = DataManager.Instance.PVPResultData;
        fights.Reverse();
        obj_none.SetActive(fights.Count == 0);
        items.Fill(item, tf_itemParent, fights, static (row, fight) => row.Init(fight));
    }

    public void OnClickToGoBack() => Object.Hide();
}
