namespace Game.Screens;

/// <summary>One more team battle for a video, twice a day. It opens only where there are videos.</summary>
public sealed class EquipLevelWatchTipPanel : UPanelBase<EquipLevelWatchTipPanel>
{
    public Text txt_Num;

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Init();

    public void Init() => txt_Num.text = Texts.Of(Profile.AddEquipLevel);

    public void OnclickWatchVideo() => Profile.ShowAdAndVideo((int)VideoWatchPos.EquipLevelAdd, () =>
    {
        HidePanelSelf();
        Profile.EquipLevelTime--;
        Profile.AddEquipLevel--;
        EquipLevelShowPanel.Instance!.RefreshPanel();
        EquipLevelShowPanel.Instance.OnClickSearchAider();
    });

    public override void OnClose() => HidePanelSelf();
}
