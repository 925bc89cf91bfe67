using System.Collections;

namespace Game.Screens;

/// <summary>The rewards for seven days of logging in, each at the end of a ray of light. If the player misses a day, its reward waits.</summary>
public sealed class SevenDay : Component
{
    // The brightness of the rays.
    private const float PastAlpha = 0.47f, TodayAlpha = 0.94f, ComingAlpha = 0.44f;
    private const float PulseSeconds = 0.9f;

    private static readonly string[] DayTitles =
    [
        "第一天：欢迎，先拿着", "第二天：你真的回来了", "第三天：给你留了好位置", "第四天：怪兽开始紧张了", "第五天：城里孩子认得你了",
        "第六天：明天有大的", "第七天：大的来了",
    ];

    public SceneObject obj_selectShow;
    public SevenDayItem[] sevenDayItems = [];
    public SceneObject? obj_redPoint;
    public Text txt_sevenDayReward;
    public GuideInfo guideSign;
    public Text txt_today;
    /// <summary>One for each day but the last, which has the picture of the host instead.</summary>
    public Image[] rays = [];

    private static DataManager Profile => DataManager.Instance;

    public void Show()
    {
        obj_selectShow.Show();
        for (var i = 0; i < sevenDayItems.Length; i++) sevenDayItems[i].Init(i);
        txt_sevenDayReward.text = Language.Of("碎片x{0}", Profile.SevenDayReward(sevenDayItems.Length - 1).num);
        txt_today.text = DayTitles[Profile.curSevenDayIndex];
        UpdateRays();
        if (Profile.guideSign == SignInTutorial.ClaimReward) StartRoutine(nameof(StartGuide));
    }

    public void CheckRedPoint() => obj_redPoint?.SetActive(!Profile.isGetTodaySevenDayReward);

    public IEnumerator StartGuide()
    {
        guideSign.tf_guideTarget = sevenDayItems[Profile.curSevenDayIndex].Transform;
        yield return Wait.FrameEnd;
        Hint.Show(guideSign, static () => Profile.guideSign = SignInTutorial.GoBack);
    }

    /// <summary>Sets the brightness of the rays. Today's ray pulses until its reward is claimed.</summary>
    public void UpdateRays()
    {
        var today = Profile.curSevenDayIndex;
        for (var i = 0; i < rays.Length; i++)
        {
            var ray = rays[i];
            Tween.KillAll(ray);
            var alpha = ComingAlpha;
            if (i < today) alpha = PastAlpha;
            else if (i == today) alpha = TodayAlpha;
            ray.color = Color.White.WithAlpha(alpha);
            if (i == today && !Profile.isGetTodaySevenDayReward)
            {
                Tween.Fade(ray, PastAlpha, PulseSeconds).Eased(Ease.InOutSine).Looped(-1, LoopKind.BackAndForth).Unscaled();
            }
        }
    }
}
