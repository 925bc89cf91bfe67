using System.Numerics;

namespace Game.Tests;

/// <summary>
/// Presses anything within reach, preferring unfamiliar controls, and also drags, types and scrolls, faster than the screens were designed for.
/// Battles end quickly with a victory or a defeat.
/// </summary>
public sealed class RestlessPlayer(ScreensWorld game, int seed, Dictionary<string, int> presses, Action<string> reportError) : IHands
{
    private const int ActionsBetweenReturns = 100;
    private const int MaxBackPresses = 120, StepsPerBackPress = 12, MaxStepsPerBackPress = 42;
    private const int MaxActionsPerFight = 60;
    private const int StepsAfterFight = 200;

    private static readonly Key[] FightKeys = [Key.A, Key.D, Key.J, Key.K, Key.U, Key.I, Key.O, Key.L, Key.Q, Key.E, Key.Space, Key.LeftShift];

    private readonly Random random = new(seed);
    private readonly ScreenChecker checker = new(game, reportError);
    private int fightActions;

    private static bool IsFighting => DataManager.Instance.isGaming && ScreenChecker.IsOpen("GamePanel") && Time.Scale > 0;
    private static Player? FightingHero
        => IsFighting && GameControl.Instance is { CurGameState: GameState.Runing, curPlayer: { } hero } ? hero : null;

    public void Play(int actionCount)
    {
        for (var action = 1; action <= actionCount; action++)
        {
            if (FightingHero is { } hero) Fight(hero);
            else ActRandomly();
            checker.CheckScreens();
            if (action % ActionsBetweenReturns == 0) ReturnToLobby();
        }
    }

    public void MoveMouse(Vector2 pixel) => game.MoveMouse(pixel);
    public void SetKey(Key key, bool isDown) => game.SetKey(key, isDown);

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
        if (fightActions == 0) checker.RecordAction("fights " + DataManager.Instance.gameMode);
        fightActions++;
        if (random.Next(6) == 0)
        {
            ActRandomly();
        }
        else
        {
            var key = FightKeys[random.Next(FightKeys.Length)];
            SetKey(key, true);
            Run(random.Next(1, 10));
            SetKey(key, false);
        }
        var isOver = random.Next(MaxActionsPerFight / 2) == 0 || fightActions >= MaxActionsPerFight;
        if (!isOver) return;
        EndFight(hero);
        Run(30);
    }

    private void EndFight(Player hero)
    {
        fightActions = 0;
        var isWon = random.Next(3) > 0;
        checker.RecordAction(isWon ? "wins" : "loses");
        if (isWon && DataManager.Instance.gameMode != GameMode.PVP)
        {
            UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(true));
            return;
        }
        var loser = isWon ? GameControl.Instance!.curPVPPlayer : hero;
        if (loser == null) return;
        loser.curHp = 0;
        loser.SetAnimation(PlayerStateType.WillDead);
    }

    private void ActRandomly()
    {
        switch (random.Next(150))
        {
            case 0:
                checker.RecordAction("some hours pass");
                ((FixedClock)Time.Clock).Advance(random.Next(1, 30) * 3600);
                break;
            case < 14: TapKey(Key.Escape); break;
            case < 20: TapKey(Key.Space); break;
            case < 26: Input.FeedWheel(random.Next(-3, 4)); break;
            case < 30: Input.FeedText("光1"); break;
            default:
                if (ChooseControl() is { } control) PressControl(control);
                break;
        }
        Run(random.Next(4) == 0 ? 1 : random.Next(2, 20));
    }

    private void TapKey(Key key)
    {
        checker.RecordAction(key.ToString());
        this.Tap(key);
    }

    /// <summary>Chooses the least used of some random controls within reach.</summary>
    private Control? ChooseControl()
    {
        var controls = ScreenChecker.FindReachableControls();
        if (controls.Count == 0) return null;
        return Enumerable.Range(0, random.Next(1, 12)).Select(_ => controls[random.Next(controls.Count)])
            .MinBy(control => presses.GetValueOrDefault(ScreenChecker.PathOf(control)));
    }

    private void PressControl(Control control)
    {
        var name = ScreenChecker.PathOf(control);
        presses[name] = presses.GetValueOrDefault(name) + 1;
        checker.RecordPress(control);
        var position = control.Transform.ScreenCenter();
        MoveMouse(position);
        SetKey(Key.MouseLeft, true);
        if (random.Next(8) == 0)
        {
            Run(random.Next(20));
            MoveMouse(position + new Vector2(random.Next(-400, 400), random.Next(-300, 300)));
            Run();
        }
        var before = InventorySnapshot.Take();
        SetKey(Key.MouseLeft, false);
        if (random.Next(5) == 0) this.Tap(Key.MouseLeft);
        Run();
        if (control is Button button) CheckForDoubleGift(button, before);
    }

    /// <summary>A press that gave something for free must not give it again. Buttons that disappeared with their screen are skipped.</summary>
    private void CheckForDoubleGift(Button button, InventorySnapshot before)
    {
        var afterFirst = InventorySnapshot.Take();
        if (!afterFirst.HasOnlyGainedSince(before) || !button.Exists() || !button.Object.ActiveInTree) return;
        button.onClick.Invoke();
        var afterSecond = InventorySnapshot.Take();
        var firstGains = afterFirst.DescribeGains(before);
        if (afterSecond.DescribeGains(afterFirst) == firstGains) checker.ReportError($"{ScreenChecker.PathOf(button)} gives twice: {firstGains}");
    }

    /// <summary>Presses Escape until the lobby or the title is open.</summary>
    private void ReturnToLobby()
    {
        for (var backPresses = 0; !ScreenChecker.IsHome; backPresses++)
        {
            if (backPresses == MaxBackPresses)
            {
                checker.ReportError("Escape doesn't lead home");
                return;
            }
            if (FightingHero is { } hero)
            {
                EndFight(hero);
                Run(StepsAfterFight);
            }
            else if (IsFighting)
            {
                Run(StepsAfterFight);
            }
            else if (ScreenChecker.FindReachableControls().Find(static control => control.Name == "btn_create") is { } createButton)
            {
                // This dialog can't be closed without a name.
                createButton.Object.GetInParents<CreatePvpNickName>()!.input_nickName.Value = "Dawn";
                this.Click(createButton.Transform);
            }
            // Escape has no effect where something must be chosen.
            else if (backPresses % 10 == 9)
            {
                ActRandomly();
            }
            else
            {
                TapKey(Key.Escape);
            }
            // Some scenes and countdowns can only be waited for.
            Run(Math.Min(StepsPerBackPress + backPresses, MaxStepsPerBackPress));
            checker.CheckScreens();
        }
        Run(5);
        if (Time.Scale != 1) checker.ReportError($"at home the game runs at speed {Time.Scale}");
    }
}
