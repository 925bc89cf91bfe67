using System.Collections;

namespace Game.Screens;

using static DataManagerExternal;

/// <summary>A trial: its hero, the time that is left, and the hero's messages.</summary>
public sealed partial class TrialItem : Component
{
    private const int EnergyItemId = (int)ItemIdEnum.试炼精力;
    private const int MaxNewLines = 20;
    private const float TrimDelaySeconds = 1;

    public TrialDifficult trialDifficult;
    public Image img_Role;
    public SceneObject obj_free;
    public Text txt_Energy;
    public Text txt_Time;
    /// <summary>Shows how much of the time is left.</summary>
    public Image img_clock;
    public SceneObject obj_running;
    public NextButton obj_trialBtn;
    public SceneObject obj_SpeedUpBtn;
    public Text txt_speedUse;
    public TransClearChild lines;

    public HeroTrial Trial => field ??= new HeroTrial(trialDifficult);
    public bool isTrial { get => Trial.isTrial; set => Trial.isTrial = value; }
    public int useRole { get => Trial.useRole; set => Trial.useRole = value; }
    public string trialDialog { get => Trial.trialDialog; set => Trial.trialDialog = value; }

    public int totalEnergy { get; private set; }
    /// <summary>Seconds since the last line.</summary>
    public int reduceTime { get; private set; }

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public int useTime => Costs.useTime;
    public int useEnergy => Costs.usejingli;
    public int speedUse => Costs.useCount;
    public bool IsOver => isTrial && Trial.Elapsed >= TotalSeconds;
    public bool CanStart => !isTrial && useRole != 0 && Store.GetItemCount(EnergyItemId) >= useEnergy;

    private LaboratoryPanel Panel => GetInParents<LaboratoryPanel>(withHidden: true)!;
    private TrialUse Costs => Panel.dic_Trial[trialDifficult];
    private int TotalSeconds => useTime * 60;
    /// <summary>Rounded up, so that the trial is really over at 0.</summary>
    private int RemainingSeconds => (int)Math.Ceiling(TotalSeconds - Trial.Elapsed);
    private int TrialIndex => (int)trialDifficult;

    public void Init()
    {
        StopRoutine(nameof(RefreshTime));
        RefreshEnergy();
        var isRunning = isTrial;
        obj_SpeedUpBtn.SetActive(isRunning);
        obj_trialBtn.Object.SetActive(!isRunning);
        obj_running.SetActive(isRunning);
        txt_speedUse.text = Texts.Of(speedUse);
        img_Role.Object.SetActive(useRole != 0);
        obj_free.SetActive(useRole == 0);
        if (useRole != 0) ImageUtil.SetSprite(img_Role, PictureNames.Figure(useRole));
        if (isRunning) Resume();
        else ShowTime(TotalSeconds);
        ShowTutorial();
    }

    public void OnClickRole()
    {
        if (isTrial)
        {
            Tip.Show("正在试炼中");
            return;
        }
        Profile.curPlayerIndex = 0;
        Panel.ShowChooseRole(Transform.Position, trialDifficult);
    }

    public void OnClickTrial()
    {
        if (isTrial) return;
        trialDialog = "";
        reduceTime = 0;
        ClearChild();
        if (useRole == 0)
        {
            Tip.Show("请选择试炼英雄");
        }
        else if (!Store.UseItemCount(EnergyItemId, useEnergy))
        {
            OfferEnergy();
        }
        else
        {
            Trial.Start();
            SoundManager.Play("lab.start");
            Panel.RefreshGene();
            Panel.RefreshDialog(TrialIndex, isSaved: false, curDialogIndex: -1);
            // The log knows the laboratory by the number of its mode, and as a level by the negative number.
            const int modeInLog = (int)GameMode.图萨克实验室;
            var hero = Texts.Of((int)Profile.CurPlayerId);
            USDKUtils.ULogSender.send307PlayLog(result: 1, modeInLog, itemCostCount: 1, -modeInLog, Store.DiamondCount, hero,
                PlayerExperience.Level, gameTimeSeconds: 0);
        }
    }

    public void OnClickSpeedUp()
    {
        if (!isTrial) return;
        if (!Store.UseItemCount(UConstants.DIAMOND_ID, speedUse))
        {
            TopUp.For(UConstants.DIAMOND_ID, speedUse, OnClickSpeedUp);
            return;
        }
        Panel.RefreshGene(GetReward());
    }

    public List<RewardAttr> GetReward()
    {
        StopRoutine(nameof(RefreshTime));
        reduceTime = 0;
        return Trial.Finish();
    }

    public void RefreshEnergy()
    {
        totalEnergy = Store.GetItemCount(EnergyItemId);
        txt_Energy.text = $"{totalEnergy}/{useEnergy}";
    }

    public IEnumerator RefreshTime(int seconds)
    {
        while (seconds > 0)
        {
            ShowTime(seconds);
            yield return Wait.Seconds(1);
            seconds = RemainingSeconds;
            reduceTime++;
            if (reduceTime < Panel.refreshTime) continue;
            reduceTime = 0;
            Panel.RefreshDialog(TrialIndex, isSaved: false, curDialogIndex: -1);
        }
        Panel.RefreshGene();
    }

    /// <summary>Reads saved lines, each written as "kind_text_number;".</summary>
    public static List<DialogContent> CheckDialog(string data)
        => [.. data.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(static line => line.Split('_')).Where(static part => part.Length == 3)
            .Select(static part => new DialogContent(KindOf(Texts.ToInt(part[0])), part[1], Texts.ToInt(part[2])))];

    public void ClearChild() => Store.DeleteAllChildren(lines.trans);

    protected override void OnEnabled() => this.Listen<ItemCountChangeEvent>(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, change =>
    {
        if (change.itemId != EnergyItemId) return;
        RefreshEnergy();
        Panel.RefreshStarts();
    });

    private static DialogEnum KindOf(int number) => Enum.IsDefined((DialogEnum)number) ? (DialogEnum)number : DialogEnum.废话;

    /// <summary>Shows the saved lines, and those that came due while the screen was closed.</summary>
    private void Resume()
    {
        ClearChild();
        var savedLines = CheckDialog(trialDialog);
        foreach (var line in savedLines) Panel.AddLine(TrialIndex, line.content, isNew: false);
        var elapsed = Trial.Elapsed;
        var lineInterval = Panel.refreshTime;
        reduceTime = (int)(elapsed % lineInterval);
        var dueLines = Math.Min(TotalSeconds / lineInterval, (int)(elapsed / lineInterval));
        dueLines = Math.Min(dueLines, MaxNewLines);
        for (var i = savedLines.Count; i < dueLines; i++) Panel.RefreshDialog(TrialIndex, isSaved: false, curDialogIndex: -1);
        StartRoutine(nameof(RefreshTime), RemainingSeconds);
        Tool.RunDelayed(this, lines.CheckChild, TrimDelaySeconds, isIgnoreTimeScale: false);
    }

    private void ShowTime(int remainingSeconds)
    {
        txt_Time.text = Texts.ShortClock(remainingSeconds);
        img_clock.fillAmount = (float)remainingSeconds / TotalSeconds;
    }

    private void ShowTutorial()
    {
        if (trialDifficult != TrialDifficult.初级 || Profile.savePassChapterI != FeatureUnlocks.GenesStage) return;
        switch (Profile.guideGene)
        {
            case GeneTutorial.OpenHeroes:
                Panel.ShowHint(obj_free.ActiveSelf ? obj_free : img_Role.Object, "瓦伦：先选一位英雄。", () => Profile.guideGene = GeneTutorial.ChooseHero);
                break;
            case GeneTutorial.StartTrial:
                Panel.ShowHint(obj_trialBtn.Object, "瓦伦：现在就让我们亲自试验一下。", () => Profile.guideGene = GeneTutorial.LeaveLaboratory);
                break;
            case GeneTutorial.LeaveLaboratory:
                Panel.ShowHint(Panel.obj_Close, "瓦伦：他自己会练。回头来收。", () => Profile.guideGene = GeneTutorial.Done);
                break;
        }
    }
}
