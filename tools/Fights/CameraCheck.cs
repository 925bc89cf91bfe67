using System.Numerics;

namespace Fights;

/// <summary>Reports when the camera cuts off the hero, and when there is no picture at all.</summary>
internal static class CameraCheck
{
    private const float LeastSeconds = 0.1f;
    private const float OverHead = 0.1f;

    public static int Run(string level, int seed)
    {
        var (begun, since, worst, where) = (-1f, -1f, 0f, "");
        var fight = Battle.Run(level, seed, () =>
        {
            if (begun < 0) begun = Time.UnscaledNow;
            var now = Time.UnscaledNow - begun;
            if (!Camera.Live.Any(static camera => !camera.orthographic)) Console.WriteLine($"{level}, seed {seed}: nothing is seen at {now:0.0} s, {Stand()}");
            var cut = Cut();
            if (cut > 0)
            {
                if (since < 0) (since, worst) = (now, 0);
                if (cut > worst) (worst, where) = (cut, Stand());
                return;
            }
            if (since >= 0 && now - since > LeastSeconds) Console.WriteLine($"{level}, seed {seed}: from {since:0.0} s for {now - since:0.0} s, by {worst:P0}, {where}");
            since = -1;
        });
        return fight.Result == FightResult.Stuck ? 1 : 0;
    }

    /// <summary>The share of the picture by which the hero extends beyond its edge.</summary>
    private static float Cut()
    {
        if (GameControl.Instance is not { CurGameState: GameState.Runing, curPlayer: { curHp: > 0, head: { } head } hero }) return 0;
        if (CameraManager.Instance is not { IsUsualView: true, mainCamera: { } camera }) return 0;
        var (feet, top) = (See(hero.Transform.Position), See(head.Position + new Vector3(0, OverHead, 0)));
        return new[] { -feet.X, feet.X - 1, -feet.Y, top.Y - 1 }.Max();

        Vector2 See(Vector3 point)
        {
            var pixel = camera.WorldToScreen(point);
            return new Vector2(pixel.X / Display.Width, pixel.Y / Display.Height);
        }
    }

    private static string Stand()
    {
        var (hero, rig) = (GameControl.Instance?.curPlayer, CameraManager.Instance);
        return $"hero {hero?.StateType} at {hero?.Transform.Position:0.0}, camera at {rig?.Transform.Position:0.0}{(rig is { StopFollow: true } ? " and elsewhere" : "")}";
    }
}
