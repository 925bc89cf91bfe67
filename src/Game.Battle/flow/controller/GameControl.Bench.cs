namespace Game.Battle;

/// <summary>Runs beside the fight: the recovery of the benched hero, the hint to move on, and the minimap.</summary>
public sealed partial class GameControl
{
    private const float MoveOnHintDelay = 3;

    public float restoreCD = 5;
    public float restorePercent = 0.1f;

    private float restoreTm;
    private float noEnemyTime;
    private bool showGoing;
    private float[] enemyPosZs = [];

    private void TickBenchRecovery()
    {
        var profile = DataManager.Instance;
        if (!profile.GetCanDoublePlayer || profile.playerHPInfo is not { } benchedHero || Time.Now < restoreTm) return;
        restoreTm = Time.Now + restoreCD;
        benchedHero.RestoreHP(restorePercent);
    }

    private void TickMoveOnHint()
    {
        if (CurGameState == GameState.Win || HasEnemies)
        {
            noEnemyTime = 0;
            ShowMoveOnHint(false);
            return;
        }
        if (showGoing) return;
        noEnemyTime += Time.Step;
        if (noEnemyTime < MoveOnHintDelay) return;
        noEnemyTime = 0;
        ShowMoveOnHint(true);
    }

    private void ShowMoveOnHint(bool isShown)
    {
        if (showGoing == isShown) return;
        showGoing = isShown;
        UGameEventDispatcher.dispatcherEvent(this, new ShowGoEvent(isShown));
    }

    private void ReportMapProgress()
    {
        if (CurGameState != GameState.Runing || DataManager.Instance.gameMode != GameMode.剧情) return;
        if (CommonMgr.mInstance.UI is not { } screens) return;
        if (CameraManager.Instance is not { oriDoorTFs.Length: > 0 })
        {
            Log.Error("！！！屌丝，关卡的左右门没找到！！！");
            return;
        }
        if (curAttackBossEnemyNum > 0 || curPlayer == null)
        {
            screens.UpdateMap(show: false, playerX: 0, enemyXs: []);
            return;
        }
        if (enemyPosZs.Length != LevelEnemys.Count) enemyPosZs = new float[LevelEnemys.Count];
        for (var i = 0; i < enemyPosZs.Length; i++) enemyPosZs[i] = LevelEnemys[i].Transform.Position.Z;
        screens.UpdateMap(show: true, curPlayer.Transform.Position.Z, enemyPosZs);
    }
}
