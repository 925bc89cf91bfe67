namespace Game.Tests;

/// <summary>Fights using only the keyboard: goes to the nearest monster, attacks it, and answers every prompt.</summary>
public sealed class KeyPlayer(IHands hands)
{
    private const float AttackDistance = 1.5f;
    /// <summary>Monsters higher than this above the hero require a jump.</summary>
    private const float MaxAttackHeight = 0.9f;
    private const int StepsBetweenPresses = 5;
    private const int StepsBetweenSkills = 4 * StepsBetweenPresses;

    private static readonly Key[] Skills = [Key.U, Key.I, Key.O, Key.L, Key.Q];

    private readonly HashSet<Key> heldKeys = [];
    private int step;

    private static GameControl Battle => GameControl.Instance!;

    public void PlayStep()
    {
        step++;
        if (IsOpen("GuidePanel") || IsOpen("StoryPanel") || HasPrompt())
        {
            HoldKeys();
            PressPromptKeys();
        }
        else if (Battle.curPlayer is { CtlPlayer: true } hero)
        {
            Fight(hero);
        }
        else if (step % StepsBetweenPresses == 0)
        {
            // A boss scene, during which the boss can be hit.
            hands.Tap(Key.Space);
        }
    }

    public void ReleaseKeys() => HoldKeys();

    /// <summary>Describes the state of a fight, to find out why it doesn't end.</summary>
    public static string DescribeState()
    {
        if (GameControl.Instance is not { curPlayer: { } hero } battle) return "nobody fights";
        var enemies = battle.LevelEnemys.Select(static enemy
            => $"{enemy.enemyType} {enemy.curStateType} at {enemy.Transform.Position:0.0} with {enemy.curHp:0}");
        var defeatedCount = LevelGoalManager.Instance!.gameResultData.MonstersKilled;
        return $"{hero.StateType} at {hero.Transform.Position:0.0}, controlled {hero.CtlPlayer}, {defeatedCount} beaten, speed {Time.Scale}: " +
            string.Join("; ", enemies);
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance!.IsOpen(screen);

    /// <summary>The fight is paused, or the hero is held and must break free.</summary>
    private static bool HasPrompt() => Time.Scale == 0 || (IsOpen("GamePanel") && GamePanel.Instance!.obj_qteMask.ActiveInTree);

    private void PressPromptKeys()
    {
        if (step % StepsBetweenPresses != 0) return;
        foreach (var key in (Key[])[Key.Space, Key.D, Key.J, Key.K, Key.U, Key.O, Key.T]) hands.Tap(key);
    }

    private void Fight(Player hero)
    {
        var enemy = Battle.enemysBorned.Append<RoleBase?>(Battle.curPVPPlayer)
            .Where(static enemy => enemy is { curHp: > 0 }).MinBy(enemy => MathF.Abs(OffsetTo(enemy!)));
        var isRight = enemy == null || OffsetTo(enemy) > 0;
        var isInReach = enemy != null && MathF.Abs(OffsetTo(enemy)) <= AttackDistance;
        var mustTurn = hero.IsLookRight != isRight && hero.StateType == PlayerStateType.Move;
        if (isInReach && !mustTurn) HoldKeys();
        else HoldKeys(isRight ? Key.D : Key.A);

        // Without an enemy, attacks now and then while walking, to break obstacles.
        var stepsBetweenAttacks = enemy == null ? 12 * StepsBetweenPresses : StepsBetweenPresses;
        if (step % stepsBetweenAttacks != 0) return;
        var mustJump = isInReach && hero.IsGround && enemy!.Transform.Position.Y - hero.Transform.Position.Y > MaxAttackHeight;
        var canFinish = IsOpen("GamePanel") && GamePanel.Instance!.obj_BtnKO.ActiveInTree;
        if (mustJump) hands.Tap(Key.K);
        else hands.Tap(canFinish ? Key.Space : Key.J);
        if (enemy != null && step % StepsBetweenSkills == 0) hands.Tap(Skills[step / StepsBetweenSkills % Skills.Length]);

        float OffsetTo(RoleBase target) => target.Transform.Position.Z - hero.Transform.Position.Z;
    }

    private void HoldKeys(params Key[] keys)
    {
        foreach (var key in heldKeys.Except(keys)) hands.SetKey(key, false);
        foreach (var key in keys.Except(heldKeys)) hands.SetKey(key, true);
        heldKeys.Clear();
        heldKeys.UnionWith(keys);
    }
}
