using System.Numerics;

namespace Game.Screens;

/// <summary>The bar of the day's points, and its boxes.</summary>
public sealed partial class MissionPanel
{
    private const float FillSeconds = 0.5f;

    /// <summary>The slight tilt of a box that isn't shaking.</summary>
    private static readonly Quaternion RestingRotation = Quaternion.Normalize(new Quaternion(0, 0, 10, 180));

    public Image img_Process;
    public TweenComponent[] listAnimation = [];
    public SceneObject[] redPoints = [];
    public Image[] img_Boxs = [];
    /// <summary>Closed and opened, by box.</summary>
    public Sprite[] sprite_Ons = [];
    public Sprite[] sprite_Offs = [];
    /// <summary>The position of each box on the bar, and the points that it requires.</summary>
    public UIRect[] places = [];
    public Text[] txt_goals = [];
    public NumRoll txt_points;
    public Text txt_allPoints;

    /// <summary>The points of today.</summary>
    public int num { get; private set; }

    public void OnclickBox(int id)
    {
        var rewards = Profile.TakeMissionBox(id);
        if (rewards.Count > 0) GetNewPanel.Show(rewards, ShowBackHint);
        else Tip.Show(IsBoxClaimed(id) ? "您已经领取了该奖励!" : "您的活跃度不足!请去完成任务");
        RefreshPanel();
    }

    public void RefreshBoxAni()
    {
        for (var box = 0; box < listAnimation.Length; box++)
        {
            listAnimation[box].Stop();
            listAnimation[box].Transform.LocalRotation = RestingRotation;
            if (Profile.IsMissionBoxReady(box)) listAnimation[box].Restart();
        }
    }

    public void RefreshBox()
    {
        for (var box = 0; box < img_Boxs.Length; box++)
        {
            redPoints[box].SetActive(Profile.IsMissionBoxReady(box));
            img_Boxs[box].sprite = (IsBoxClaimed(box) ? sprite_Offs : sprite_Ons)[box];
        }
    }

    private static bool IsBoxClaimed(int box) => Profile.ActiveBoxReward[box].GetIsGot() == 1;

    private void FillBar()
    {
        var goals = Profile.ActiveGoal;
        var maxPoints = goals[^1];
        for (var box = 0; box < places.Length; box++)
        {
            places[box].AnchoredPosition = places[box].AnchoredPosition with { X = img_Process.Rect!.Width * goals[box] / maxPoints };
            txt_goals[box].text = Texts.Of(goals[box]);
        }
        txt_allPoints.text = $"/ {Texts.Of(maxPoints)}";
        txt_points.Show(num, fromZero: false);
        Tween.KillAll(img_Process);
        Tween.Value(() => img_Process.fillAmount, progress => img_Process.fillAmount = progress, (float)num / maxPoints, FillSeconds, img_Process)
            .Eased(Ease.OutCubic).Unscaled();
    }
}
