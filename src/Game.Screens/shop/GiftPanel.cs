using System.Collections;

namespace Game.Screens;

/// <summary>Offers one pack, with a hero, its contents and its price. The button to decline is as large as the one to buy.</summary>
public sealed partial class GiftPanel : UPanelBase<GiftPanel>
{
    private const int Depth = -2000;

    public LibaoItem curLibao;

    public GiftType curGiftType { get; private set; }
    public Action? callBack { get; private set; }
    /// <summary>Added to the page id in the log, to show where the offer was opened.</summary>
    public int addPage { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show(int giftType, Action? callBack) => Show(giftType, addPage: 0, callBack);

    public static void Show(int giftType, int addPage, Action? callBack)
    {
        var panel = Open();
        Tool.SetLocalPositionZ(panel.Transform, Depth);
        panel.curGiftType = (GiftType)giftType;
        panel.callBack = callBack;
        panel.addPage = addPage;
        panel.RefreshPanel();
    }

    /// <summary>Opens the element pack again if the player has paid for it, but hasn't chosen yet.</summary>
    public static void Resume()
    {
        if (Profile.CloseBtn == 1 && !UPanelManager.Instance!.IsOpen(nameof(GeneGiftPanel))) Show((int)GiftType.斐恩元素礼包, null);
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        StopRoutine(nameof(DaoJishi));
        curLibao.Show(curGiftType);
        if (curGiftType == GiftType.斐恩春节礼包) SpringLibaos();
    }

    public void SpringLibaos()
    {
        var remaining = Profile.SpringTime - Profile.GetCurSeverTime();
        if (remaining > TimeSpan.Zero) StartRoutine(nameof(DaoJishi), (int)remaining.TotalSeconds);
    }

    public IEnumerator DaoJishi(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            var remaining = TimeSpan.FromSeconds(seconds);
            curLibao.txt_daojishi.text = Language.Of("{0}天{1}时{2}分后结束", remaining.Days, remaining.Hours, remaining.Minutes);
            yield return Wait.Seconds(1);
        }
    }

    public void OnClickToMosa()
    {
        HidePanelSelf();
        ActivityPanel.Show();
    }

    /// <summary>Can't be closed before the player has made a choice that is paid for.</summary>
    public override void OnClose()
    {
        if (curLibao.MustChoose) return;
        HidePanelSelf(destroyOnHide: true);
        callBack?.Invoke();
    }
}
