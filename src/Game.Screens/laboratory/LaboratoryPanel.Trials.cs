using System.Numerics;

namespace Game.Screens;

using static DataManagerExternal;

/// <summary>The second page: three trials, and the selection of their heroes.</summary>
public sealed partial class LaboratoryPanel : IHeroChoice
{
    /// <summary>In the order of their difficulty.</summary>
    public TrialItem[] trialItems = [];
    public TrialConfig plans;
    public SceneObject obj_ShowRole;
    /// <summary>The frame of the hero list hangs on the side where there is room; the list in it stays upright.</summary>
    public Transform tiao;
    public ScrollView scroll;
    public UIRoleHeadIconItem itemHead;
    public Transform itemParent;

    public TrialDifficult chooseTrial { get; private set; }
    public List<UIRoleHeadIconItem> itemLst { get; } = [];

    ScrollView? IHeroChoice.List => null;
    bool IHeroChoice.IsSelected(int hero) => false;
    void IHeroChoice.Close() => OnCloseChooseRole();
    bool IHeroChoice.IsInOtherSlot(int hero) => Array.Exists(trialItems, trial => trial.trialDifficult != chooseTrial && trial.useRole == hero);

    public Dictionary<TrialDifficult, TrialUse> dic_Trial
        => field ??= plans.trialInfos.ToDictionary(static info => info.trialDiff, static info => info.trialUse);

    public void RefreshGene() => RefreshGene([]);

    /// <summary>Also pays for all other trials that are over, and shows their rewards together with those just won.</summary>
    public void RefreshGene(List<RewardAttr> wonRewards)
    {
        List<RewardAttr> rewards = [.. wonRewards, .. trialItems.Where(static trial => trial.IsOver).SelectMany(static trial => trial.GetReward())];
        foreach (var trial in trialItems) trial.Init();
        RefreshStarts();
        if (rewards.Count == 0) return;
        SoundManager.Play("lab.ready");
        GetNewPanel.Show(rewards, null);
    }

    /// <summary>Only one button is gold: the first that can begin.</summary>
    public void RefreshStarts()
    {
        var nextTrial = Array.Find(trialItems, static trial => trial.CanStart);
        foreach (var trial in trialItems) trial.ShowStart(trial == nextTrial);
    }

    public void ShowChooseRole(Vector3 UIWorldPos, TrialDifficult trialDifficult)
    {
        chooseTrial = trialDifficult;
        obj_ShowRole.Show();
        CheckSelcetRolePanel(UIWorldPos);
        CheckRoleHeadItem();
        if (Profile.savePassChapterI != FeatureUnlocks.GenesStage || Profile.guideGene != GeneTutorial.ChooseHero) return;
        var firstIcon = itemLst.MinBy(static icon => icon.Transform.SiblingIndex)!;
        ShowHint(firstIcon.Object, "瓦伦：谁有空，就派谁。", () => Profile.guideGene = GeneTutorial.StartTrial);
    }

    public void OnCloseChooseRole() => obj_ShowRole.Hide();

    public void CheckSelcetRolePanel(Vector3 UIWorldPos) => ScreenBounds.FlipToFit(tiao, scroll.Transform, UIWorldPos);

    public void CheckRoleHeadItem() => UIRoleHeadIconItem.ShowAll(itemHead, itemParent, itemLst);

    /// <summary>Moves a hero here who was selected for another trial. A hero whose trial is running stays there.</summary>
    public void SelectHero(int hero)
    {
        var otherTrials = trialItems.Where(trial => trial.trialDifficult != chooseTrial && trial.useRole == hero).ToList();
        if (otherTrials.Exists(static trial => trial.isTrial))
        {
            Tip.Show("角色正在试炼中");
            return;
        }
        foreach (var trial in otherTrials) trial.useRole = 0;
        trialItems[(int)chooseTrial].useRole = hero;
        OnCloseChooseRole();
        RefreshGene();
    }

    private void ClearChooser()
    {
        OnCloseChooseRole();
        itemLst.Clear();
        Store.DeleteAllChildren(itemParent);
    }
}
