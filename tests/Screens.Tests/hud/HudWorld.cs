namespace Game.Tests;

/// <summary>The HUD of a story level, with a battle that only records requests.</summary>
public sealed class HudWorld : IDisposable, FightInterface
{
    private readonly ScreensWorld game = new();

    public GamePanel Hud { get; }
    public DataManager Profile => game.Profile;
    /// <summary>The requests to the battle in order, except for walking.</summary>
    public List<string> Requests { get; } = [];
    public List<bool> Results { get; } = [];
    public float Cooldown { get; set; }
    public bool IsInSkill { get; set; }
    public bool HasCompanion { get; set; }
    public System.Numerics.Vector3 HeroPosition { get; set; }

    public HudWorld(Action<DataManager>? configure = null)
    {
        Profile.gameMode = GameMode.剧情;
        Profile.chapterType = ChapterLevelType.斐恩篇;
        Profile.selectChapterI = 1;
        Profile.savePassChapterI = 1;
        configure?.Invoke(Profile);
        CommonMgr.mInstance.SetFightInterface(this);
        Hud = GamePanel.Open();
        Hud.Init();
        Hud.Listen<GameResultEvent>(GameResultEvent.EVENT_TAG, evt => Results.Add(evt.isSuccess));
        // Buttons can't be pressed before the layout has placed them.
        game.Run();
    }

    public void RunSeconds(float seconds) => game.Run((int)MathF.Round(seconds / Time.FrameStep));
    public void RunStep() => game.Run();
    public void RunUntil(Func<bool> condition) => game.RunUntil(condition);
    public void Tap(Key key) => game.Tap(key);
    public void Hammer(Key key) => game.Hammer(key);
    public bool IsOpen(string screen) => game.IsOpen(screen);
    public void Dispatch(UGameEvent evt) => UGameEventDispatcher.dispatcherEvent(null, evt);
    public void Dispose() => game.Dispose();

    public void LoadBuilds() { }
    public void LoadEnemys() { }
    public void LoadPlayers() { }
    public float GetLoadPercent() => 1;
    public void SetPlayerAttack() => Requests.Add("attack");
    public void SetPlayerWillAttack(bool isWillAttack) => Requests.Add($"will attack {isWillAttack}");
    public void SetPlayerJump() => Requests.Add("jump");
    public void SetPlayerStop() => WalkDirection = 0;
    public void SetPlayerMove(float dir, bool right, bool left) => WalkDirection = dir;
    public float CheckSkillCD(int skillI) => Cooldown;
    public bool SetSkill(int skillI) { Requests.Add($"skill {skillI}"); return true; }
    public void SetCharge(int skillI) => Requests.Add($"let go {skillI}");
    public bool SetPlayerZhanSha() { Requests.Add("finish"); return !IsInSkill; }
    public bool SetPlayerLaserZhansha() { Requests.Add("beam"); return true; }
    public void PlayerRevive() { }
    public int GetCardSkillIndex(int cardId) => -1;
    public string GetCardSkillInfo(int cardId, int index) => "";
    public LevelInformation GetLevelInfo() => new() { endZ = 10 };
    public System.Numerics.Vector3 GetPlayerPosition() => HeroPosition;
    public void SetCapsuleSkill(int skillId, int level) => Requests.Add($"capsule skill {skillId}");
    public bool CheckGameNomalState() => true;
    public bool CanSetSkill() => true;
    public void SetFinalChallengeRevail() => CommonMgr.mInstance.HUD!.Show();
    public bool CheckPet() => HasCompanion;
    public void SetPetOut() => Requests.Add("companion leaves");
    public bool CheckCanShowGift() => !IsInSkill;

    /// <summary>-1 left, 1 right, 0 standing.</summary>
    public float WalkDirection { get; private set; }
}
