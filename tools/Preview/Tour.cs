using System.Globalization;
using System.Numerics;
using Engine.Desktop;
using Fights;
using Game.Tests;

namespace Preview;

/// <summary>
/// Plays a scripted tour through the running game and takes pictures, with one step per line:
/// <code>
/// consent                     only as the first step: starts as a new player, who is asked for consent
/// lobby                       goes from the title or any screen to the lobby, past the hints; a new player needs "stages 1" first
/// give 1 5000                 adds items by id and count
/// level 100 30                sets an item's level; "level 30" sets the player's
/// team 506 501                selects the heroes for the levels, by id
/// stages 25                   marks this many levels of the first story as completed
/// set DataManager.guideSign 9 sets a field or property of a screen, a component or the profile; "set Player#0.curHp 1" that of the first of several
/// call ShopPanel.Show 1       calls a public method, on the open screen if there is one
/// click btn_buy               clicks the last visible object of that name, or with that text; "click row#2/btn_buy" the one below the third row
/// drag 300 300 700 420        drags the mouse between two points, in pixels from the lower left
/// key Space                   presses and releases a key
/// hold D 3                    holds a key for this many seconds
/// type Dawn                   types into the selected text field
/// fight F3                    starts a level, by its name in LevelShortcuts; "click 跳过" skips a story scene in it
/// foe ZorKelb 4               spawns a monster at this distance ahead of the hero
/// play 20 2 boss              plays up to 20 seconds or until the battle ends, with a picture boss-TIME.png every 2 seconds and at each hint
/// meet 120                    plays without pictures until a boss appears, for at most 120 seconds
/// win                         wins the battle; "lose" loses it
/// wait 0.5                    waits, in seconds of game time
/// clock 2026-12-27T18:30      sets the current time
/// texts                       prints all visible texts
/// shot shop                   saves OUT/shop.png
/// film 0.5 blow J D           holds keys for this many seconds and takes four pictures a step, as a fast display shows them: OUT/blow-012.25.png
/// </code>
/// </summary>
internal sealed class Tour(GameWindow window, string folder) : IHands
{
    private const int PlayerLevel = (int)ItemIdEnum.角色等级;
    /// <summary>By this step the light of a hint has closed around its target, and no key has ended the hint yet.</summary>
    private const int StepsUntilHint = 10;

    private KeyPlayer player = null!;

    public static void Walk(string file, string folder, string language, GameWindow window)
    {
        Directory.CreateDirectory(folder);
        var tour = new Tour(window, folder);
        tour.player = new KeyPlayer(tour);
        var isStarted = false;
        foreach (var line in File.ReadLines(file))
        {
            // Within a line, "#" precedes an index.
            if (line.StartsWith('#')) continue;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                if (!isStarted) GameScreen.Start(language, isNew: words[0] == "consent");
                isStarted = true;
                tour.RunStep(words);
            }
            catch (Exception error)
            {
                Console.WriteLine($"{line}: {error.InnerException ?? error}");
            }
        }
    }

    private static bool IsInLobby()
        => UPanelManager.Instance is { } screens && screens.TopFullScreen("") is SelectRolePanel
            && !Array.Exists(["GuidePanel", "PushPanel", "GetNewPanel"], screens.IsOpen);

    private static int ParseInt(string word) => int.Parse(word, CultureInfo.InvariantCulture);
    private static float ParseFloat(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private void RunStep(string[] words)
    {
        switch (words[0])
        {
            case "consent": break;
            case "lobby": ReturnToLobby(); break;
            case "give": UDataSupport.Instance.AddItemCount(ParseInt(words[1]), ParseInt(words[2])); break;
            case "level":
                UDataSupport.Instance.UpgradeItemLevel(words.Length > 2 ? ParseInt(words[1]) : PlayerLevel, ParseInt(words[^1]));
                break;
            case "team":
                foreach (var hero in words[1..]) UDataSupport.Instance.AddItemCount(ParseInt(hero), 1);
                DataManager.Instance.SaveSelectRoleTeamIds([.. words[1..].Select(static (hero, slot) => new PVPRoleId(slot, ParseInt(hero), 0))]);
                DataManager.Instance.curPlayerI = DataManager.Instance.GetPlayerIndex(ParseInt(words[1]));
                break;
            case "stages":
                DataManager.Instance.savePassChapterI = ParseInt(words[1]) - 1;
                DataManager.Instance.SetSaveData();
                break;
            case "fight": StartFight(words[1]); break;
            case "foe": SpawnMonster(words[1], ParseFloat(words[2])); break;
            case "play": Play(words); break;
            case "meet": PlayToBoss(ParseInt(words[1])); break;
            // Outside PVP, the HUD handles a defeat.
            case "lose" when DataManager.Instance.gameMode != GameMode.PVP: GamePanel.Instance!.CheckGameResult(); break;
            case "win" or "lose": UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(words[0] == "win")); break;
            case "set": Members.Set(words[1], words[2]); break;
            case "call": Members.Call(words[1], words[2..]); break;
            case "click": Click(Find(string.Join(' ', words[1..]))); break;
            case "drag":
                var from = new Vector2(ParseInt(words[1]), ParseInt(words[2]));
                var to = new Vector2(ParseInt(words[3]), ParseInt(words[4]));
                Drag(from, to);
                break;
            case "type": InputField.Current!.Value = words[1]; break;
            case "key": Press(Enum.Parse<Key>(words[1])); break;
            case "hold": Press(Enum.Parse<Key>(words[1]), ParseFloat(words[2])); break;
            case "clock": Time.Clock = new OffsetClock(DateTime.Parse(words[1], CultureInfo.InvariantCulture) - DateTime.Now); break;
            case "wait": RunSeconds(ParseFloat(words[1])); break;
            case "texts":
                foreach (var text in World.All<Text>().Where(static text => text.Object.ActiveInTree && text.text.Length > 0))
                {
                    Console.WriteLine($"{text.Name}: {text.text}");
                }
                break;
            case "shot": TakePicture(words[1]); break;
            case "film": Film(ParseFloat(words[1]), words[2], Array.ConvertAll(words[3..], Enum.Parse<Key>)); break;
            default: throw new FormatException("unknown step");
        }
        if (words[0] is not ("shot" or "texts")) RunSeconds(0.1f);
    }

    private void ReturnToLobby()
    {
        RunSeconds(1);
        for (var presses = 12; presses > 0 && !IsInLobby(); presses--)
        {
            if (UPanelManager.Instance?.TopPanelName == "MainPanel")
            {
                Click(Find("btn_start"));
                RunSeconds(2.5f);
                continue;
            }
            Press(Key.Escape);
            RunSeconds(0.5f);
        }
    }

    private void StartFight(string level)
    {
        // Remove the fighters of a previous battle, as every way out of a battle does.
        if (DataManager.Instance.isGaming) UGameEventDispatcher.dispatcherEvent(null, new UGameEvent(EventTags.ClickExitGame));
        LevelShortcuts.SelectLevel(DataManager.Instance, level);
        foreach (var panel in UPanelManager.Instance!.GetAllShownsPanel().ToArray()) panel.Hide();
        if (DataManager.Instance.gameMode == GameMode.剧情) DataManager.Instance.curLevelDataItem = StoryLine.Current.Drops;
        LoadingPanel.EnterBattle();
        RunSeconds(5);
    }

    private void PlayToBoss(float seconds)
    {
        var endTime = Time.UnscaledNow + seconds;
        while (Time.UnscaledNow < endTime && !GameControl.Instance!.LevelEnemys.Exists(static enemy => enemy is Boss))
        {
            player.PlayStep();
            RunSeconds(Time.FrameStep);
        }
    }

    private void TakePicture(string name)
    {
        window.StepAndDraw();
        window.DrawComplete();
        window.Capture().Save(Path.Combine(folder, name + ".png"));
        Console.WriteLine($"{name} after {Time.UnscaledNow:0} s");
    }

    private void Film(float seconds, string name, Key[] keys)
    {
        const int picturesPerStep = 4;
        DrawWorld.Interpolates = true;
        // Pictures between two steps need the step before.
        RunSeconds(Time.FrameStep);
        foreach (var key in keys) Input.FeedKey(key, true);
        for (var step = 0; step < seconds / Time.FrameStep; step++)
        {
            RunSeconds(Time.FrameStep);
            for (var picture = 1; picture <= picturesPerStep; picture++)
            {
                DrawWorld.StepProgress = (float)picture / picturesPerStep;
                window.DrawComplete();
                window.Capture().Save(Path.Combine(folder, $"{name}-{step + DrawWorld.StepProgress:000.00}.png"));
            }
        }
        foreach (var key in keys) Input.FeedKey(key, false);
        DrawWorld.Interpolates = false;
    }

    private void Play(string[] words)
    {
        var endTime = Time.UnscaledNow + ParseFloat(words[1]);
        var takesPictures = words.Length > 3;
        var pictureInterval = takesPictures ? ParseFloat(words[2]) : float.MaxValue;
        var nextPictureTime = Time.UnscaledNow + pictureInterval;
        var hintSteps = 0;
        while (Time.UnscaledNow < endTime && DataManager.Instance.isGaming && !UPanelManager.Instance!.GetAllShownsPanel().Exists(IsAfterFight))
        {
            player.PlayStep();
            RunSeconds(Time.FrameStep);
            hintSteps = UPanelManager.Instance.IsOpen("GuidePanel") ? hintSteps + 1 : 0;
            if (takesPictures && hintSteps == StepsUntilHint) TakePicture($"{words[3]}-hint-{Time.UnscaledNow:000.00}");
            if (Time.UnscaledNow < nextPictureTime) continue;
            TakePicture($"{words[3]}-{Time.UnscaledNow:000.00}");
            nextPictureTime += pictureInterval;
        }
        player.ReleaseKeys();
        Console.WriteLine(KeyPlayer.DescribeState());
    }

    private static bool IsAfterFight(SceneObject panel)
        => panel.ActiveInTree && (panel.Name.StartsWith("RevivePanel") || panel.Name.Contains("ResultPanel"));

    void IHands.MoveMouse(Vector2 pixel) => Input.FeedMouse(pixel);
    void IHands.SetKey(Key key, bool isDown) => Input.FeedKey(key, isDown);
    void IHands.Run(int steps) => RunSeconds(steps * Time.FrameStep);

    private void RunSeconds(float seconds)
    {
        for (var stepsLeft = seconds / Time.FrameStep; stepsLeft > 0; stepsLeft--)
        {
            window.Step();
            // Background loading takes real time.
            for (var loadingStepsLeft = 3000; loadingStepsLeft > 0 && UPanelManager.Instance?.IsOpen("LoadingPanel") == true; loadingStepsLeft--)
            {
                window.Step();
                Thread.Sleep(1);
            }
        }
    }

    private void Press(Key key, float seconds = 0.1f)
    {
        Input.FeedKey(key, true);
        RunSeconds(seconds);
        Input.FeedKey(key, false);
        RunSeconds(0.1f);
    }

    private static void SpawnMonster(string template, float distance)
    {
        var hero = GameControl.Instance!.curPlayer!;
        Monsters.Spawn(template, hero.Transform.Position + new Vector3(0, 0, distance), hero);
    }

    private void Click(Transform target)
    {
        // Some buttons ignore quick clicks, measured in real time: wait before and after the mouse moves.
        const int pauseMilliseconds = 300;
        Thread.Sleep(pauseMilliseconds);
        var rect = (UIRect)target;
        Input.FeedMouse(UISystem.WorldToScreen(rect.TransformPoint(new Vector3((rect.Min + rect.Max) / 2, 0))));
        RunSeconds(0.1f);
        Thread.Sleep(pauseMilliseconds);
        Press(Key.MouseLeft);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 8;
        Input.FeedMouse(from);
        Input.FeedKey(Key.MouseLeft, true);
        for (var i = 1; i <= steps; i++)
        {
            RunSeconds(Time.FrameStep);
            Input.FeedMouse(Vector2.Lerp(from, to, (float)i / steps));
        }
        RunSeconds(Time.FrameStep);
        Input.FeedKey(Key.MouseLeft, false);
    }

    private static Transform Find(string path)
    {
        IEnumerable<Transform> matches = World.All<Canvas>().Where(canvas => canvas.Object.ActiveInTree).Select(canvas => canvas.Transform);
        foreach (var step in path.Split('/'))
        {
            var nameAndIndex = step.Split('#');
            var name = nameAndIndex[0];
            Transform[] candidates = [.. matches.SelectMany(Descendants).Distinct().Where(transform => transform.Object.ActiveInTree
                && (transform.Object.Name.Replace("(Clone)", "") == name || transform.Object.Get<Text>()?.text == name))];
            if (candidates.Length == 0) throw new ArgumentException($"nothing named {name} is seen");
            matches = nameAndIndex.Length > 1 ? [candidates[ParseInt(nameAndIndex[1])]] : candidates;
        }
        return matches.Last();
    }

    private static IEnumerable<Transform> Descendants(Transform parent) => parent.Children.SelectMany(child => Descendants(child).Prepend(child));

    private sealed class OffsetClock(TimeSpan offset) : IClock
    {
        public DateTime Now => DateTime.Now + offset;
        public DateTime UtcNow => DateTime.UtcNow + offset;
    }
}
