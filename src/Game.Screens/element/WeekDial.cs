using System.Numerics;

namespace Game.Screens;

/// <summary>A wheel with the days of the week at the left edge of the screen. It turns until the selected day is in front.</summary>
public sealed class WeekDial : Component
{
    private const int DaysPerWeek = 7;
    private const float DaysOnCircle = 4 * DaysPerWeek;
    /// <summary>How many days before and after the selected one are visible.</summary>
    private const float VisibleDays = 3;
    private const float SecondsPerDay = 0.14f;
    private const float FrontFontSize = 30;
    private const float NormalFontSize = 20;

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
    private float frontDay;

    /// <summary>Starts two days earlier, so that the player sees the wheel turn.</summary>
    public void Begin(int day) => SetFrontDay(day - 2);

    public void TurnTo(int day)
    {
        var targetDay = frontDay + DistanceToDay(day, frontDay);
        var distance = MathF.Abs(targetDay - frontDay);
        Tween.KillAll(this);
        if (distance < 0.01f)
        {
            SetFrontDay(targetDay);
            return;
        }
        var passedDay = MathF.Round(frontDay);
        Tween.Value(() => frontDay, RollTo, targetDay, distance * SecondsPerDay + SecondsPerDay, this).Eased(Ease.OutCubic).Unscaled()
            .OnDone(() => SoundManager.Play("week.today"));

        void RollTo(float day)
        {
            SetFrontDay(day);
            if (MathF.Round(day) == passedDay) return;
            passedDay = MathF.Round(day);
            SoundManager.Play("week.tick");
        }
    }

    protected override void OnDisabled() => Tween.KillAll(this);

    /// <summary>Returns how many days the wheel has to turn to bring a day to the front, the short way round.</summary>
    private static float DistanceToDay(int day, float frontDay)
    {
        var distance = (day - frontDay) % DaysPerWeek;
        if (distance > DaysPerWeek / 2f) return distance - DaysPerWeek;
        return distance < -DaysPerWeek / 2f ? distance + DaysPerWeek : distance;
    }

    private void SetFrontDay(float newFrontDay)
    {
        frontDay = newFrontDay;
        wheel.LocalAngles = new Vector3(0, 0, frontDay * 360 / DaysOnCircle);
        for (var day = 0; day < seats.Length; day++)
        {
            var distance = DistanceToDay(day, frontDay);
            var (sin, cos) = MathF.SinCos(distance * MathF.Tau / DaysOnCircle);
            var proximity = 1 - MathF.Min(MathF.Abs(distance), 1);
            seats[day].AnchoredPosition = radius * new Vector2(cos, -sin);
            seats[day].Size = new Vector2(float.Lerp(usualSize, frontSize, proximity));
            seats[day].Object.Get<CanvasGroup>()!.alpha = Math.Clamp(VisibleDays + 0.5f - MathF.Abs(distance), 0, 0.5f) * 2;
            names[day].size = (int)float.Lerp(NormalFontSize, FrontFontSize, proximity);
            var color = Color.Lerp(far, Color.White, proximity);
            seats[day].Object.Get<Image>()!.color = color;
            names[day].color = color;
        }
    }
}
