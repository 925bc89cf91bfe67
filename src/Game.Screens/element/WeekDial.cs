using System.Numerics;

namespace Game.Screens;

/// <summary>A wheel with the days of the week at the left edge of the screen. It turns until the selected day is in front.</summary>
public sealed class WeekDial : Component
{
    private const int Days = 7;
    private const float DaysOnCircle = 4 * Days;
    /// <summary>How many days before and after the selected one are visible.</summary>
    private const float VisibleDays = 3;
    private const float SecondsADay = 0.14f;
    private const float FrontFontSize = 30;
    private const float UsualFontSize = 20;

    /// <summary>The picture that turns.</summary>
    public Transform wheel;
    public UIRect[] seats = [];
    /// <summary>The labels beside the seats.</summary>
    public Text[] names = [];
    public float radius = 420;
    public float frontSize = 144;
    public float usualSize = 74;
    public Color far = Color.White;

    /// <summary>The day in front, a fraction while the wheel turns. Counts on from week to week.</summary>
    private float turn;

    /// <summary>Starts two days earlier, so that the player sees the wheel turn.</summary>
    public void Begin(int day) => Place(day - 2);

    public void TurnTo(int day)
    {
        var goal = turn + ShortestTurn(day, turn);
        var way = MathF.Abs(goal - turn);
        Tween.KillAll(this);
        if (way < 0.01f)
        {
            Place(goal);
            return;
        }
        var passed = MathF.Round(turn);
        Tween.Value(() => turn, Roll, goal, way * SecondsADay + SecondsADay, this).Eased(Ease.OutCubic).Unscaled()
            .OnDone(() => SoundManager.Play("week.today"));

        void Roll(float to)
        {
            Place(to);
            if (MathF.Round(to) == passed) return;
            passed = MathF.Round(to);
            SoundManager.Play("week.tick");
        }
    }

    protected override void OnDisabled() => Tween.KillAll(this);

    /// <summary>The distance from the current turn to a day, the short way round.</summary>
    private static float ShortestTurn(int day, float turn)
    {
        var apart = (day - turn) % Days;
        return apart > Days / 2f ? apart - Days : apart < -Days / 2f ? apart + Days : apart;
    }

    private void Place(float to)
    {
        turn = to;
        wheel.LocalAngles = new Vector3(0, 0, turn * 360 / DaysOnCircle);
        for (var day = 0; day < seats.Length; day++)
        {
            var apart = ShortestTurn(day, turn);
            var (sin, cos) = MathF.SinCos(apart * MathF.Tau / DaysOnCircle);
            var front = 1 - MathF.Min(MathF.Abs(apart), 1);
            seats[day].AnchoredPosition = radius * new Vector2(cos, -sin);
            seats[day].Size = new Vector2(float.Lerp(usualSize, frontSize, front));
            seats[day].Object.Get<CanvasGroup>()!.alpha = Math.Clamp(VisibleDays + 0.5f - MathF.Abs(apart), 0, 0.5f) * 2;
            names[day].size = (int)float.Lerp(UsualFontSize, FrontFontSize, front);
            names[day].color = seats[day].Object.Get<Image>()!.color = Color.Lerp(far, Color.White, front);
        }
    }
}
