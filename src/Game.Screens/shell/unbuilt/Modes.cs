namespace Game;

// The game modes lead back to their hub, results out of their battle.
public static class ExpeditionPanel { public static void Show(Action? callBack) => Unbuilt.Return("远征", callBack ?? SelectGameModePanel.Show); }
public static class EquipLevelShowPanel { public static void Show() => Unbuilt.Return("组队", SelectGameModePanel.Show); }
public static class ElementChallengePanel { public static void Show() => Unbuilt.Return("元素试炼", SelectGameModePanel.Show); }
public static class FinalChallengeSelectPanel { public static void Show() => Unbuilt.Return("终极试炼", SelectGameModePanel.Show); }
public static class EquipResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("组队"); }
public static class ElementResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("元素试炼"); }
public static class FinalChallengeResultPanel { public static void Show(bool isSuccess) => Unbuilt.Leave("终极试炼"); }
public static class FinalChallengeSelectRolePanel { public static void Show() => Unbuilt.Leave("终极试炼"); }
