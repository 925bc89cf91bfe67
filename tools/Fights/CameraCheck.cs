using System.Numerics;

namespace Fights;

/// <summary>Reports when the camera cuts off the hero, and when there is no picture at all.</summary>
internal static class CameraCheck
{
    private const float MinSeconds = 0.1f;
    private const float HeadMargin = 0.1f;

    public static int Run(string level, int seed)
    {
        float startTime = -1, hiddenSince = -1, maxHidden = 0;
        var maxHiddenState = "";
        var fight = LevelRun.Play(level, seed, () =>
        {
            if (startTime < 0) startTime = Time.UnscaledNow;
            var seconds = Time.UnscaledNow - startTime;
            if (Camera.Live.All(static camera => camera.orthographic))
            {
                Console.WriteLine($"{level}, seed {seed}: nothing is seen at {seconds:0.0} s, {DescribeState()}");
            }
            var hidden = MeasureHiddenFraction();
            if (hidden > 0)
            {
                if (hiddenSince < 0)
                {
                    hiddenSince = seconds;
                    maxHidden = 0;
                }
                if (hidden > maxHidden)
                {
                    maxHidden = hidden;
                    maxHiddenState = DescribeState();
                }
                return;
            }
            var hiddenSeconds = seconds - hiddenSince;
            if (hiddenSince >= 0 && hiddenSeconds > MinSeconds)
            {
                Console.WriteLine($"{level}, seed {seed}: from {hiddenSince:0.0} s for {hiddenSeconds:0.0} s, by {maxHidden:P0}, {maxHiddenState}");
            }
            hiddenSince = -1;
        });
        return fight.Result == FightResult.Stuck ? 1 : 0;
    }

    /// <summary>The share of the picture by which the hero extends beyond its edge.</summary>
    private static float MeasureHiddenFraction()
    {
        if (GameControl.Instance is not { CurGameState: GameState.Runing, curPlayer: { curHp: > 0, head: { } head } hero }) return 0;
        if (CameraManager.Instance is not { IsUsualView: true, mainCamera: { } camera }) return 0;
        var feetPoint = ToScreenFraction(hero.Transform.Position);
        var headPoint = ToScreenFraction(head.Position + new Vector3(0, HeadMargin, 0));
        return new[] { -feetPoint.X, feetPoint.X - 1, -feetPoint.Y, headPoint.Y - 1 }.Max();

        Vector2 ToScreenFraction(Vector3 point)
        {
            var pixel = camera.WorldToScreen(point);
            return new Vector2(pixel.X / Display.Width, pixel.Y / Display.Height);
        }
    }

    private static string DescribeState()
    {
        var hero = GameControl.Instance?.curPlayer;
        var camera = CameraManager.Instance;
        return $"hero {hero?.StateType} at {hero?.Transform.Position:0.0}, camera at {camera?.Transform.Position:0.0}"
            + (camera is { StopFollow: true } ? " and elsewhere" : "");
    }
}
