using System.Collections;

namespace Game.Screens;

/// <summary>The short scenes of the story levels. The battle stands still while they are played.</summary>
public sealed class StoryPanel : UPanelBase<StoryPanel>
{
    private const float SecondsPerLetter = 0.05f;
    private const float ReadingSeconds = 1;

    /// <summary>By level: those of the first story line, and of the second.</summary>
    public StoryInfo[] storyInfos = [];
    public StoryInfo[] luokeStoryInfos = [];

    public SceneObject[] obj_leftHead = [];
    public SceneObject[] obj_rightHead = [];
    public SceneObject obj_pangBai;
    public Text txt_pangBai;
    public SceneObject obj_left;
    public Text txt_left;
    public SceneObject obj_right;
    public Text txt_right;

    public StoryPosition curStoryPosition { get; private set; }
    public EnemyType enemyType { get; private set; }
    public Action? callBack { get; private set; }
    public StoryPos? curStoryPos { get; private set; }
    public int curDialogIndex { get; private set; }
    /// <summary>Whether the player wants to see the whole line at once.</summary>
    public bool isJump { get; private set; }

    private IDisposable? pause;

    private static DataManager Profile => DataManager.Instance;

    /// <summary>The part of this frame in which the player can see the scene: none behind the pause screen or another window.</summary>
    private static float VisibleStepSeconds => World.HasFocus && !UPanelManager.Instance!.IsOpen(nameof(StopPanel)) ? Time.UnscaledStep : 0;

    /// <summary>
    /// Plays a scene of the selected level, and then runs the callback; at once if there is no scene, or if the level was passed before.
    /// <paramref name="enemyType"/> only matters for the scene before a boss.
    /// </summary>
    public static void Show(StoryPosition pos, Action? callBack, EnemyType enemyType = EnemyType.VULM)
    {
        if (!IsNewStory())
        {
            callBack?.Invoke();
            return;
        }
        var panel = Open();
        panel.curStoryPosition = pos;
        panel.callBack = callBack;
        panel.enemyType = enemyType;
        panel.RefreshPanel();
    }

    /// <summary>Creates the panel behind the loading screen if a new level begins, because it holds the scenes of all levels.</summary>
    public static void Prepare()
    {
        if (IsNewStory()) UPanelManager.Instance!.OpenPanel<StoryPanel>(open: false);
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        foreach (var part in (SceneObject[])[.. obj_leftHead, .. obj_rightHead, obj_left, obj_right]) part.Hide();
        txt_left.text = txt_right.text = "";
        curStoryPos = FindScene();
        if (curStoryPos == null)
        {
            FinishScene();
            return;
        }
        curDialogIndex = 0;
        pause = GameSpeed.Hold(this, SpeedReason.Pause, scale: 0);
        StartDiaLog();
    }

    public void StartDiaLog()
    {
        StopRoutine(nameof(ShowDiaLog));
        if (curDialogIndex < curStoryPos!.dialogInfos.Length) StartRoutine(nameof(ShowDiaLog));
        else FinishScene();
    }

    /// <summary>The first press shows the whole line, the next one the line after it.</summary>
    public void OnClickToJump()
    {
        if (!isJump)
        {
            isJump = true;
            return;
        }
        curDialogIndex++;
        StartDiaLog();
    }

    public void OnClickToSkip()
    {
        StopRoutine(nameof(ShowDiaLog));
        FinishScene();
    }

    public override void OnClose() => OnClickToSkip();

    private static bool IsNewStory() => Profile.gameMode == GameMode.剧情 && Profile.chapterType switch
    {
        ChapterLevelType.斐恩篇 => Profile.selectChapterI > Profile.savePassChapterI,
        ChapterLevelType.罗克篇 => Profile.selectLKChapterI > Profile.savePassLKChapterI,
        _ => true,
    };

    private StoryPos? FindScene()
    {
        var (levels, level) = Profile.chapterType switch
        {
            ChapterLevelType.斐恩篇 => (storyInfos, Profile.selectChapterI),
            ChapterLevelType.罗克篇 => (luokeStoryInfos, Profile.selectLKChapterI),
            _ => ([], 0),
        };
        if (level < 0 || level >= levels.Length) return null;
        return Array.Find(levels[level].stroys,
            scene => scene.pos == curStoryPosition && (scene.pos != StoryPosition.Boss前 || scene.bossType == enemyType));
    }

    private IEnumerator ShowDiaLog()
    {
        isJump = false;
        var line = curStoryPos!.dialogInfos[curDialogIndex];
        var label = ShowSpeaker(line);
        var text = Language.Of(line.dialog);
        for (var shownSeconds = 0f; !isJump && shownSeconds < text.Length * SecondsPerLetter; shownSeconds += VisibleStepSeconds)
        {
            label.text = text[..Math.Min((int)(shownSeconds / SecondsPerLetter) + 1, text.Length)];
            yield return null;
        }
        label.text = text;
        for (var shownSeconds = 0f; shownSeconds < ReadingSeconds; shownSeconds += VisibleStepSeconds) yield return null;
        curDialogIndex++;
        StartDiaLog();
    }

    /// <summary>Shows the speaker, and returns the text to write into. The last speaker of the other side stays visible.</summary>
    private Text ShowSpeaker(DialogInfo line)
    {
        obj_pangBai.SetActive(line.isPangBai);
        obj_left.SetActive(!line.isPangBai && line.isLeft);
        obj_right.SetActive(!line.isPangBai && !line.isLeft);
        var side = line.isLeft ? obj_leftHead : obj_rightHead;
        if (!line.isPangBai)
        {
            foreach (var portrait in side) portrait.Hide();
            side[line.headIndex].Show();
        }
        foreach (var portrait in (SceneObject[])[.. obj_leftHead, .. obj_rightHead])
        {
            portrait.Get<StoryCharacter>()?.Speak(!line.isPangBai && portrait == side[line.headIndex]);
        }
        var speakerLabel = line.isLeft ? txt_left : txt_right;
        var label = line.isPangBai ? txt_pangBai : speakerLabel;
        label.text = "";
        return label;
    }

    /// <summary>Destroys the panel before the callback runs, so that a scene that follows at once gets a new one.</summary>
    private void FinishScene()
    {
        pause?.Dispose();
        HidePanelSelf(destroyOnHide: true);
        callBack?.Invoke();
    }
}
