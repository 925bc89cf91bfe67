using System.Collections;

namespace Game.Screens;

/// <summary>Refreshes screens with daily limits when a new day begins.</summary>
public static class Midnight
{
    public static IEnumerator Watch(Action refresh)
    {
        while (true)
        {
            var today = DataManager.Instance.GetCurSeverTime().Date;
            yield return Wait.Until(() => DataManager.Instance.GetCurSeverTime().Date != today);
            refresh();
        }
    }

    /// <summary>Refreshes the screen of an event when a new day begins, and closes it after the event's last day.</summary>
    public static IEnumerator WatchEvent(UVisualPanel screen, Func<bool> isActive, Action refresh) => Watch(() =>
    {
        if (isActive())
        {
            refresh();
            return;
        }
        Tip.Show("活动已结束");
        screen.OnClose();
    });
}
