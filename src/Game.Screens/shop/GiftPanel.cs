using System.Collections;

namespace Game.Screens;

/// <summary>Offers one pack: who comes with it, what lies in it, what it costs, and a way out as large as the way in.</summary>
public sealed partial class GiftPanel : UPanelBase<GiftPanel>
{
    private const int Depth = -2000;

    public LibaoItem curLibao;

    public GiftType curGiftType { get; private set; }
    public Action? callBack { get; private set; }
    /// <summary>Tells the logs from where the offer came.</summary>
    public int addPage { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public static void Show(int giftType, Action? callBack) => Show(giftType, 0, callBack);

    public static void Show(int giftType, int addPa, Action? callBack)
    {
        var panel = Open();
        Tool.SetLocalPositionZ(panel.Transform, Depth);
        (panel.curGiftType, panel.callBack, panel.addPage) = ((GiftType)giftType, callBack, addPa);
        panel.RefreshPanel();
    }

    /// <summary>For whoever has paid the element pack and left before he had chosen.</summary>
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
        var left = Profile.SpringTime - Profile.GetCurSeverTime();
        if (left > TimeSpan.Zero) StartRoutine(nameof(DaoJishi), (int)left.TotalSeconds);
    }

    public IEnumerator DaoJishi(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            var left = TimeSpan.FromSeconds(seconds);
            curLibao.txt_daojishi.text = Language.Of("{0}天{1}时{2}分后结束", left.Days, left.Hours, left.Minutes);
            yield return Wait.Seconds(1);
        }
    }

    public void OnClickToMosa()
    {
        HidePanelSelf();
        ActivityPanel.Show();
    }

    /// <summary>Who has paid for a choice has to make it.</summary>
    public override void OnClose()
    {
        if (curLibao.MustChoose) return;
        HidePanelSelf(true);
        callBack?.Invoke();
    }
}
