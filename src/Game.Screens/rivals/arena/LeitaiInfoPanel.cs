namespace Game.Screens;

/// <summary>The last fights of the arena, and the rewards for its ranks.</summary>
public sealed class LeitaiInfoPanel : UPanelBase<LeitaiInfoPanel>
{
    public SceneObject[] infoBtn = [];
    public SceneObject[] infoObject = [];

    public static void Show(int infoIndex) => Open().ShowInfo(infoIndex);

    public void ShowInfo(int infoIndex)
    {
        for (var i = 0; i < infoObject.Length; i++)
        {
            infoBtn[i].SetActive(i == infoIndex);
            infoObject[i].SetActive(i == infoIndex);
        }
    }

    public override void OnClose() => GoBack(destroyOnHide: true);
}
