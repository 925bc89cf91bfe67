using System.Collections;

namespace Game.Screens;

/// <summary>Brings the new day to whoever is in a room that shows what a day allows.</summary>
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

    /// <summary>Brings the new day to the room of an event, which closes after its last one.</summary>
    public static IEnumerator WatchEvent(UVisualPanel room, Func<bool> isOn, Action refresh) => Watch(() =>
    {
        if (isOn())
        {
            refresh();
            return;
        }
        Tip.Show("活动已结束");
        room.OnClose();
    });
}
