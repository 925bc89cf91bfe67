using System.Numerics;

namespace Game.Tests;

/// <summary>
/// Presses anything within reach, preferring unfamiliar controls, and also drags, types and scrolls, faster than the screens were designed for.
/// Battles end quickly with a victory or a defeat.
/// </summary>
public sealed class RestlessPlayer(ScreensWorld game, int seed, Dictionary<string, int> presses, Action<string> tell) : IHands
{
    private const int DeedsBetweenReturns = 100;
    private const int MostBacks = 120, StepsOfABack = 12, LongestBack = 42;
    private const int MostDeedsOfAFight = 60;
    private const int StepsAfterAFight = 200;

    private static readonly Key[] FightKeys = [Key.A, Key.D, Key.J, Key.K, Key.U, Key.I, Key.O, Key.L, Key.Q, Key.E, Key.Space, Key.LeftShift];

    private readonly Random dice = new(seed);
    private readonly DoorWatch watch = new(game, tell);
    private int fighting;

    private static bool IsFighting => DataManager.Instance.isGaming && DoorWatch.IsOpen("GamePanel") && Time.Scale > 0;
    private static Player? Fighter => IsFighting && GameControl.Instance is { CurGameState: GameState.Runing, curPlayer: { } hero } ? hero : null;

    public void Play(int deeds)
    {
        for (var deed = 1; deed <= deeds; deed++)
        {
            if (Fighter is { } hero) Fight(hero);
            else Press();
            watch.Look();
            if (deed % DeedsBetweenReturns == 0) GoHome();
        }
    }

    public void Point(Vector2 pixel) => game.Point(pixel);
    public void Press(Key key, bool isDown) => game.Press(key, isDown);

    /// <summary>Waits for background loading before each step, so that each seed gives the same run.</summary>
    public void Run(int steps = 1)
    {
        for (; steps > 0; steps--)
        {
            while (Content.IsReading) Thread.Sleep(1);
            game.Run();
        }
    }

    private void Fight(Player hero)
    {
        if (fighting++ == 0) watch.Note("fights " + DataManager.Instance.gameMode);
        if (dice.Next(6) == 0) Press();
        else
        {
            var key = FightKeys[dice.Next(FightKeys.Length)];
            Press(key, true);
            Run(dice.Next(1, 10));
            Press(key, false);
        }
        if (dice.Next(MostDeedsOfAFight / 2) > 0 && fighting < MostDeedsOfAFight) return;
        End(hero);
        Run(30);
    }

    private void End(Player hero)
    {
        fighting = 0;
        var wins = dice.Next(3) > 0;
        watch.Note(wins ? "wins" : "loses");
        if (wins && DataManager.Instance.gameMode != GameMode.PVP) UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(true));
        else if ((wins ? GameControl.Instance!.curPVPPlayer : hero) is { } loser)
        {
            loser.curHp = 0;
            loser.SetAnimation(PlayerStateType.WillDead);
        }
    }

    private void Press()
    {
        switch (dice.Next(150))
        {
            case 0:
                watch.Note("some hours pass");
                ((FixedClock)Time.Clock).Pass(dice.Next(1, 30) * 3600);
                break;
            case < 14: Use(Key.Escape); break;
            case < 20: Use(Key.Space); break;
            case < 26: Input.FeedWheel(dice.Next(-3, 4)); break;
            case < 30: Input.FeedText("光1"); break;
            default:
                if (Choose() is { } control) Press(control);
                break;
        }
        Run(dice.Next(4) == 0 ? 1 : dice.Next(2, 20));
    }

    private void Use(Key key)
    {
        watch.Note(key.ToString());
        this.Tap(key);
    }

    /// <summary>Chooses the least used of some random controls within reach.</summary>
    private Control? Choose()
    {
        var reached = DoorWatch.Reached();
        return reached.Count == 0 ? null : Enumerable.Range(0, dice.Next(1, 12)).Select(_ => reached[dice.Next(reached.Count)])
            .MinBy(control => presses.GetValueOrDefault(DoorWatch.NameOf(control)));
    }

    private void Press(Control control)
    {
        var name = DoorWatch.NameOf(control);
        presses[name] = presses.GetValueOrDefault(name) + 1;
        watch.Press(control);
        var place = control.Transform.Middle();
        Point(place);
        Press(Key.MouseLeft, true);
        if (dice.Next(8) == 0)
        {
            Run(dice.Next(20));
            Point(place + new Vector2(dice.Next(-400, 400), dice.Next(-300, 300)));
            Run();
        }
        var before = Belongings.Now();
        Press(Key.MouseLeft, false);
        if (dice.Next(5) == 0) this.Tap(Key.MouseLeft);
        Run();
        if (control is Button button) TryTwice(button, before);
    }

    /// <summary>A press that gave something for free must not give it again. Buttons that disappeared with their screen are skipped.</summary>
    private void TryTwice(Button button, Belongings before)
    {
        var once = Belongings.Now();
        if (!once.IsGiftTo(before) || !button.Exists() || !button.Object.ActiveInTree) return;
        button.onClick.Invoke();
        var twice = Belongings.Now();
        if (twice.Since(once) == once.Since(before)) watch.Tell($"{DoorWatch.NameOf(button)} gives twice: {once.Since(before)}");
    }

    /// <summary>Presses Escape until the lobby or the title is open.</summary>
    private void GoHome()
    {
        for (var backs = 0; !DoorWatch.IsHome; backs++)
        {
            if (backs == MostBacks)
            {
                watch.Tell("Escape doesn't lead home");
                return;
            }
            if (Fighter is { } hero)
            {
                End(hero);
                Run(StepsAfterAFight);
            }
            else if (IsFighting) Run(StepsAfterAFight);
            else if (DoorWatch.Reached().Find(static control => control.Name == "btn_create") is { } create)
            {
                // This dialog can't be closed without a name.
                create.Object.GetInParents<CreatePvpNickName>()!.input_nickName.Value = "Dawn";
                this.Click(create.Transform);
            }
            // Escape has no effect where something must be chosen.
            else if (backs % 10 == 9) Press();
            else Use(Key.Escape);
            // Some scenes and countdowns can only be waited for.
            Run(Math.Min(StepsOfABack + backs, LongestBack));
            watch.Look();
        }
        Run(5);
        if (Time.Scale != 1) watch.Tell($"at home the game runs at speed {Time.Scale}");
    }
}
